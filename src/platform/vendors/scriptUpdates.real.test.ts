/*
 * Checks that code built into the app has no label, and that an update is labelled by its id.
 */
import { overNative } from './fakeNative';

test.each([
  [true, null],
  [false, { label: 'v0a1b2c3d' }],
])('if the app runs the code that it was built with: %s, the running update is %j', (isEmbeddedLaunch, update) => {
  const { form } = overNative('ios', {}, () => {
    // The id is in capitals but the label isn't: `expo-updates` lowers it, while `runningUpdate`
    // only cuts.
    const native = { isEmbeddedLaunch, updateId: '0A1B2C3D-0000-4000-8000-000000000000', addListener: jest.fn(), initialContext: {} };
    jest.doMock('expo-updates/build/ExpoUpdates', () => ({ __esModule: true, default: native }));
    return require('./scriptUpdates.real') as typeof import('./scriptUpdates.real');
  });
  expect(form.runningUpdate()).toEqual(update);
});
