/** Browsers need no root for gestures; the gesture library comes with the screens that use it. */
export { View as GestureRoot } from 'react-native';
