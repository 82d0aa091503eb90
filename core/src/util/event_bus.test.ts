import { EventBusUtil as ModuleBus } from '~/official_account_approval/eventbus/event_bus_util';
import { createEventBus } from './event_bus';

type Events = { saved: number; moved: string; left: undefined };
/** Until every listener has heard of what was fired. */
const heard = () => new Promise((done) => setImmediate(done));

test('listeners hear of the types they asked for: later, in order, once for each time they asked', async () => {
  const bus = createEventBus<Events>();
  const calls: unknown[] = [];
  bus.listen(['saved', 'saved', 'moved'], (data, type) => calls.push([type, data]));
  bus.fire('saved', 1);
  bus.fire('left');
  bus.fire('moved', 'a');
  expect(calls).toEqual([]);
  await heard();
  expect(calls).toEqual([
    ['saved', 1],
    ['saved', 1],
    ['moved', 'a'],
  ]);
});

test('nothing comes after the end of listening, nor from another bus or from before', async () => {
  const bus = createEventBus<{ approvalOperate: undefined }>();
  const calls: string[] = [];
  bus.fire('approvalOperate');
  const stop = bus.listen('approvalOperate', () => calls.push('ended'));
  bus.listen('approvalOperate', () => calls.push('listening'));
  ModuleBus.fire('approvalOperate', 'w1');
  await heard();
  expect(calls).toEqual([]);

  bus.fire('approvalOperate');
  stop();
  await heard();
  expect(calls).toEqual(['listening']);
});
