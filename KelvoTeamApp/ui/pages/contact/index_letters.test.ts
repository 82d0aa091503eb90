import { Users } from '~/core/src/models/contact/contact_list_model';
import { indexed } from './index_letters';

test('users are sorted by the pinyin of their names; those without a letter come last', () => {
  const names = ['张伟', '曾静', '3号窗口', 'alice', '', '陈晨', 'Bob', '单雄信', '陈安', ' 空'];
  const rows = indexed(names.map((alias) => new Users({ alias })));
  expect(rows.map(({ letter, user }) => `${letter}${user.alias}`)).toEqual([
    'Aalice',
    'BBob',
    'C陈安',
    'C陈晨',
    'S单雄信',
    'Z曾静',
    'Z张伟',
    '#',
    '# 空',
    '#3号窗口',
  ]);
});
