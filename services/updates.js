/* global __dirname */
const { join } = require('node:path');
const nativePackages = require('./nativePackages');
const needed = require('./needed');

/**
 * A build accepts an update only if it is signed and made for the same services and the same native packages. Otherwise the
 * update could call native code that the build doesn't have.
 */
const withUpdates = (url, services) => (config) => ({
  ...config,
  runtimeVersion: [config.version, ...services, nativePackages(join(__dirname, '../node_modules'))].join('-'),
  updates: { url, codeSigningCertificate: needed('UPDATES_CERTIFICATE'), codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' } },
});

module.exports = {
  setting: 'EXPO_PUBLIC_UPDATES_URL',
  packages: ['expo-updates'],
  plugins: (url, services) => [withUpdates(url, services)],
  proof: {
    settings: { EXPO_PUBLIC_UPDATES_URL: 'https://updates.ruvo.example/manifest', UPDATES_CERTIFICATE: 'services/madeUp/certificate.txt' },
    sign: 'Expo.nativeUpdatesStateChangeEvent',
    written: {
      'android/app/src/main/AndroidManifest.xml': 'CODE_SIGNING_CERTIFICATE',
      'android/app/src/main/res/values/strings.xml': /"expo_runtime_version"[^>]*>[\d.]+-firebase-[a-z-]+-[\da-f]{8}</,
      'ios/RUVO/Supporting/Expo.plist': 'EXUpdatesCodeSigningCertificate',
    },
  },
};
