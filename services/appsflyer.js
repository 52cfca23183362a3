module.exports = {
  setting: 'EXPO_PUBLIC_ATTRIBUTION_KEY',
  packages: ['react-native-appsflyer'],
  plugins: () => [],
};
