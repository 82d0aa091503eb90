import { firstCharacters } from './characters';

test.each([
  ['审批管理', 6, '审批管理'],
  ['我的审批管理', 6, '我的审批管理'],
  ['我的全部审批管理', 6, '我的全部审批'],
  ['欧阳娜', 2, '欧阳'],
  ['𠮷野家', 2, '𠮷'],
  ['李👩‍👩‍👧', 2, '李'],
  ['👩‍👩‍👧李', 2, '👩‍👩‍👧'],
  ['', 2, ''],
])('%s within %i', (text, length, expected) => expect(firstCharacters(text, length)).toBe(expected));
