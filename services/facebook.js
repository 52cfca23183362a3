module.exports = {
  setting: 'EXPO_PUBLIC_FACEBOOK_APP_ID',
  packages: ['react-native-fbsdk-next'],
  plugins: () => [],
};
