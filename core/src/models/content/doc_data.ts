import { bool, id, int, json, model, text } from '~/core/src/models/model';
import { Data } from './my_file_list_model';

/** A manuscript with its text. If the id is null, it doesn't exist. */
export class DocData extends model('DocData', {
  id: id(),
  alias: text(),
  payload: text(),
  state: int(),
  author: id(),
  authorAlias: text('author_alias'),
  version: int(),
  directoryId: id('directory_id'),
  repositoryId: id('repository_id'),
  catalog: text(),
  /** The template in which it was written. */
  series: text(),
  star: int(),
  permission: int(),
  hashid: text(),
  robotApprovalUser: id('robot_approval_user'),
  robotApprovalState: int('robot_approval_state'),
  robotApprovalResult: json('robot_approval_result'),
  images: json(),
  authorType: int('author_type'),
  mpUserId: text('mp_user_id'),
  reproduce: bool(),
  reproducePayload: text('reproduce_payload'),
  brief: text(),
  payloadHtml: text('payload_html'),
  /** 1 when it comes from the web console. */
  docSource: int('doc_source'),
  createdAt: int('created_at'),
  publishAt: int('publish_at'),
}) {
  /** The manuscript as an item of the repository. There the creation time has another format, so it is left out. */
  toData(): Data {
    return Data.fromJson({ ...this.toJson(), created_at: null });
  }
}
