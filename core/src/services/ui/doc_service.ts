import { DocData } from '~/core/src/models/content/doc_data';
import { Data } from '~/core/src/models/content/my_file_list_model';
import type { Series } from '~/core/src/models/content/series';
import type { DocCategory } from '~/core/src/models/doc/doc_category';
import { DocPublishSettingsModel } from '~/core/src/models/doc/doc_publish_settings';
import { EditorList } from '~/core/src/models/doc/editors';
import { EmojiGroupModel } from '~/core/src/models/doc/emoji_group';
import { LiveLimits, LiveStream } from '~/core/src/models/doc/live';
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
/** The publish settings of a manuscript. `categories`, the columns to publish in, are only for `submitDoc`. */
export type PublishSettings = { meta?: JsonObject; media_id?: Id | null; categories?: DocCategory[]; payload?: string };

/** Manuscripts with their media and publish settings, and live broadcasts. */
export const DocService = {
  addDoc: post('doc/add', DocData).takes<Manuscript>(),
  updateDoc: post('doc/update/{hashid}').takes<Manuscript>(),
  /** Adds an uploaded file to the repository. */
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

  /** If the manuscript has no settings yet, all values are null, or the platform refuses. */
  getDocPublishSettings: get('media/repo/{repository_id}/media/publishinfos/{id}', DocPublishSettingsModel, {
    fresh: true,
    mayLack: true,
  }),
  savePublishInfo: post('media/repo/{repository_id}/media/publishinfos/{id}').takes<PublishSettings>(),
  submitDoc: post('publish/media/category').takes<PublishSettings>(),
  /** Changes the settings of a published piece; the call below changes them for one publish list only. */
  updatePublishSettings: post('media/update/media/category?id={id}&operate_pos=category').takes<JsonObject>(),
  updateListPublishSettings: post(
    'media/update/media/category?id={id}&operate_pos=categorylist&categorylist_id={categorylist_id}',
  ).takes<JsonObject>(),

  getProcessEditor: get('account/aliases/flow', EditorList),
  getResponsibleEditor: get('account/aliases/duty', EditorList),
  getEmojiGroup: get('other/emojigroup', list(EmojiGroupModel).or([])),
};
