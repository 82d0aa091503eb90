import { forgetUsersPreferences, preference } from './preferences';

test("a sign-out removes the user's values, also those of an earlier run, and leaves the phone's", () => {
  localStorage.setItem('documents', '{"a":"b"}');
  const channels = preference<string[]>('NOTICE_CHANNELS');
  channels.write(['要闻']);
  preference<number>('darkTheme').write(2);
  forgetUsersPreferences();
  expect(['documents', 'NOTICE_CHANNELS', 'darkTheme'].map(localStorage.getItem)).toEqual([null, null, '2']);
  expect(channels.read()).toBeUndefined();
});
