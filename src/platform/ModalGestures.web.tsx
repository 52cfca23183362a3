/*
 * Renders a plain view with the props it is given.
 */
import { View, type ViewProps } from 'react-native';

export const ModalGestures = (props: ViewProps) => <View {...props} />;
