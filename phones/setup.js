/* global jest */
// The tests of the phone forms render React Native's own components. Only the native views are replaced, by those of `host.tsx`.
const library = (path) => `react-native/Libraries/${path}`;
const defaultOf = (make) => () => ({ __esModule: true, default: make() });

for (const name of [
  'View/View',
  'ScrollView/ScrollView',
  'TextInput/TextInput',
  'RefreshControl/RefreshControl',
  'ActivityIndicator/ActivityIndicator',
])
  jest.dontMock(library(`Components/${name}`));
for (const name of ['Text/Text', 'Modal/Modal', 'Image/Image']) jest.dontMock(library(name));

const hostComponent = (name) => require('./host').hostComponent(name);
jest.doMock(
  library('ReactNative/requireNativeComponent'),
  defaultOf(() => hostComponent),
);
jest.doMock(library('NativeComponent/NativeComponentRegistry'), () => ({
  get: hostComponent,
  getWithFallback_DEPRECATED: hostComponent,
  setRuntimeConfigProvider: () => undefined,
}));
jest.doMock(
  library('Components/View/ViewNativeComponent'),
  defaultOf(() => hostComponent('RCTView')),
);
jest.doMock(library('Text/TextNativeComponent'), () => {
  const NativeText = hostComponent('RCTText');
  return { NativeText, NativeVirtualText: NativeText, NativeSelectableText: NativeText };
});
jest.doMock(library('ReactNative/RendererProxy'), () => ({
  ...jest.requireActual(library('ReactNative/RendererImplementation')),
  dispatchCommand: (host, command, values) => host.obey(command, values),
}));

// The app's own phone forms that the other tests replace.
jest.dontMock('../src/platform/modalTraits');
jest.dontMock('../src/platform/Video');

// React Native's mocks would keep every reading of the clock, and render a thousand frames a second.
globalThis.performance = { now: () => Date.now() };
globalThis.requestAnimationFrame = (draw) => setTimeout(() => draw(performance.now()), 16);

// The package's own mock is a view without a height.
jest.doMock('react-native-keyboard-controller', () => ({
  ...require('react-native-keyboard-controller/jest'),
  KeyboardProvider: ({ children }) => children,
}));

// Native modules that some packages need when they are loaded.
const never = () => new Promise(() => undefined);
const events = { addListener: () => undefined, removeListeners: () => undefined };
const dialog = { open: never, dismiss: async () => true };
Object.assign(require(library('BatchedBridge/NativeModules')).default, {
  OtpVerify: { ...events, getOtp: async () => true, requestHint: never },
  RNCDatePicker: dialog,
  RNCMaterialDatePicker: dialog,
  RNCMaterialTimePicker: dialog,
  RNCTimePicker: dialog,
  RNCWebViewModule: { shouldStartLoadWithLockIdentifier: () => undefined },
  ToastAndroid: { getConstants: () => ({ SHORT: 0, LONG: 1 }), show: () => undefined },
});
globalThis.expo.modules.ExpoVideo = {
  VideoPlayer: class extends globalThis.expo.SharedObject {
    play() {}
    pause() {}
  },
};

// Expo's mocks find their package by the stack trace, which the tours turn off.
const core = require('expo-modules-core');
for (const name of ['requireNativeModule', 'requireOptionalNativeModule']) {
  const find = core[name];
  core[name] = (moduleName) => {
    const { stackTraceLimit } = Error;
    Error.stackTraceLimit = 50;
    try {
      return find(moduleName);
    } finally {
      Error.stackTraceLimit = stackTraceLimit;
    }
  };
}

// In React Native's mock this isn't a string. The app would take that for the background, where no film plays.
require(library('AppState/AppState')).default.currentState = 'active';

const { SIZE } = require('./size');
require(library('Utilities/Dimensions')).default.set({ window: SIZE, screen: SIZE });
