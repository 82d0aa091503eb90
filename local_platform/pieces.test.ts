import { platform } from '~/tests/fresh_platform';
import { askAs } from './ask_as';
import { personCalled } from './newsroom/newsroom';
import { fillFolder } from './newsroom/sample_pieces';
import { sentSettings } from './newsroom/settings';

type Item = { id: number; hashid: string; alias: string };
type List = { folder: Item[]; file: { count: number; data: Item[] } };

/** Calls the API as one person, in their own repository. */
function owner(account: string) {
  const ask = askAs(platform, account);
  const list = async (where: string) =>
    (await ask<List>(`private/medias?where=${encodeURIComponent(`state__in:1|3,${where}`)}`)).data;
  return { ask, list, repository_id: platform.signIn(account).repositoryId };
}

test('a manuscript that was moved and changed is found in its folder with the latest text', async () => {
  const { ask, list, repository_id } = owner('editor');
  await ask('private/dir/add', { alias: '周末版', parent_id: 0, repository_id });
  const folder = (await list('directory_id:0')).folder.find(({ alias }) => alias === '周末版') as Item;
  const text = { series: 'imagetext', directory_id: 0, repository_id, payload: '<p>一</p>', alias: '菜市场' };
  const { id, hashid } = (await ask<Item>('doc/add', text)).data;
  const places = { parent_id: 0, repository_id, target_parent_id: folder.id, target_repository_id: repository_id };
  await ask('private/file/move', { media_ids: [id], ...places });
  await ask(`doc/update/${hashid}`, { ...text, payload: '<p>二</p>', title: '菜市场' });
  expect((await list(`directory_id:${folder.id}`)).file.data).toMatchObject([{ id, hashid, alias: '菜市场' }]);
  expect((await ask(`doc/new/${hashid}`)).data).toMatchObject({ id, payload_html: '<p>二</p>', version: 2 });

  await ask('private/file/delete', { media_ids: [], dir_ids: [folder.id], repository_id, parent_id: 0 });
  expect((await list('directory_id:0')).folder.map(({ alias }) => alias)).not.toContain('周末版');
  expect((await list('catalog:doc')).file.data.map((one) => one.id)).not.toContain(id);
  // The content of a deleted folder can still be listed.
  expect((await list(`directory_id:${folder.id}`)).file.data).toMatchObject([{ id }]);
  const [entry] = (await ask<{ folder: { trash_id: number }[] }>('trash/list?limit=30&offset=0')).data.folder;
  await ask('trash/delete', { ids: [entry?.trash_id] });
  expect((await list(`directory_id:${folder.id}`)).file.data).toEqual([]);
});

test("a deleted or foreign piece can't be changed, and a folder can't be moved into itself", async () => {
  const { ask, list, repository_id } = owner('editor');
  const outer = (await list('directory_id:0')).folder.find(({ alias }) => alias === '素材') as Item;
  const [inner] = (await list(`directory_id:${outer.id}`)).folder as [Item];
  const other = owner('approver');
  const [foreign] = (await other.list('directory_id:0')).file.data as [Item];
  const places = { parent_id: 0, repository_id, target_repository_id: repository_id };
  const text = { series: 'imagetext', directory_id: 0, repository_id, payload: '', alias: 'x' };
  const answers = await Promise.all([
    ask('private/file/move', { dir_ids: [outer.id], target_parent_id: inner.id, ...places }),
    ask('private/file/move', { media_ids: [foreign.id], target_parent_id: 0, ...places }),
    ask(`doc/update/${foreign.hashid}`, text),
    ask('private/dir/add', { alias: ' ', parent_id: 0, repository_id }),
    ask('private/dir/add', { alias: '新', parent_id: 0, repository_id: other.repository_id }),
  ]);
  expect(answers.map(({ code }) => code)).toEqual([40005, 40004, 40004, 40001, 40003]);
});

test("items in the bin can't be published or made favourites, and nothing can be moved there", async () => {
  const { ask, list, repository_id } = owner('editor');
  await ask('private/dir/add', { alias: '旧稿', parent_id: 0, repository_id });
  const folder = (await list('directory_id:0')).folder.find(({ alias }) => alias === '旧稿') as Item;
  const text = { series: 'video', directory_id: folder.id, repository_id, payload: '{}', alias: '视频' };
  const { id } = (await ask<Item>('doc/add', text)).data;
  const [other] = (await list('directory_id:0')).file.data as [Item];
  await ask('private/file/delete', { media_ids: [], dir_ids: [folder.id], repository_id, parent_id: 0 });

  const places = { parent_id: 0, repository_id, target_parent_id: folder.id, target_repository_id: repository_id };
  const meta = { ...Object.fromEntries(Object.keys(sentSettings).map((name) => [name, ''])), title: '视频' };
  const category = platform.newsroom.places.find((place) => place.type === 'category');
  const categories = [{ repository_id: category?.parent?.id, catagoery_id: category?.id }];
  const answers = await Promise.all([
    ask('private/file/move', { media_ids: [other.id], ...places }),
    ask('doc/add', text),
    ask('collector/add', { media_ids: [id], dir_ids: [] }),
    ask('publish/media/category', { meta, media_id: id, categories }),
  ]);
  expect(answers.map(({ code }) => code)).toEqual([40004, 40004, 40004, 40004]);
});

test('a search finds pieces by their current name, with the own repository first', async () => {
  const { ask, list, repository_id } = owner('editor');
  const [piece] = (await list('catalog:doc')).file.data as [Item];
  const find = async (word: string) => {
    const path = `search/media?q=${encodeURIComponent(word)}&offset=0&limit=20`;
    const found = (await ask<{ repoid: number; media: { data: Item[] } }[]>(path)).data;
    return found.map(({ repoid, media }) => [repoid, media.data.some(({ id }) => id === piece.id)]);
  };
  expect((await find(piece.alias))[0]).toEqual([repository_id, true]);
  const rename = { resource_type: 'media', info: { alias: '地铁口的风筝' } };
  await ask(`private/repo/${repository_id}/file/rename/${piece.id}`, rename);
  expect((await find(piece.alias))[0]).toEqual([repository_id, false]);
  expect(await find('地铁口的风筝')).toEqual([[repository_id, true]]);
  expect((await find('地铁')).length).toBeGreaterThan(1);
});

test('a folder can contain thousands of manuscripts', async () => {
  const { list } = owner('editor');
  const folder = fillFolder(platform.newsroom, personCalled(platform.newsroom, 'editor'), '全年来稿', 5000);
  expect((await list(`directory_id:${folder.id}`)).file.count).toBe(5000);
});
