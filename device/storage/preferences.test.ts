import { preferences } from './preferences';

test("a sign-out removes the user's values, also those of an earlier run, and leaves the phone's", () => {
  localStorage.setItem('documents', '{"a":"b"}');
  preferences.write('NOTICE_CHANNELS', ['要闻']);
  preferences.write('darkTheme', 2);
  preferences.forgetUser();
  expect(['documents', 'NOTICE_CHANNELS', 'darkTheme'].map(localStorage.getItem)).toEqual([null, null, '2']);
  expect(preferences.read('NOTICE_CHANNELS')).toBeUndefined();
});
