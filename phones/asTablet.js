/* global jest */
// A test that imports this file first runs the app on a tablet.
const { DeviceType } = require('expo-device');
const { Dimensions } = require('react-native');
const { SIZE } = require('./size');

Object.assign(SIZE, { width: 800, height: 1280, scale: 2 });
Dimensions.set({ window: SIZE, screen: SIZE });
jest.doMock('expo-device', () => ({ ...jest.requireActual('expo-device'), deviceType: DeviceType.TABLET }));
