import { barePhone, codeFault, passwordFault, phoneFault } from './credentials';

test.each([
  ['13000000000', undefined],
  ['19200000000', undefined],
  ['', '手机号不能为空'],
  ['15400000000', '请输入正确的手机号'],
  ['19400000000', '请输入正确的手机号'],
  ['12000000000', '请输入正确的手机号'],
  ['1380000000', '请输入正确的手机号'],
  ['138000000000', '请输入正确的手机号'],
  ['138 0000 0000', '请输入正确的手机号'],
])('the phone number "%s"', (phone, fault) => expect(phoneFault(phone)).toBe(fault));

test.each([
  ['+86 138 0000 0000', '13800000000'],
  ['\u202d0086-138-0000-0000\u202c', '13800000000'], // copied from contacts
  ['86 13800000000', '13800000000'],
  ['+1 (530) 555-0100', '+15305550100'],
])('the number "%s" is entered as "%s"', (typed, phone) => expect(barePhone(typed)).toBe(phone));

test.each([
  ['', '验证码不能为空'],
  ['12345', '请输入正确的验证码'],
  ['123456', undefined],
])('the code "%s"', (code, fault) => expect(codeFault(code)).toBe(fault));

test.each([
  ['abc123', 'abc123', 'rule', undefined],
  ['abc中123', 'abc中123', 'rule', 'rule'],
  ['〇', '〇', 'rule', 'rule'],
  ['abc中', 'abc', '', '密码不合法'],
  ['abc', 'abd', 'rule', '输入密码不一致，请重试'],
])('the password "%s", then "%s"', (password, again, rule, fault) =>
  expect(passwordFault(password, again, rule)).toBe(fault),
);
