const { withMainActivity } = require('expo/config-plugins');
const inserting = require('./inserting');
const needed = require('./needed');

/** The SDK reads links from the activity's intent. Without this, that stays the intent with which the app was started. */
const withLaterLinks = (config) =>
  withMainActivity(
    config,
    inserting('appsflyer', /override fun onCreate\(/, [
      '  override fun onNewIntent(intent: android.content.Intent) {',
      '    super.onNewIntent(intent)',
      '    setIntent(intent)',
      '  }',
    ]),
  );

module.exports = {
  setting: 'EXPO_PUBLIC_ATTRIBUTION_KEY',
  packages: ['react-native-appsflyer'],
  plugins() {
    // On iOS the service identifies the app by it.
    needed('EXPO_PUBLIC_APP_STORE_ID');
    return ['react-native-appsflyer', withLaterLinks];
  },
  proof: {
    settings: { EXPO_PUBLIC_ATTRIBUTION_KEY: 'made-up', EXPO_PUBLIC_APP_STORE_ID: '1234567890' },
    sign: 'appId should be a string!',
    written: {
      'android/app/src/main/java/in/ruvo/app/MainActivity.kt': 'setIntent(intent)',
      'ios/RUVO/AppDelegate.swift': 'AppsFlyerAttribution.shared().continue(',
    },
  },
};
