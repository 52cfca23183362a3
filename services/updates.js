const needed = require('./needed');

/**
 * A build accepts an update only if it is signed and made for the same services. Otherwise the update could call native code
 * that the build doesn't have.
 */
const withUpdates = (url, services) => (config) => ({
  ...config,
  runtimeVersion: [config.version, ...services].join('-'),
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
      'ios/RUVO/Supporting/Expo.plist': 'EXUpdatesCodeSigningCertificate',
    },
  },
};
