import { Global } from '~/core/src/configuration/global';
import { ProcessIndex } from '~/core/src/models/approval/approval_detail_status';
import { Account } from '~/core/src/models/user/account';
import { hasDecided } from './decision';

const step = (node_status: number, updated_at: number, users: Record<string, number>) =>
  ProcessIndex.fromJson({
    node_status,
    updated_at,
    users_status: Object.entries(users).map(([user_id, status]) => ({ user_id, status, user_info: {} })),
  });
const [running, rejected, passed] = [1, 2, 3];
const [before, after] = [100, 300];

test.each([
  [
    'all must agree, and a colleague has not',
    passed,
    true,
    [step(running, before, { me: passed, wang: running })],
    true,
  ],
  ['only a colleague has agreed', passed, true, [step(running, after, { me: running, wang: passed })], false],
  ['the other decision was made', rejected, true, [step(running, after, { me: passed, wang: running })], false],
  ['the step has ended with it', passed, false, [step(passed, after, { me: passed })], true],
  ['it has ended the approval', rejected, false, [step(rejected, after, { me: rejected, wang: running })], true],
  ['a colleague was faster', passed, false, [step(passed, after, { me: running, wang: passed })], false],
  [
    'the step was transferred, after an earlier one of the viewer',
    passed,
    false,
    [step(passed, before, { me: passed }), step(passed, after, { wang: passed })],
    false,
  ],
  [
    'the viewer has to decide on the next step, too',
    passed,
    false,
    [step(passed, after, { me: passed }), step(running, after, { me: running })],
    true,
  ],
  [
    'it was lost on its way, just after the one on the step before',
    passed,
    true,
    [step(passed, after, { me: passed }), step(running, after, { me: running })],
    false,
  ],
])('whether a decision was accepted: %s', (_, decided, isRunning, steps, expected) => {
  Global.account = new Account({ userId: 'me' });
  expect(hasDecided(steps, decided, isRunning, 200)).toBe(expected);
});
