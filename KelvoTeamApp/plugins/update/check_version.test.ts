import { isNewer } from './check_version';

test.each([
  ['2.3.2', '2.3.1', true],
  ['2.3.1', '2.3.1', false],
  ['2.3.0', '2.3.1', false],
  ['2.0', '1.9.9', true],
  ['1.9.9', '2.0', false],
  ['1.3.0', '1.2.10', true],
  ['2.3.0', '2.3', false],
  ['2.3.0.1', '2.3', true],
  ['', '2.3', false],
  ['3.0-beta', '2.3', false],
])('%s is newer than %s: %s', (offered, present, answer) => expect(isNewer(offered, present)).toBe(answer));
