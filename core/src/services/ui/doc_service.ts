import { DocData } from '~/core/src/models/content/doc_data';
import { Data } from '~/core/src/models/content/my_file_list_model';
import type { Series } from '~/core/src/models/content/series';
import type { DocCategory } from '~/core/src/models/doc/doc_category';
import { DocPublishSettingsModel } from '~/core/src/models/doc/doc_publish_settings';
import { EmojiGroupModel } from '~/core/src/models/doc/emoji_group';
import { LiveLimits, LiveStream } from '~/core/src/models/doc/live';
import { ProcessEditorModel } from '~/core/src/models/doc/process_editor';
import { ResponsibleEditorModel } from '~/core/src/models/doc/responsible_editor';
import { type Id, type JsonObject, list } from '~/core/src/models/model';
import { get, post } from '~/core/src/networking/base_api';

type Manuscript = {
  series: Series;
  directory_id: Id;
  repository_id: Id;
  payload?: string;
  alias?: string;
  title?: string;
  style?: string;
  brief?: string;
};
/** What is stored for a manuscript, and with its columns what publishes it. */
export type PublishSettings = { meta?: JsonObject; media_id?: Id | null; categories?: DocCategory[]; payload?: string };

/** Writing: manuscripts, their media and live broadcasts, and what they say of themselves when they are published. */
export const DocService = {
  addDoc: post('doc/add', DocData).takes<Manuscript>(),
  updateDoc: post('doc/update/{hashid}').takes<Manuscript>(),
  /** Makes an uploaded file an item of the repository. */
  docMediaAdd: post('publish/media/add', Data).takes<{
    alias: string;
    catalog: string;
    directory_id: Id;
    repository_id: Id;
    size: number;
    url: string;
  }>(),

  getLimit: get('system/setting/live', LiveLimits),
  getStream: get('publish/live/stream', LiveStream, { fresh: true }),
  addLive: post('publish/live/category').takes<{
    title: string;
    start_time: number;
    end_time: number;
    live_status: number;
    play_type: number;
    push_url: string;
    pull_url: string;
    replay_url: string;
    thumb: string;
    appoint_type: number;
    appoint_url: string;
    desc: string;
  }>(),

  /** A manuscript may have no settings yet; they are all null then. */
  getDocPublishSettings: get('media/repo/{repository_id}/media/publishinfos/{id}', DocPublishSettingsModel, {
    fresh: true,
    mayLack: true,
  }),
  savePublishInfo: post('media/repo/{repository_id}/media/publishinfos/{id}').takes<PublishSettings>(),
  submitDoc: post('publish/media/category').takes<PublishSettings>(),
  /** Changes the settings of a published piece, or only how one publish list shows it. */
  updatePublishSettings: post('media/update/media/category?id={id}&operate_pos=category').takes<JsonObject>(),
  updateListPublishSettings: post(
    'media/update/media/category?id={id}&operate_pos=categorylist&categorylist_id={categorylist_id}',
  ).takes<JsonObject>(),

  getProcessEditor: get('account/aliases/flow', ProcessEditorModel),
  getResponsibleEditor: get('account/aliases/duty', ResponsibleEditorModel),
  getEmojiGroup: get('other/emojigroup', list(EmojiGroupModel).or([])),
};
