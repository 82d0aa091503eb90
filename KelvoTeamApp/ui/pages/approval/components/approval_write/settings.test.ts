import { DocPublishSettingsModel } from '~/core/src/models/doc/doc_publish_settings';
import { parseJson, writeJson } from '~/core/src/models/json';
import { S } from '~/core/src/texts/l10n';
import { errorsIn, metaOf, missingIn, readSettings, type Settings } from './settings';

/** The form for these stored settings. */
const opened = (stored: object): Settings => readSettings(DocPublishSettingsModel.fromJson(stored));
const style = (value: object) => ({ style: JSON.stringify(value) });

const untouched = {
  title: '',
  sub_title: '',
  head_title: '',
  source: '',
  source_url: '',
  author: '',
  flow_editor: '',
  duty_editor: '',
  statement: 'false',
  summary: '',
  guide: '',
  style: '{"data":[],"model":4,"alias":"无图","banner_url":"","pc_banner_url":""}',
  keywords: '',
  relation_news: '[]',
  comment_available: 'true',
  emoji: '0',
  ad: '0',
  online_time: '',
  offline_time: '',
};

test('without stored settings the form has default values, in the order in which they are sent', () => {
  expect(JSON.stringify(metaOf(opened({})))).toBe(JSON.stringify(untouched));
});

test('stored settings that are not changed are sent back unchanged', () => {
  const picture = {
    id: 9,
    url: 'https://a.example/1',
    thumb: 'https://a.example/t1',
    note: '江边',
    size: 'large',
  };
  const stored = {
    ...untouched,
    title: '潮起青澜',
    author: '甲,,乙',
    duty_editor: '丙,丁',
    keywords: '江,潮,',
    statement: 'true',
    comment_available: 'false',
    emoji: '-1',
    ad: '3',
    online_time: '1700000000',
    offline_time: '1800000000',
    relation_news: '[{"id":9007199254740993,"alias":"甲","更多":[1]},{"alias":null}]',
    style: JSON.stringify({
      data: [picture],
      model: 2,
      alias: '大图',
      banner_url: 'https://a.example/b',
      pc_banner_url: 'https://a.example/pc',
      banner: 'true',
    }),
  };
  const settings = opened(stored);
  expect(metaOf(settings)).toEqual(stored);
  // As in a form that opens again after the phone has ended the app.
  expect(metaOf(parseJson(writeJson(settings)) as Settings)).toEqual(stored);
});

test.each([
  ['0', '0', false, { online_time: '', offline_time: '' }],
  ['', '0', true, { online_time: '' }],
  ['0', '', true, { online_time: '0' }],
  ['', '1800000000', true, { online_time: '', offline_time: '1800000000' }],
  ['1700000000', '0', true, { online_time: '1700000000' }],
])('stored times "%s" and "%s"', (online_time, offline_time, timedOn, sent) => {
  const settings = opened({ online_time, offline_time });
  expect(settings.timedOn).toBe(timedOn);
  const { online_time: online, offline_time: offline } = metaOf(settings);
  expect({ online_time: online, ...(offline !== undefined && { offline_time: offline }) }).toEqual(sent);
});

test.each([
  { style: '[]' },
  style({ model: '4' }),
  style({ data: ['x'] }),
  { ad: 'many' },
  { online_time: 'soon' },
  { relation_news: '{}' },
  { relation_news: '[1]' },
])('%j cannot be read, so that no form can overwrite it', (stored) => {
  expect(() => opened(stored)).toThrow();
});

test('a style that the app does not know needs no picture, and is sent back unchanged', () => {
  const unknown = { data: [{ id: 1, url: 'u', thumb: 't' }], model: 9, alias: '全景' };
  const settings = opened({ ...style(unknown), keywords: 'a' });
  expect(missingIn(settings)).toEqual([]);
  const { style: sent = '' } = metaOf(settings);
  expect(parseJson(sent)).toMatchObject(unknown);
});

const full = { title: '标题', source: '新华社', summary: '摘要' };
test.each([
  [{}, { title: S.inputMainTitle, source: S.inputSourceTitle, summary: S.inputDigest }],
  [{ ...full, title: '字' }, { title: S.mainTitleLenth }],
  [{ ...full, title: '字'.repeat(101) }, { title: S.mainTitleLenth }],
  [{ ...full, title: '  ', summary: '字'.repeat(30), guide: '字'.repeat(200) }, {}],
  [
    { ...full, summary: '字'.repeat(31), guide: '字'.repeat(201) },
    { summary: S.digestSuggest, guide: S.introductionAtMost },
  ],
])('the messages below fields that cannot be saved', (stored, errors) => {
  expect(errorsIn(opened(stored))).toEqual(errors);
});

const two = [{ url: 'a' }, { url: 'b' }];
test.each([
  [{ keywords: '', ...style({ model: 1, data: two }) }, ['keywords', '请设置关键词']],
  [{ keywords: 'a', ...style({ model: 1, data: two }) }, ['coverImages', S.setUpCoverImg]],
  [{ keywords: 'a', ...style({ model: 2, data: two }) }, []],
  [{ keywords: 'a', ...style({ model: 5, data: [] }) }, ['coverImages', S.setUpCoverImg]],
])('%j lacks: %s', (stored, missing) => {
  expect(missingIn(opened(stored))).toEqual(missing);
});
