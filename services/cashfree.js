const { withInfoPlist } = require('expo/config-plugins');

/** iOS shows the checkout only those UPI apps whose links the app has named. */
const UPI_SCHEMES = ['phonepe', 'tez', 'paytm', 'paytmmp', 'bhim'];

const withUpiApps = (config) =>
  withInfoPlist(config, (change) => {
    const named = change.modResults.LSApplicationQueriesSchemes ?? [];
    change.modResults.LSApplicationQueriesSchemes = [...new Set([...named, ...UPI_SCHEMES])];
    return change;
  });

module.exports = {
  setting: 'EXPO_PUBLIC_CASHFREE_APP_ID',
  packages: ['react-native-cashfree-pg-sdk', 'cashfree-pg-api-contract'],
  plugins: () => [withUpiApps],
  proof: {
    settings: { EXPO_PUBLIC_CASHFREE_APP_ID: 'made-up' },
    sign: "cashfree-pg-api' doesn't seem to be linked",
    written: { 'ios/RUVO/Info.plist': '<string>bhim</string>' },
  },
};
