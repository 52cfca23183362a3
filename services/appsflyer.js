const { mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod, withMainActivity } = require('expo/config-plugins');
const inserting = require('./inserting');
const needed = require('./needed');

const BACKUP_ATTRIBUTES = ['android:fullBackupContent', 'android:dataExtractionRules'];
const BACKUP_RULES = ['secure_store_backup_rules.xml', 'secure_store_data_extraction_rules.xml'];

/** The SDK has its own backup rules, and the build fails with two sets. The app's replace them, as they keep the login out of backups. */
const withOurBackupRules = (config) =>
  withAndroidManifest(config, (change) => {
    const { $ } = AndroidConfig.Manifest.getMainApplicationOrThrow(AndroidConfig.Manifest.ensureToolsAvailable(change.modResults));
    $['tools:replace'] = [...new Set([...($['tools:replace']?.split(',') ?? []), ...BACKUP_ATTRIBUTES])].join(',');
    return change;
  });

/** Adds the purpose of the SDK's rules to the app's: if the SDK's data were restored, a new install would count as the old one. */
const withoutItsDataInBackups = (config) =>
  withDangerousMod(config, [
    'android',
    (change) => {
      const from = join(dirname(require.resolve('expo-secure-store/package.json')), 'android/src/main/res/xml');
      const to = join(change.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(to, { recursive: true });
      for (const file of BACKUP_RULES) {
        const rules = readFileSync(join(from, file), 'utf8');
        writeFileSync(join(to, file), rules.replace(/^( *)<exclude .*$/gm, '$&\n$1<exclude domain="sharedpref" path="appsflyer-data"/>'));
      }
      return change;
    },
  ]);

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
    return ['react-native-appsflyer', withOurBackupRules, withoutItsDataInBackups, withLaterLinks];
  },
  proof: {
    settings: { EXPO_PUBLIC_ATTRIBUTION_KEY: 'made-up', EXPO_PUBLIC_APP_STORE_ID: '1234567890' },
    sign: 'appId should be a string!',
    written: {
      'android/app/src/main/AndroidManifest.xml': BACKUP_ATTRIBUTES.join(','),
      ...Object.fromEntries(BACKUP_RULES.map((file) => [`android/app/src/main/res/xml/${file}`, 'appsflyer-data'])),
      'android/app/src/main/java/in/ruvo/app/MainActivity.kt': 'setIntent(intent)',
      'ios/RUVO/AppDelegate.swift': 'AppsFlyerAttribution.shared().continue(',
    },
  },
};
