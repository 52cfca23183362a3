/**
 * Describes the Firebase service to `services/index.js`: the setting that switches it on, its
 * packages, the plugins for the native projects and the proof that they worked. The setting's
 * value is a folder, which `plugins` passes to `withProject`. The colour and icon in
 * `notificationLook` are used twice, by the messaging plugin's options and by the resource file
 * written here, so both stay the same.
 */
const { writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');
const withPush = require('./withPush');

/** Sets the paths of the Firebase project's files, which Firebase's own plugins read. */
const withProject = (folder) => (config) => ({
  ...config,
  android: { ...config.android, googleServicesFile: join(folder, 'google-services.json') },
  ios: { ...config.ios, googleServicesFile: join(folder, 'GoogleService-Info.plist') },
});

/** Android shows only the outline of the icon. */
const notificationLook = { notificationIcon: '@mipmap/ic_launcher_foreground', notificationColor: '@color/colorPrimary' };

/** The messaging plugin always refers to two resources in the manifest, but doesn't create them. */
const withNotificationLook = (config) =>
  withDangerousMod(config, [
    'android',
    (change) => {
      const icon = `<drawable name="notification_icon">${notificationLook.notificationIcon}</drawable>`;
      const color = `<color name="notification_icon_color">${notificationLook.notificationColor}</color>`;
      // The file is written whole, so a repeated run leaves no duplicate entries. The `values`
      // folder must exist by then, as `writeFileSync` doesn't create it.
      writeFileSync(
        join(change.modRequest.platformProjectRoot, 'app/src/main/res/values/notification.xml'),
        `<resources>${icon}${color}</resources>\n`,
      );
      return change;
    },
  ]);

module.exports = {
  setting: 'EXPO_PUBLIC_FIREBASE_FILES',
  packages: ['app', 'messaging', 'analytics', 'remote-config', 'crashlytics'].map((name) => `@react-native-firebase/${name}`),
  // `withProject` comes first, so the paths are set when Firebase's plugins read them. With the
  // folder `services/madeUp`, Android's path becomes `services/madeUp/google-services.json`.
  plugins: (folder) => [
    withProject(folder),
    withPush,
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    ['@react-native-firebase/messaging', { android: notificationLook }],
    withNotificationLook,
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
      'android/app/src/main/res/values/notification.xml': 'notification_icon_color',
      'ios/Podfile.properties.json': '"ios.useFrameworks": "static"',
      'ios/RUVO/RUVO.entitlements': 'aps-environment',
      'ios/RUVO/AppDelegate.swift': 'FirebaseApp.configure()',
    },
  },
};
