import { int, list, model } from '~/core/src/models/model';
import { Data } from './my_file_list_model';

/** One page of the items that the user has published or withdrawn. */
export class MyPublishedListModel extends model('MyPublishedListModel', { count: int(), data: list(Data).omitNull }) {}
