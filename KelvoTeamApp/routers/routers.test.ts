import { Data } from '~/core/src/models/content/my_file_list_model';
import { readPath, writePath } from '~/core/src/router/route_table';
import { isSecret } from '~/core/src/util/redact';
import { routes } from './routers';

const given = (address: string, handed?: object) => {
  const path = address.split('?')[0] as keyof typeof routes;
  return readPath(address, routes[path], { ...handed });
};

test.each([
  ['/asset-selector-page?mediaType=image', { selectedMediaCount: 1, isSendApproval: false }],
  ['/asset-selector-page?mediaType=doc&isSendApproval=1&selectedMediaCount=99', { isSendApproval: true }],
  ['/asset-selector-page?mediaType=doc&isSendApproval=0', { isSendApproval: false }],
  ['/asset-releaseLibSelectorPage?isFromWriteScript=true', { isFromWriteScript: true }],
  ['/asset-releaseLibSelectorPage?isFromWriteScript=TRUE', { isFromWriteScript: false }],
  ['/asset-AssetReleaseColumnSelectorPage?pubId=3', { isFromWriteScript: false, pubId: '3' }],
  ['/workbench-batch?repo_id=0', { repo_id: 0 }],
  ['/workbench-batch?repo_id=all', { repo_id: undefined }],
  ['/workbench-batch', { repo_id: undefined }],
  ['/doc-live-preview?edmFileId=12&pubId=3', { edmFileId: 12, pubId: 3 }],
  ['/doc-news?docInfo=%7B%22alias%22%3A%22a+%26+b%22%7D', { docInfo: '{"alias":"a & b"}' }],
  ['/doc-news', { docInfo: undefined }],
])('%s gives %j', (address, expected) => expect(given(address)).toMatchObject(expected));

test('the picker of release libraries gets the values that were passed, or empty ones', () => {
  const listData = [new Data({ alias: '晨报' }), new Data({ alias: '晚报' })];
  const submitSettings = { title: '早安' };
  const path = '/asset-releaseLibSelectorPage';
  expect(given(path, { listData, submitSettings })).toEqual({ listData, submitSettings, isFromWriteScript: false });
  expect(given(path, { listData })).toMatchObject({ listData, submitSettings: {} });
  expect(given(path)).toMatchObject({ listData: [], submitSettings: {} });
});

test('no address contains a secret', () => {
  const written = Object.entries(routes).flatMap(([path, page]) => {
    const names = Object.keys(page.params).filter(isSecret);
    return writePath(path, page, Object.fromEntries(names.map((name) => [name, '1']))).split('?')[1] ?? [];
  });
  expect(written.filter(Boolean)).toEqual([]);
});
