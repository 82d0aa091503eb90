import { ApprovalCategoryDetailModel } from '~/core/src/models/approval/approval_category_detail_model';
import { platform } from '~/tests/fresh_platform';
import { askAs } from './ask_as';
import { areasOf } from './newsroom/channels';
import { listReply } from './newsroom/place_replies';
import { pathText } from './newsroom/places';
import { isPublished } from './newsroom/publications';

type Entry = { relation_id: number; target_id: number; order: unknown; hide: number; parent_id: number };
type Area = { count: number; datas: Entry[] };

const ask = <T>(path: string, body?: object) => askAs(platform, 'editor')<T>(path, body);
const listOf = (alias: string) => platform.newsroom.places.find((one) => one.type === 'list' && one.alias === alias);
/** The first page of an area, with the version of its list. */
async function area(id: number, type: string): Promise<Area & { version: string }> {
  const { data } = await ask<{ version: string }>(`publish/mlists/${id}/contents?type=${type}&offset=0&limit=20`);
  return { version: data.version, ...(data as unknown as Record<string, Area>)[type] } as Area & { version: string };
}

const nothing = { add_tops: [], add_banners: [], add_newsletters: [], add_contents: [], add_ids: [] };
const change = { ...nothing, targets_sort: [], targets_fix: [], logs: [] };

test('an area can only be changed with the current version of its list', async () => {
  const list_id = listOf('推荐')?.id ?? 0;
  const { version, count } = await area(list_id, 'contents');
  const add_ids = platform.newsroom.publications
    .filter(isPublished)
    .slice(0, 2)
    .map(({ id }) => id);
  const items = add_ids.map((target_id) => ({
    fix_position: 0,
    order: 1,
    pub_time: 1,
    style: '',
    target_id,
    target_type: 3,
  }));
  const add = { ...change, list_id, version, add_contents: items, add_ids };
  expect((await ask('publish/mlists/publish', add)).code).toBe(0);
  expect((await ask('publish/mlists/publish', add)).code).toBe(40009);
  const after = await area(list_id, 'contents');
  expect(after.datas.slice(0, 2).map((one) => one.target_id)).toEqual(add_ids);
  expect(after.count).toBe(count + 2);

  const [first, second] = after.datas as [Entry, Entry];
  const targets_sort = [{ order: first.order, relation_id: first.relation_id, relation_type: 'contents' }];
  const remove = { ...change, list_id, version: after.version, del_contents: [second.relation_id], targets_sort };
  expect((await ask('publish/mlists/publish', remove)).code).toBe(0);
  await ask('publish/pubmedia/hide', { categorylist_id: list_id, data: [{ id: first.relation_id, state: 7 }] });
  const [shown, next] = (await area(list_id, 'contents')).datas as [Entry, Entry];
  expect([shown.hide, shown.relation_id]).toEqual([7, first.relation_id]);
  expect(next.relation_id).not.toBe(second.relation_id);
});

test('a cascade contains its own lists, and shows lists of other groups', async () => {
  const { id = 0, children = [] } = listOf('城事') ?? {};
  const { datas } = await area(id, 'contents');
  expect(datas.map((one) => one.target_id)).toEqual(children.map((one) => one.id));
  expect(new Set(datas.map((one) => one.parent_id))).toEqual(new Set([id + 1_000_000, 0]));
});

test('each list takes publications in the areas that the app offers', () => {
  const lists = platform.newsroom.places.filter(
    (one) => one.type === 'list' && one.relation_type !== 1 && !one.isBorrowed,
  );
  const offered = lists.map((list) => {
    const { areas } = ApprovalCategoryDetailModel.fromJson({ ...listReply(list), creator_info: {} });
    return [pathText(list), areas];
  });
  expect(lists.map((list) => [pathText(list), areasOf(list)])).toEqual(offered);
});

test('a publication is added to a list after the approval, if the list needs one, and removed if it is withdrawn', async () => {
  const [free, strict] = [listOf('美食')?.id ?? 0, listOf('阅读')?.id ?? 0];
  const publication = platform.newsroom.publications.find(
    (one) => isPublished(one) && one.library.alias === '青澜日报' && one.content.series === 'imagetext',
  );
  const submit = (list_id: number) =>
    ask('publish/mlists/content', {
      data: [{ list_id, target_type: 3, target_id: publication?.id, relation_type: 4 }],
    });
  const stands = async (id: number) => (await area(id, 'tops')).datas.some((one) => one.target_id === publication?.id);
  await submit(free);
  await submit(strict);
  expect([await stands(free), await stands(strict)]).toEqual([true, false]);
  expect(platform.newsroom.approvals[0]).toMatchObject({ approval_type: 2, status: 1, publication });
  await ask(`publish/del/pubmedia/category?id=${publication?.id}&category_id=${publication?.category?.id}`);
  expect(await stands(free)).toBe(false);
  expect(platform.newsroom.approvals[0]?.status).toBe(4);

  const { version } = await area(free, 'tops');
  const put = async (target_id: number | undefined) => {
    const item = { fix_position: 0, order: 1, pub_time: 1, style: '', target_id, target_type: 3 };
    return (await ask('publish/mlists/publish', { ...change, list_id: free, version, add_tops: [item] })).code;
  };
  const waiting = platform.newsroom.publications.find(({ state }) => state === 14);
  expect([await put(publication?.id), await put(waiting?.id)]).toEqual([40004, 40010]);
});
