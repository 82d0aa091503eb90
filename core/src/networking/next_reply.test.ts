import { wait } from '~/core/src/util/wait';
import { noteReply, onNextReply } from './next_reply';

test("lists of which only a part can be loaded don't repeat each other's requests forever", async () => {
  jest.useFakeTimers();
  const load = jest.fn(async () => {
    await wait(100);
    noteReply();
    await wait(100); // the second part fails
    onNextReply(() => load());
  });
  for (const start of [0, 60, 160]) setTimeout(load, start);
  await jest.advanceTimersByTimeAsync(1000);
  load.mockClear();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(load).not.toHaveBeenCalled();
  noteReply();
  expect(load).toHaveBeenCalledTimes(3);
});
