const { readFileSync } = require('node:fs');
const { AndroidConfig, withAndroidManifest, withAppBuildGradle, withAppDelegate, withMainApplication } = require('expo/config-plugins');
const inserting = require('./inserting');
const needed = require('./needed');
const withPush = require('./withPush');

// The package has no Expo plugin, and it only works if native code starts the SDK together with the app.
// Its optional Android modules are selected under "moengage" in `package.json`.

const withAndroidStart = (appId, centre) => (config) =>
  withMainApplication(
    config,
    inserting('moengage', /loadReactNative\(this\)/, [
      `    val moEngage = com.moengage.core.MoEngage.Builder(this, "${appId}", com.moengage.core.DataCenter.DATA_CENTER_${centre})`,
      '      .configureNotificationMetaData(com.moengage.core.config.NotificationConfig(R.mipmap.ic_launcher_foreground, R.mipmap.ic_launcher))',
      '    com.moengage.react.MoEInitializer.initializeDefaultInstance(applicationContext, moEngage)',
    ]),
  );

/** The app's own native code uses a MoEngage library whose version is given only in the package's build file. */
const withVersions = (config) => {
  const versions = readFileSync(require.resolve('react-native-moengage/android/moengage-dependency-helper.gradle'), 'utf8');
  const [, version] = /moengagePluginBaseBOMVersion = "(.+)"/.exec(versions);
  return withAppBuildGradle(
    config,
    inserting('moengage', /implementation\("com\.facebook\.react:react-android"\)/, [
      `    implementation platform("com.moengage:plugin-base-bom:${version}")`,
    ]),
  );
};

/** Firebase's plugin changes the file first. Its line must stand before these, as MoEngage expects Firebase to run already. */
const withIosStart = (appId, centre) => (config) =>
  withAppDelegate(
    withAppDelegate(config, inserting('moengage-imports', /^import React$/, ['import MoEngageSDK', 'import ReactNativeMoEngage'])),
    inserting('moengage-start', /return super\.application\(application, didFinishLaunchingWithOptions/, [
      `    let moEngage = MoEngageSDKConfig(appId: "${appId}", dataCenter: .data_center_0${centre})`,
      '    MoEngageInitializer.sharedInstance().initializeDefaultSDKConfig(moEngage, andLaunchOptions: launchOptions ?? [:])',
    ]),
  );

const PUSH_SERVICE = 'com.moengage.firebase.MoEFireBaseMessagingService';

/**
 * Android calls only one messaging service of an app. Firebase's is kept, and `push.real.ts` passes MoEngage's messages on.
 * Without Firebase, MoEngage's service can't run anyway, as the class that it extends is missing.
 */
const withoutOwnPushService = (config) =>
  withAndroidManifest(config, (change) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(AndroidConfig.Manifest.ensureToolsAvailable(change.modResults));
    const others = (application.service ?? []).filter(({ $ }) => $['android:name'] !== PUSH_SERVICE);
    application.service = [...others, { $: { 'android:name': PUSH_SERVICE, 'tools:node': 'remove' } }];
    return change;
  });

function plugins(appId) {
  const centre = needed('MOENGAGE_DATA_CENTER');
  // Both are inserted into native code, so they are checked.
  if (!/^\w+$/.test(appId)) throw new Error('EXPO_PUBLIC_MOENGAGE_APP_ID is a workspace id: letters and digits.');
  if (!/^[1-9]$/.test(centre)) throw new Error('MOENGAGE_DATA_CENTER is one digit: 3 for "dashboard-03".');
  return [withPush, withAndroidStart(appId, centre), withVersions, withIosStart(appId, centre), withoutOwnPushService];
}

module.exports = {
  setting: 'EXPO_PUBLIC_MOENGAGE_APP_ID',
  packages: ['react-native-moengage'],
  plugins,
  proof: {
    settings: { EXPO_PUBLIC_MOENGAGE_APP_ID: 'MADEUP', MOENGAGE_DATA_CENTER: '3' },
    sign: 'MoEInAppCampaignDismissed',
    written: {
      'android/app/src/main/java/in/ruvo/app/MainApplication.kt': '"MADEUP", com.moengage.core.DataCenter.DATA_CENTER_3',
      'android/app/build.gradle': 'com.moengage:plugin-base-bom:3.',
      'android/app/src/main/AndroidManifest.xml': `${PUSH_SERVICE}" tools:node="remove"`,
      'ios/RUVO/AppDelegate.swift': /FirebaseApp\.configure\(\)[^]*appId: "MADEUP", dataCenter: \.data_center_03/,
    },
  },
};
