const { join } = require('node:path');

/** Firebase's own plugins read the project's files, and leave out what a push message needs. */
const withProject = (folder) => (config) => ({
  ...config,
  android: {
    ...config.android,
    googleServicesFile: join(folder, 'google-services.json'),
    permissions: [...(config.android.permissions ?? []), 'android.permission.POST_NOTIFICATIONS'],
  },
  ios: {
    ...config.ios,
    googleServicesFile: join(folder, 'GoogleService-Info.plist'),
    // Xcode makes it "production" when it signs for the store.
    entitlements: { ...config.ios.entitlements, 'aps-environment': 'development' },
    infoPlist: { ...config.ios.infoPlist, UIBackgroundModes: [...(config.ios.infoPlist.UIBackgroundModes ?? []), 'remote-notification'] },
  },
});

/** Android draws only the outline of it. */
const notificationLook = { notificationIcon: '@mipmap/ic_launcher_foreground', notificationColor: '@color/colorPrimary' };

module.exports = {
  setting: 'EXPO_PUBLIC_FIREBASE_FILES',
  packages: ['app', 'messaging', 'analytics', 'remote-config', 'crashlytics'].map((name) => `@react-native-firebase/${name}`),
  plugins: (folder) => [
    withProject(folder),
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    ['@react-native-firebase/messaging', { android: notificationLook }],
    '@react-native-firebase/analytics',
    '@react-native-firebase/crashlytics',
    ['expo-build-properties', { ios: { useFrameworks: 'static' } }],
  ],
  proof: {
    settings: { EXPO_PUBLIC_FIREBASE_FILES: 'services/madeUp' },
    sign: 'NativeRNFBTurboMessaging',
    written: {
      'android/app/google-services.json': 'made-up',
      'android/app/src/main/AndroidManifest.xml': 'POST_NOTIFICATIONS',
      'ios/RUVO/RUVO.entitlements': 'aps-environment',
      'ios/RUVO/AppDelegate.swift': 'FirebaseApp.configure()',
    },
  },
};
