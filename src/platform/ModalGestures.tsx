/** On Android a modal is a window of its own, which the app's root for gestures doesn't reach. */
export { GestureHandlerRootView as ModalGestures } from 'react-native-gesture-handler';
