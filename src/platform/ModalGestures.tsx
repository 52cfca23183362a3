/** Needed around gestures in a modal: on Android that is a separate window, outside the app's `GestureRoot`. */
export { GestureHandlerRootView as ModalGestures } from 'react-native-gesture-handler';
