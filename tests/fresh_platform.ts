import { type Platform, startPlatform } from '~/local_platform/server';

/** One platform for a file of tests, new for each of them. None may send what it refuses. */
export let platform: Platform;
beforeAll(async () => {
  platform = await startPlatform();
});
beforeEach(() => platform.reset());
afterEach(() => expect(platform.faults).toEqual([]));
afterAll(() => platform.close());
