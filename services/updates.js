const needed = require('./needed');

/**
 * An update is taken only when it is signed, and only by a build with the same services: its scripts would call native
 * code that another build doesn't have.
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
