module.exports = {
  setting: 'EXPO_PUBLIC_CASHFREE_APP_ID',
  packages: ['react-native-cashfree-pg-sdk', 'cashfree-pg-api-contract'],
  plugins: () => [],
};
