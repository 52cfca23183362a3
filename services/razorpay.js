const { cpSync, readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { withDangerousMod, withPodfile, withSettingsGradle } = require('expo/config-plugins');
const inserting = require('./inserting');

const PACKAGE = 'react-native-customui';

/** The native projects build a copy of the package's code, in which these lines are replaced. */
const PATCHES = {
  android: [
    // React Native's libraries need a newer version than the package's.
    ['build.gradle', 'compileSdkVersion 31', ['compileSdkVersion rootProject.ext.compileSdkVersion']],
    // Since Android 15 the system's bars and the keyboard cover a page, unless a view leaves space for them. A web view doesn't,
    // so it is put into a layout that does. The window is black, as the app's bars are transparent and have white icons.
    [
      'src/main/AndroidManifest.xml',
      'android:screenOrientation="portrait"',
      ['android:screenOrientation="portrait"', 'android:windowSoftInputMode="adjustResize"'],
    ],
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
    // In an app with scenes a window without a scene never appears, and the payment would never end.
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

const withPatchedCopy = (phone) => (config) =>
  withDangerousMod(config, [
    phone,
    (change) => {
      const from = dirname(require.resolve(`${PACKAGE}/package.json`));
      const to = join(change.modRequest.platformProjectRoot, 'razorpay');
      // Expo could mistake the package's Xcode project for the app's.
      const filter = (path) => !path.endsWith('.xcodeproj');
      for (const part of ['package.json', `${PACKAGE}.podspec`, phone]) cpSync(join(from, part), join(to, part), { recursive: true, filter });
      for (const [file, line, lines] of PATCHES[phone]) {
        const path = join(to, phone, file);
        const code = readFileSync(path, 'utf8');
        if (code.split(line).length !== 2)
          throw new Error(`${PACKAGE} has changed: "${line}" isn't in ${file} once. See PATCHES in services/razorpay.js.`);
        const [, indent] = code.slice(0, code.indexOf(line)).match(/( *)$/);
        writeFileSync(
          path,
          code.replace(line, () => lines.join(`\n${indent}`)),
        );
      }
      return change;
    },
  ]);

// As the Podfile names this pod, it isn't linked from `node_modules` too.
const withPod = (config) => withPodfile(config, inserting('razorpay', /use_expo_modules!/, [`  pod '${PACKAGE}', :path => 'razorpay'`], '#'));
const withLibrary = (config) =>
  withSettingsGradle(
    config,
    inserting('razorpay', /^rootProject\.name/, [`project(':${PACKAGE}').projectDir = new File(rootDir, 'razorpay/android')`]),
  );

module.exports = {
  setting: 'EXPO_PUBLIC_RAZORPAY_KEY',
  packages: [PACKAGE],
  plugins: () => [withPatchedCopy('android'), withLibrary, withPatchedCopy('ios'), withPod],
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
