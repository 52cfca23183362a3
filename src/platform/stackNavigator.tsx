/** Makes the navigator that lays screens over each other. */
export { createNativeStackNavigator as createStackNavigator } from '@react-navigation/native-stack';
