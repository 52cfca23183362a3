/** Creates a navigator that stacks screens on top of each other. */
export { createNativeStackNavigator as createStackNavigator } from '@react-navigation/native-stack';
