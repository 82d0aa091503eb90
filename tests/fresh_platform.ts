import { type Platform, startPlatform } from '~/local_platform/server';

/** A platform for all tests of a file, reset before each one. A test fails if the platform has refused a request. */
export let platform: Platform;
beforeAll(async () => {
  platform = await startPlatform();
});
beforeEach(() => platform.reset());
afterEach(() => expect(platform.faults).toEqual([]));
afterAll(() => platform.close());
