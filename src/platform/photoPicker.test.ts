/*
 * Runs the photo picker's functions against a mocked `expo-image-picker`, a file system held in a
 * map and a platform fixed to Android. The tests cover how a picker's answer becomes an item or an
 * error message, what is left of a photo's file, and what a refused permission leads to. Timers
 * are fake, as the camera waits before it opens.
 */
import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { Alert, Platform } from 'react-native';
import { getImageFromCamera, getImageFromGallery, requestLibraryPermission } from './photoPicker';

jest.mock('expo-image-picker', () => ({
  launchCameraAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(),
  requestMediaLibraryPermissionsAsync: jest.fn(),
}));
/**
 * File contents by address. Jest lifts the mock factories above this line and lets them use outer
 * variables only if the name begins with `mock`.
 */
const mockFiles = new Map<string, string>();
jest.mock('expo-file-system', () => ({
  // Not an arrow function, as those can't be called with `new`. The returned object takes the
  // place of the instance.
  File: function (uri: string) {
    return {
      uri,
      write: (text: string, { encoding }: { encoding: string }) => void mockFiles.set(uri, `${encoding} ${text}`),
      delete: () => void mockFiles.delete(uri),
    };
  },
}));
jest.mock('./device', () => ({ platform: 'android' }));

const photo = { uri: 'file:///photo.jpg', base64: 'AAAA', fileName: 'photo.jpg', mimeType: 'image/jpeg', type: 'image' };
const item = { uri: photo.uri, base64: 'AAAA', fileName: 'photo.jpg', type: 'image/jpeg' };
/**
 * Both failures in the table carry this same message, so only the code can lead to their different
 * outcomes.
 */
const coded = (code: string) => Object.assign(new Error('Disk full'), { code });

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValue({ granted: true } as never);
});
afterEach(() => jest.useRealTimers());

const cancelled = 'User cancelled camera picker';

test.each([
  ['a photo', Promise.resolve({ canceled: false, assets: [photo] }), item, item],
  ['cancelled', Promise.resolve({ canceled: true, assets: null }), cancelled, cancelled],
  ['no answer', Promise.resolve(undefined), cancelled, cancelled],
  ['no photo in the answer', Promise.resolve({ canceled: false, assets: [] }), cancelled, undefined],
  ['no permission', () => Promise.reject(coded('ERR_MISSING_CAMERA_PERMISSION')), 'Permission not satisfied', 'Permission not satisfied'],
  ['any other failure', () => Promise.reject(coded('ERR_FAILED_TO_WRITE_FILE')), 'Disk full', 'Disk full'],
])('the picker says: %s', async (_, answer, fromCamera, fromGallery) => {
  // Failing answers are functions, as a promise rejected while the table is built would count as
  // unhandled.
  const open = typeof answer === 'function' ? answer : () => answer;
  jest.mocked(launchCameraAsync).mockImplementation(open as never);
  jest.mocked(launchImageLibraryAsync).mockImplementation(open as never);
  const outcome = (picked: Promise<unknown>) => picked.catch((error: Error) => error.message);

  const taken = outcome(getImageFromCamera());
  // Passes the pause of 1000 ms between permission and camera; on the fake clock, `taken` would
  // otherwise never settle.
  await jest.advanceTimersByTimeAsync(1000);
  expect(await taken).toEqual(fromCamera);
  expect(await outcome(getImageFromGallery())).toEqual(fromGallery);
});

test.each([
  ['file:///a.b/photo.jpg', 'photo.jpg', 'file:///a.b/photo.jpg', 'photo.jpg'],
  ['file:///a.b/photo.heic', 'IMG.1.HEIC', 'file:///a.b/photo.jpg', 'IMG.1.jpg'],
])('of the file %s only the picture is kept, not what the camera added', async (uri, fileName, keptUri, keptName) => {
  mockFiles.clear();
  mockFiles.set(uri, 'a photo that tells where she lives');
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [{ ...photo, uri, fileName }] } as never);
  expect(await getImageFromGallery()).toEqual({ uri: keptUri, base64: 'AAAA', fileName: keptName, type: 'image/jpeg' });
  // The HEIC photo is written to `photo.jpg` and its own file deleted. The JPEG keeps its address,
  // so it is overwritten and must not be deleted afterwards.
  expect([...mockFiles]).toEqual([[keptUri, 'base64 AAAA']]);
});

// At 33 the function returns before it asks, so the refusal doesn't count; at 32 the answer
// decides.
test.each([
  [32, false, 'Permission Denied'],
  [32, true, 'opens'],
  [33, false, 'opens'],
])('the library on Android API %i, with the storage allowed: %s', async (version, granted, outcome) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => buttons?.[0].onPress?.());
  jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue({ granted } as never);
  expect(
    await requestLibraryPermission().then(
      () => 'opens',
      (error: Error) => error.message,
    ),
  ).toBe(outcome);
});

test('a refused camera stays closed, and the shopper is shown the way to the settings', async () => {
  // Forgets the calls of earlier tests, which would fail the check below.
  jest.mocked(launchCameraAsync).mockClear();
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValue({ granted: false } as never);
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  await expect(getImageFromCamera()).rejects.toThrow('Permission Denied');
  // Goes well past the pause, so a camera that opened late would be noticed.
  await jest.advanceTimersByTimeAsync(5000);
  expect(launchCameraAsync).not.toHaveBeenCalled();
  expect(alert.mock.lastCall?.[2]).toMatchObject([{ text: 'Cancel' }, { text: 'Open Settings' }]);
});
