/*
 * Checks that asking for a store update answers `true` whatever happens, while the update itself
 * runs on unawaited.
 */
import { checkPlaystoreUpdate, storeUpdate } from './storeUpdate';
import { vendorCalls } from './record';

jest.mock('../device', () => ({ platform: 'android' }));

test('a newer version in the store is fetched over the app and installed; whoever asks never waits or fails', async () => {
  const told = () => vendorCalls.map(({ call }) => call);
  expect(await checkPlaystoreUpdate()).toBe(true);
  await new Promise(process.nextTick);
  expect(told()).toEqual([]);

  storeUpdate.simulateAvailable();
  await checkPlaystoreUpdate();
  // The answer comes before the update is done, so its promises get a turn first.
  await new Promise(process.nextTick);
  expect(told()).toEqual(['start', 'install']);

  jest.spyOn(storeUpdate, 'needsUpdate').mockRejectedValue(new Error('no store'));
  expect(await checkPlaystoreUpdate()).toBe(true);
});
