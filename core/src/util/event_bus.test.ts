import { EventBusUtil as ModuleBus } from '~/official_account_approval/eventbus/event_bus_util';
import { createEventBus } from './event_bus';

type Events = { saved: number; moved: string; left: undefined };
/** Resolves when all listeners have been called. */
const delivered = () => new Promise((done) => setImmediate(done));

test('listeners are called asynchronously and in order, once for each time they listed the type', async () => {
  const bus = createEventBus<Events>();
  const calls: unknown[] = [];
  bus.listen(['saved', 'saved', 'moved'], (data, type) => calls.push([type, data]));
  bus.fire('saved', 1);
  bus.fire('left');
  bus.fire('moved', 'a');
  expect(calls).toEqual([]);
  await delivered();
  expect(calls).toEqual([
    ['saved', 1],
    ['saved', 1],
    ['moved', 'a'],
  ]);
});

test('a listener gets no events from another bus, from before it was added or after it was removed', async () => {
  const bus = createEventBus<{ approvalOperate: undefined }>();
  const calls: string[] = [];
  bus.fire('approvalOperate');
  const stop = bus.listen('approvalOperate', () => calls.push('ended'));
  bus.listen('approvalOperate', () => calls.push('listening'));
  ModuleBus.fire('approvalOperate', 'w1');
  await delivered();
  expect(calls).toEqual([]);

  bus.fire('approvalOperate');
  stop();
  await delivered();
  expect(calls).toEqual(['listening']);
});
