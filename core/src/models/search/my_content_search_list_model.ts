import { ContentFile, Folder } from '~/core/src/models/content/my_file_list_model';
import { id, int, list, model, one, text } from '~/core/src/models/model';

class SearchDirectory extends model('Directory', { count: int(), data: list(Folder).omitNull }) {}

/** What a search has found in one repository; the user's own one comes first. */
export class MyContentSearchModel extends model('MyContentSearchModel', {
  alias: text(),
  media: one(ContentFile).omitNull,
  directory: one(SearchDirectory).omitNull,
  repoid: id(),
}) {}
