/* global jest */
require('react-native-gesture-handler/jestSetup');

jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-reanimated', () => require('react-native-reanimated/mock'));
jest.mock('@react-native-async-storage/async-storage', () => require('@react-native-async-storage/async-storage/jest/async-storage-mock'));
jest.mock('expo-secure-store', () => require('./jest.secureStore'));
jest.mock('@react-native-community/netinfo', () => require('@react-native-community/netinfo/jest/netinfo-mock'));
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));
// A closed modal disappears at once, so that it doesn't delay a modal of the next test.
jest.mock('./src/platform/modalTraits', () => ({ LEAVING_MS: 0, PAUSE_MS: 0 }));
// The video player consists of native code only.
jest.mock('./src/platform/Video', () => ({ Video: 'Video' }));
// Without a phone these throw an error when they are imported.
jest.mock('expo-alternate-app-icons', () => {
  let icon = null;
  return { getAppIconName: () => icon, setAlternateAppIcon: async (name) => (icon = name) };
});
jest.mock('expo-in-app-updates', () => ({ checkForUpdate: async () => ({ updateAvailable: false }) }));
