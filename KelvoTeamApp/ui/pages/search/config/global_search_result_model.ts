import type { Data, Folder } from '~/core/src/models/content/my_file_list_model';
import { parseModel, writeJson } from '~/core/src/models/json';
import { list, model, one } from '~/core/src/models/model';
import { ApprovalSearchListModel } from '~/core/src/models/search/approval_search_list_model';
import type { GlobalSearchListModel } from '~/core/src/models/search/global_search_list_model';
import { MyContentSearchModel } from '~/core/src/models/search/my_content_search_list_model';
import { SubscribeSearchModel } from '~/core/src/models/search/subscribe_search_list_model';
import { AppModel } from '~/core/src/models/workbench/app_list_model';
import { preference } from '~/device/storage/preferences';
import { ContactInfo } from '~/KelvoTeamApp/ui/pages/contact/config/contact_info';

class WorkAppListModel extends model('WorkAppListModel', { data: list(AppModel).omitNull }) {}
class ContactInfoListModel extends model('ContactInfoListModel', { data: list(ContactInfo).omitNull }) {}
class MyContentSearchListModel extends model('MyContentSearchListModel', {
  data: list(MyContentSearchModel).omitNull,
}) {}
class SubscribeSearchListModel extends model('SubscribeSearchListModel', {
  data: list(SubscribeSearchModel).omitNull,
}) {}

/** The results of the latest search that found anything, as they are stored on the phone. */
export class GlobalSearchResultModel extends model('GlobalSearchResultModel', {
  apps: one(WorkAppListModel).omitNull,
  contacts: one(ContactInfoListModel).omitNull,
  medias: one(MyContentSearchListModel).omitNull,
  approvals: one(ApprovalSearchListModel).omitNull,
  subscribe: one(SubscribeSearchListModel).omitNull,
}) {
  static of(contacts: ContactInfo[], others: GlobalSearchListModel | null | undefined): GlobalSearchResultModel {
    const { medias, approvals, subscribe } = others ?? {};
    return new GlobalSearchResultModel({
      contacts: new ContactInfoListModel({ data: contacts }),
      medias: medias && new MyContentSearchListModel({ data: medias }),
      approvals,
      subscribe: subscribe && new SubscribeSearchListModel({ data: subscribe }),
    });
  }

  /** The folders and files of the user's own repository, which is the first one. */
  get content(): (Folder | Data)[] {
    const own = this.medias?.data?.[0];
    return [...(own?.directory?.data ?? []), ...(own?.media?.data ?? [])];
  }
}

const stored = preference<string>('GLOBAL_SEARCH_RESULT_HISTORY');

export const keepResult = (result: GlobalSearchResultModel): void => stored.write(writeJson(result.toJson()));

/** Undefined if nothing is stored, or if it can't be read. */
export const keptResult = (): GlobalSearchResultModel | undefined => parseModel(GlobalSearchResultModel, stored.read());
