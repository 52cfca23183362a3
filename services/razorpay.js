module.exports = {
  setting: 'EXPO_PUBLIC_RAZORPAY_KEY',
  packages: ['react-native-customui'],
  plugins: () => [],
};
