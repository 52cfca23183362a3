import { engagement } from './engagement';
import { vendorCalls } from './record';

afterEach(() => jest.restoreAllMocks());

test.each([
  [true, 1],
  [false, 0],
])('a phone build (for development: %s) keeps %i of a stand-in’s calls', (isDevelopment, kept) => {
  jest.replaceProperty(globalThis as unknown as { __DEV__: boolean }, '__DEV__', isDevelopment);
  vendorCalls.length = 0;
  engagement.setUserName('Asha Rao');
  expect(vendorCalls).toHaveLength(kept);
});
