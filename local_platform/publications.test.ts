/*
 * Plays through the life of a publication on a local platform: submission, approval, withdrawal,
 * rights, and the move to another library. `submit` creates a manuscript and sends it to a
 * category, `decide` answers the first approval in the newsroom as a given account, and `filedIn`
 * and `own` read back the category's and the person's lists. The tests share the `platform`
 * object, and its state carries from one request to the next, so the order of the calls within a
 * test matters.
 */
import { platform } from '~/tests/fresh_platform';
import { askAs } from './ask_as';
import { type Place, pathTo, placeAt } from './newsroom/places';
import { sentSettings } from './newsroom/settings';

/**
 * In a category's list an item is the publication: `id` is its own and `source_id` is the
 * manuscript it was made from. In the reply of `doc/add` the item is the manuscript itself.
 */
type Item = { id: number; hashid: string; alias: string; state: number; source_id: number };
type Page = { count: number; data: Item[] };
type Ask = ReturnType<typeof askAs>;

const place = (path: string) => placeAt(platform.newsroom.places, path);

/**
 * Gives each setting an empty text, so that a form has the complete set of names and a test fills
 * in just what it is about.
 */
const untouched = Object.fromEntries(Object.keys(sentSettings).map((name) => [name, '']));
const settings = { ...untouched, title: '菜市场改造完成' };

/** A new manuscript of the editor, submitted to a category. */
async function submit(ask: Ask, category: Place): Promise<Item> {
  const text = { series: 'imagetext', directory_id: 0, repository_id: 4001, payload: '<p>一</p>', alias: '菜市场' };
  const { data } = await ask<Item>('doc/add', text);
  // The first place on the path is the library that contains the category.
  const categories = [{ repository_id: pathTo(category)[0]?.id, catagoery_id: category.id }];
  // The title in `settings` differs from the manuscript's alias, so a test can tell which of the
  // two the publication took over.
  const form = { meta: settings, media_id: data.id, categories, payload: '<p>一</p>' };
  expect(await ask('publish/media/category', form)).toMatchObject({ code: 0 });
  return data;
}

/**
 * The first `data` belongs to the reply, the second to the page in it. A withdrawn publication is
 * not in this list, since state 16 isn't asked for.
 */
const filedIn = async (ask: Ask, { id }: Place) =>
  (await ask<Page>(`publish/category/media/${id}?where=state__in:14|15|19&offset=0&limit=20`)).data.data;
const own = async (ask: Ask, state: string) =>
  (await ask<Page>(`private/media/published?state=${state}&offset=0&limit=20`)).data.data.map((one) => one.id);

/** The person whose turn it is agrees (3) or rejects (2). */
async function decide(account: string, checked: 2 | 3): Promise<void> {
  // Takes the first approval of the newsroom, so call this right after the `submit` that it is
  // meant for.
  const [approval] = platform.newsroom.approvals;
  // An approver in state 1 is one who can decide now. `account` must name such a person, or the
  // platform refuses and the expectation below fails.
  const step = approval?.steps.find((one) => one.approvers.some(({ state }) => state === 1));
  // A message is sent for a rejection only, because the route refuses an agreement that has one
  // and a rejection that has none. Spreading `false` adds no field.
  const decision = { workflow_id: approval?.workflow_id, id: step?.id, checked, ...(checked === 2 && { msg: '重复' }) };
  expect(await askAs(platform, account)('approval/flow/check', decision)).toMatchObject({ code: 0 });
}

test('a submitted piece is published after the last approval, as it was submitted, until it is withdrawn', async () => {
  const ask = askAs(platform, 'editor');
  const category = place('青澜日报/要闻/时政');
  const piece = await submit(ask, category);
  expect((await filedIn(ask, category))[0]).toMatchObject({ source_id: piece.id, state: 14, alias: settings.title });
  await decide('approver', 3);
  // One agreement is not enough here: the piece must stay out of the published list until the
  // chief, too, has agreed.
  expect(await own(ask, '15,19')).not.toContain(piece.id);
  await decide('chief', 3);
  expect(await own(ask, '15,19')).toContain(piece.id);
  // Compares the whole list in order, so one extra or missing notice fails the test.
  expect(platform.newsroom.notices.map(({ person, event }) => [person.account, event])).toEqual([
    ['approver', 'approval_msg'],
    ['newcomer', 'approval_cc_msg'],
    ['chief', 'approval_msg'],
    ['editor', 'approval_pass'],
  ]);

  // Changing the manuscript after publication must leave the publication alone: it keeps its title
  // and the old payload 一, while the manuscript now has 二.
  const later = { series: 'imagetext', directory_id: 0, repository_id: 4001, payload: '<p>二</p>', alias: '菜市场二' };
  await ask(`doc/update/${piece.hashid}`, later);
  const [publication] = (await filedIn(ask, category)) as [Item];
  expect(publication).toMatchObject({ state: 15, alias: settings.title });
  expect((await ask(`doc/new/${publication.hashid}`)).data).toMatchObject({ payload: '<p>一</p>' });

  // Withdrawal takes the id of the publication, not of the manuscript. Below, the person's own
  // list is searched for the manuscript and the library's bin for the publication.
  await ask(`publish/retract/pubmedia/category?id=${publication.id}&category_id=${category.id}`);
  expect((await filedIn(ask, category)).map(({ id }) => id)).not.toContain(publication.id);
  expect(await own(ask, '16')).toContain(piece.id);
  // The category lies two levels below its library (青澜日报/要闻/时政), hence two parents.
  const bin = (await ask<Page>(`trash/publish-trash?limit=30&offset=0&rid=${category.parent?.parent?.id}`)).data;
  expect(bin.data.map(({ id }) => id)).toContain(publication.id);
});

test('a rejected piece is not published; in a category without approvals a piece is published at once', async () => {
  const ask = askAs(platform, 'editor');
  const [strict, free] = [place('青澜日报/要闻/时政'), place('青澜日报/图片')];
  const rejected = await submit(ask, strict);
  await decide('approver', 2);
  // Compares `source_id`, because `rejected` is the manuscript and a publication would have
  // another id.
  expect((await filedIn(ask, strict)).map((one) => one.source_id)).not.toContain(rejected.id);
  const piece = await submit(ask, free);
  expect((await filedIn(ask, free))[0]).toMatchObject({ source_id: piece.id, state: 15 });
});

test('rights depend on the person and on the library', async () => {
  const { id, library, category } = platform.newsroom.publications.find(
    (one) => one.library.alias === '青澜晚报' && one.state === 15 && one.category,
  ) as (typeof platform.newsroom.publications)[number];
  const rights = (account: string) => askAs(platform, account)<string[]>(`permission/repository/${library.id}`);
  const withdraw = `publish/retract/pubmedia/category?id=${id}&category_id=${category?.id}`;
  expect((await rights('editor')).data).not.toContain('category_media_del');
  // The editor has to try first, while the publication is still there to withdraw.
  expect((await askAs(platform, 'editor')(withdraw)).code).toBe(40003);
  expect((await rights('chief')).data).toContain('category_media_del');
  expect((await askAs(platform, 'chief')(withdraw)).code).toBe(0);
  // The second attempt finds it already withdrawn and gets 40004, not the 40003 of a missing
  // right.
  expect((await askAs(platform, 'chief')(withdraw)).code).toBe(40004);
});

test('a publication can be moved to another library, and logs its changes', async () => {
  const ask = askAs(platform, 'chief');
  const { id, source, category } = platform.newsroom.publications.find((one) => one.state === 15 && one.category) ?? {};
  const library = place('青澜晚报').id;
  // With these flags the publication keeps its id in the new library, which the search below
  // relies on. It arrives there outside the categories, as `category_id` 0.
  const way = { is_relate: false, is_remove: true };
  expect(
    await ask('publish/add/media/category', { ids: [library], id: [id], category_id: category?.id, ...way }),
  ).toMatchObject({ code: 0 });
  // The alias is Chinese text and must be encoded to stand in a query.
  const word = encodeURIComponent(source?.alias ?? '');
  const found = await ask<Page>(
    `publish/category/search/media?repo_id=${library}&dir_id=0&keyword=${word}&offset=0&limit=20`,
  );
  expect(found.data.data).toContainEqual(expect.objectContaining({ id, category_id: 0 }));

  await ask('media/update/media/category', { id, operate_pos: 'category', link_type: 'one', ...settings });
  const log = await ask<{ data: string }[]>(`private/repo/${library}/file/log/${id}?resource_type=media`);
  // Newest first. The move itself adds no line, and the submission still names the category that
  // the publication has left.
  expect(log.data.map(({ data }) => data)).toEqual(['修改了稿签', `提交至：${category?.alias}`, '创建']);
});
