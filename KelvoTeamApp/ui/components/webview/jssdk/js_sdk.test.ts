import { BaseConfig } from '~/core/src/configuration/base_config';
import { Global } from '~/core/src/configuration/global';
import { deviceInfoScript, leadOf } from './js_sdk';

const link = (text: string) => `cloudjs://pushLinkViewController=${encodeURIComponent(text)}`;

test.each([
  ['https://news.example/a?b=1#c', 'page'],
  ['http://news.example', 'page'],
  ['about:srcdoc', 'page'],
  ['tel:027-85550199', 'system'],
  ['mailto:support@news.example', 'system'],
  ['weixin://dl/chat', 'system'],
  ['cloudjs://deviceGetInfo', 'deviceGetInfo'],
  ['cloudjs://deviceGetInformation', 'deviceGetInfo'],
  ['cloudjs%3A%2F%2FdeviceGetInfo', 'deviceGetInfo'],
  ['cloudjs://', 'page'],
  ['cloudjs://photoPreview', 'page'],
  ['cloudjs://somethingNew', 'page'],
  ['cloudjs://deviceGetInfo%', 'deviceGetInfo'],
  [link('{"title":"标题","url":"https://news.example"}'), 'pushLinkViewController'],
  [link('{}'), 'pushLinkViewController'],
  [link('{"title":7}'), 'page'],
  [link('["标题"]'), 'page'],
  [link('null'), 'page'],
  [link(''), 'page'],
  ['cloudjs://pushLinkViewController', 'page'],
])('%s leads to: %s', (url, lead) => expect(leadOf(url)).toBe(lead));

test('only pages of the platform get the identity of the device', () => {
  BaseConfig.apiAddr = 'api.news.example';
  BaseConfig.uploadEndPoint = 'https://upload.news.example/tarnel/v1/upload/';
  BaseConfig.docPreviewAddr = '127.0.0.1:8100';
  Object.assign(Global, { device: 'Pixel "8"', deviceUuid: 'a1b2', deviceOsVersion: '' });
  const answerIn = (origin: string) => {
    const answers: string[] = [];
    new Function('location', 'mediaCloudCallback', deviceInfoScript())({ origin }, (answer: unknown) =>
      answers.push(JSON.stringify(answer)),
    );
    return answers;
  };
  const answer = '{"device":"Pixel \\"8\\"","deviceUuid":"a1b2","deviceOsVersion":null}';
  expect(answerIn('https://api.news.example')).toEqual([answer]);
  expect(answerIn('https://upload.news.example')).toEqual([answer]);
  expect(answerIn('http://127.0.0.1:8100')).toEqual([answer]);
  expect(answerIn('http://api.news.example')).toEqual([]);
  expect(answerIn('https://api.news.example.evil.example')).toEqual([]);
});
