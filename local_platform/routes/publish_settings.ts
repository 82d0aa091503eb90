import { checked, type Endpoint, endpoint, type OwnCall, Refusal } from '../endpoint';
import { addressOf } from '../newsroom/addresses';
import { mustNotBeGone, pieceCalled, save } from '../newsroom/pieces';
import { libraryOf, placeCalled } from '../newsroom/places';
import { metaReply } from '../newsroom/publication_replies';
import { publicationCalled, publicationToChange, withSettings } from '../newsroom/publications';
import { needRight, submit } from '../newsroom/publishing';
import { sentSettings, settingsOf } from '../newsroom/settings';
import { now } from '../time';

const form = { meta: 'any', media_id: 'int', categories: 'any?', payload: 'text?' } as const;
type Form = { meta: unknown; media_id: number; payload: string | undefined };

/** Saves the publish settings of a manuscript. Settings that the app doesn't send stay as they were. */
function saveSettings(call: OwnCall, { meta, media_id, payload }: Form) {
  const piece = pieceCalled(call, media_id, 'doc');
  mustNotBeGone(piece);
  const settings = checked(sentSettings, meta);
  if (settings.title.trim() === '') throw new Refusal(40001, '标题不能为空');
  piece.settings = { ...piece.settings, ...settings };
  if (payload !== undefined) save(call, piece, piece.alias, { ...piece.text(), payload });
  return piece;
}

const editors = (call: OwnCall, first: number) => {
  const data = call.newsroom.people.slice(first, first + 24).map(({ id, alias }) => ({ id, alias }));
  return { data, count: data.length };
};

const emojis = '点赞 爱心 鼓掌 加油 惊讶 难过'.split(' ');

/** The publish settings of pieces, and publishing them. */
export const publishSettings = {
  'GET media/repo/{repository_id}/media/publishinfos/{id}': endpoint(
    { repository_id: 'int', id: 'int' },
    ({ id }, call) => {
      const piece = pieceCalled(call, id, 'doc');
      return piece.settings && settingsOf(piece);
    },
  ),
  'POST media/repo/{repository_id}/media/publishinfos/{id}': endpoint(
    { repository_id: 'int', id: 'int', ...form },
    (given, call) => {
      if (given.id !== given.media_id) throw new Refusal(400, 'media_id is another piece', 400);
      saveSettings(call, given);
    },
  ),
  'POST publish/media/category': endpoint({ ...form, categories: 'any' }, (given, call) => {
    const categories = [given.categories].flat().map((one) => {
      const { repository_id, catagoery_id } = checked({ repository_id: 'int', catagoery_id: 'int' }, one);
      const category = placeCalled(call.newsroom.places, catagoery_id, 'category');
      if (libraryOf(category).id !== repository_id) throw new Refusal(400, 'the category is in another library', 400);
      return category;
    });
    if (categories.length === 0) throw new Refusal(40007, '请选择发布栏目');
    const piece = saveSettings(call, given);
    for (const category of categories) submit(call, piece, category);
  }),
  /** The settings of a publication in its category, or in one list. */
  'GET media/commit/meta': endpoint({ id: 'int', categorylist_id: 'int?' }, ({ id, categorylist_id }, { newsroom }) => {
    const publication = publicationCalled(newsroom, id);
    const entry = newsroom.entries.find((one) => one.publication === publication && one.list.id === categorylist_id);
    return metaReply((entry ?? publication).content);
  }),
  'POST media/update/media/category?id&operate_pos&categorylist_id': endpoint(
    {
      id: 'int',
      operate_pos: ['category', 'categorylist'],
      categorylist_id: 'int?',
      link_type: ['one'],
      ...sentSettings,
    },
    ({ id, operate_pos, categorylist_id, link_type, ...given }, call) => {
      const publication = publicationToChange(call.newsroom, id);
      needRight(call, publication.library, 'category_media_info_edit');
      const entry = call.newsroom.entries.find(
        (one) => one.publication === publication && one.list.id === categorylist_id,
      );
      const changed = operate_pos === 'category' ? publication : entry;
      if (!changed) throw new Refusal(40004, '稿件已不在该频道中');
      Object.assign(changed, { content: withSettings(changed.content, given), updated_at: now() });
      changed.content.log.unshift({ act: 'update', who: call.person, data: '修改了稿签', at: changed.updated_at });
    },
  ),
  'GET account/aliases/flow': endpoint({}, (_, call) => editors(call, 3)),
  'GET account/aliases/duty': endpoint({}, (_, call) => editors(call, 0)),
  'GET other/emojigroup': endpoint({}, () =>
    ['日常', '民生'].map((group_name, group) => ({
      id: String(group + 1),
      group_name,
      emojis: emojis.map((name, index) => ({
        id: group * 10 + index + 1,
        url: addressOf(`pictures/emoji/${group * 10 + index}.svg`),
        name,
      })),
      create_at: 1_677_000_000,
      modify_at: 1_677_000_000,
    })),
  ),
} satisfies Record<string, Endpoint>;
