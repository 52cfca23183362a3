const { cpSync, readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { withDangerousMod, withPodfile, withSettingsGradle } = require('expo/config-plugins');
const inserting = require('./inserting');

const PACKAGE = 'react-native-customui';

/** Each project builds a copy of the package's native code, in which these lines stand in the place of the package's. */
const MENDS = {
  android: [
    // React Native's own libraries don't allow one as old as the package's.
    ['build.gradle', 'compileSdkVersion 31', ['compileSdkVersion rootProject.ext.compileSdkVersion']],
    // Since Android 15 a page lies under the system's bars and the keyboard unless a view makes room for them. A web view
    // doesn't, so it gets a frame that does. The app's bars are clear and their icons white: the window behind them is black.
    ['src/main/AndroidManifest.xml', 'android:screenOrientation="portrait"', ['android:screenOrientation="portrait"', 'android:windowSoftInputMode="adjustResize"']],
    [
      'src/main/java/com/razorpay/rn/custom/RazorpayPaymentActivity.java',
      'ViewGroup rootview = (ViewGroup) this.findViewById(android.R.id.content);',
      [
        'ViewGroup rootview = new android.widget.FrameLayout(this);',
        'rootview.setFitsSystemWindows(true);',
        'getWindow().setBackgroundDrawableResource(android.R.color.black);',
        'setContentView(rootview);',
      ],
    ],
  ],
  ios: [
    // In an app with scenes a window without one never shows, and the payment would never end.
    [
      'RazorpayCustomui.m',
      'window = [[UIWindow alloc] initWithFrame:[[UIScreen mainScreen] bounds]];',
      [
        'window = [[UIWindow alloc] initWithFrame:[[UIScreen mainScreen] bounds]];',
        'window.windowScene = UIApplication.sharedApplication.delegate.window.windowScene;',
        'if (window.windowScene == nil) {',
        '    [RazorpayEventEmitterCustom onPaymentError:0 description:@"The app has no window" andData:@{}];',
        '    return;',
        '}',
      ],
    ],
  ],
};

const withMendedCopy = (phone) => (config) =>
  withDangerousMod(config, [
    phone,
    (change) => {
      const from = dirname(require.resolve(`${PACKAGE}/package.json`));
      const to = join(change.modRequest.platformProjectRoot, 'razorpay');
      // Expo could take the package's Xcode project for the app's.
      const filter = (path) => !path.endsWith('.xcodeproj');
      for (const part of ['package.json', `${PACKAGE}.podspec`, phone]) cpSync(join(from, part), join(to, part), { recursive: true, filter });
      for (const [file, line, lines] of MENDS[phone]) {
        const path = join(to, phone, file);
        const code = readFileSync(path, 'utf8');
        if (code.split(line).length !== 2) throw new Error(`${PACKAGE} has changed: "${line}" isn't in ${file} once. See MENDS in services/razorpay.js.`);
        const [, indent] = code.slice(0, code.indexOf(line)).match(/( *)$/);
        writeFileSync(path, code.replace(line, () => lines.join(`\n${indent}`)));
      }
      return change;
    },
  ]);

// A pod that the Podfile names itself isn't linked from `node_modules` as well.
const withPod = (config) => withPodfile(config, inserting('razorpay', /use_expo_modules!/, [`  pod '${PACKAGE}', :path => 'razorpay'`], '#'));
const withLibrary = (config) =>
  withSettingsGradle(config, inserting('razorpay', /^rootProject\.name/, [`project(':${PACKAGE}').projectDir = new File(rootDir, 'razorpay/android')`]));

module.exports = {
  setting: 'EXPO_PUBLIC_RAZORPAY_KEY',
  packages: [PACKAGE],
  plugins: () => [withMendedCopy('android'), withLibrary, withMendedCopy('ios'), withPod],
  proof: {
    settings: { EXPO_PUBLIC_RAZORPAY_KEY: 'rzp_test_MadeUp00000000' },
    sign: 'Razorpay::CARD_NUMBER_VALIDITY',
    written: {
      'android/settings.gradle': "new File(rootDir, 'razorpay/android')",
      'android/razorpay/android/src/main/java/com/razorpay/rn/custom/RazorpayPaymentActivity.java': 'setContentView(rootview)',
      'ios/Podfile': "pod 'react-native-customui', :path => 'razorpay'",
      'ios/razorpay/ios/RazorpayCustomui.m': 'delegate.window.windowScene',
    },
  },
};
