module.exports = {
  setting: 'EXPO_PUBLIC_MOENGAGE_APP_ID',
  packages: ['react-native-moengage'],
  plugins: () => [],
};
