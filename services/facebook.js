const needed = require('./needed');

module.exports = {
  setting: 'EXPO_PUBLIC_FACEBOOK_APP_ID',
  packages: ['react-native-fbsdk-next'],
  // The plugin works without the token, but the SDK needs it. The SDK's automatic events are off until `facebookEvents.init`.
  plugins: (appID) => [['react-native-fbsdk-next', { appID, clientToken: needed('FACEBOOK_CLIENT_TOKEN'), displayName: 'RUVO' }]],
  proof: {
    settings: { EXPO_PUBLIC_FACEBOOK_APP_ID: '1234567890', FACEBOOK_CLIENT_TOKEN: 'made-up' },
    sign: 'setGraphAPIVersion expected',
    written: {
      'android/app/src/main/res/values/strings.xml': 'facebook_client_token',
      'ios/RUVO/Info.plist': 'FacebookClientToken',
    },
  },
};
