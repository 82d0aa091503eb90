import { DocData } from '~/core/src/models/content/doc_data';
import { Data } from '~/core/src/models/content/my_file_list_model';
import { DocPublishSettingsModel } from '~/core/src/models/doc/doc_publish_settings';
import { EmojiGroupModel } from '~/core/src/models/doc/emoji_group';
import { LiveLimits, LiveStream } from '~/core/src/models/doc/live';
import { ProcessEditorModel } from '~/core/src/models/doc/process_editor';
import { ResponsibleEditorModel } from '~/core/src/models/doc/responsible_editor';
import { list } from '~/core/src/models/model';
import { get, post } from '~/core/src/networking/base_api';

/** Writing: manuscripts, their media and live broadcasts, and what they say of themselves when they are published. */
export const DocService = {
  addDoc: post('doc/add', DocData),
  updateDoc: post('doc/update/{hashid}'),
  /** Makes an uploaded file an item of the repository. */
  docMediaAdd: post('publish/media/add', Data),

  getLimit: get('system/setting/live', LiveLimits),
  getStream: get('publish/live/stream', LiveStream, { fresh: true }),
  addLive: post('publish/live/category'),

  /** A manuscript may have no settings yet; they are all null then. */
  getDocPublishSettings: get('media/repo/{repository_id}/media/publishinfos/{id}', DocPublishSettingsModel, {
    fresh: true,
    mayLack: true,
  }),
  savePublishInfo: post('media/repo/{repository_id}/media/publishinfos/{id}'),
  submitDoc: post('publish/media/category'),
  /** Changes the settings of a published piece, or only how one publish list shows it. */
  updatePublishSettings: post('media/update/media/category?id={id}&operate_pos=category'),
  updateListPublishSettings: post(
    'media/update/media/category?id={id}&operate_pos=categorylist&categorylist_id={categorylist_id}',
  ),

  getProcessEditor: get('account/aliases/flow', ProcessEditorModel),
  getResponsibleEditor: get('account/aliases/duty', ResponsibleEditorModel),
  getEmojiGroup: get('other/emojigroup', list(EmojiGroupModel).or([])),
};
