const { withProjectBuildGradle } = require('expo/config-plugins');

const NEWER_SDK = `project(':react-native-customui') { library ->
  library.pluginManager.withPlugin('com.android.library') {
    library.androidComponents.finalizeDsl { android -> android.compileSdk = rootProject.ext.compileSdkVersion as Integer }
  }
}

`;

/** The package compiles against Android 12, which is older than React Native's own libraries allow. */
const withAppsSdk = (config) =>
  withProjectBuildGradle(config, (change) => {
    const { contents } = change.modResults;
    // Before the plugins, which begin to read the libraries' projects.
    if (!contents.includes(NEWER_SDK)) change.modResults.contents = contents.replace(/^(?=apply plugin)/m, NEWER_SDK);
    return change;
  });

module.exports = {
  setting: 'EXPO_PUBLIC_RAZORPAY_KEY',
  packages: ['react-native-customui'],
  plugins: () => [withAppsSdk],
  proof: {
    settings: { EXPO_PUBLIC_RAZORPAY_KEY: 'rzp_test_MadeUp00000000' },
    sign: 'Razorpay::CARD_NUMBER_VALIDITY',
    written: { 'android/build.gradle': "project(':react-native-customui')" },
  },
};
