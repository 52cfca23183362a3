/*
 * Checks that the hash of the native packages changes with the version of a package that brings
 * native code, and stays the same for one of plain JavaScript. Each hash is taken of a small
 * package folder made for it, so the packages really installed don't matter.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const nativePackages = jest.requireActual<(folder: string) => string>('../services/nativePackages');

const INSTALLED = { 'react-native-screens': '4.26.2', '@react-native-community/netinfo': '12.0.1', 'expo-image': '57.0.5', redux: '5.0.1' };
/**
 * The file by which a package shows that it has native code. For redux there is none, so its
 * version must not count.
 */
const NATIVE_FILE: Record<string, string> = {
  'react-native-screens': 'RNScreens.podspec',
  '@react-native-community/netinfo': 'react-native-netinfo.podspec',
  'expo-image': 'expo-module.config.json',
};

function hashOf(versions: Record<string, string>) {
  const folder = mkdtempSync(join(tmpdir(), 'ruvo-'));
  try {
    // npm puts such a folder among the packages; it has no package.json.
    mkdirSync(join(folder, '.bin'));
    for (const [name, version] of Object.entries(versions)) {
      mkdirSync(join(folder, name), { recursive: true });
      writeFileSync(join(folder, name, 'package.json'), JSON.stringify({ name, version }));
      if (NATIVE_FILE[name]) writeFileSync(join(folder, name, NATIVE_FILE[name]), '');
    }
    return nativePackages(folder);
  } finally {
    rmSync(folder, { recursive: true });
  }
}

test.each([
  ['react-native-screens', '4.28.0', false],
  ['@react-native-community/netinfo', '12.0.2', false],
  ['expo-image', '57.0.6', false],
  ['redux', '5.0.2', true],
])('whether an update made with another version of %s reaches the older builds', (name, version, reaches) => {
  // An update reaches older builds if the hash stays the same: redux 5.0.2 does, expo-image 57.0.6
  // doesn't.
  expect(hashOf({ ...INSTALLED, [name]: version }) === hashOf(INSTALLED)).toBe(reaches);
});
