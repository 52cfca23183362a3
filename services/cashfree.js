const { withInfoPlist } = require('expo/config-plugins');

/** On iOS the checkout can find only those UPI apps whose link schemes are declared here. */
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
