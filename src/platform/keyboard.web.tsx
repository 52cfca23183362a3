/*
 * Renders the keyboard components as plain views and a fragment, typed after the phone's so both
 * take the same props. `clearance` and `restsAt` are dropped before the rest reaches a view.
 */
import { ScrollView, View } from 'react-native';
import type * as Phone from './keyboard';

// A browser scrolls the focused field into view by itself.

export const KeyboardRoot: typeof Phone.KeyboardRoot = ({ children }) => <>{children}</>;

export const AboveKeyboard: typeof Phone.AboveKeyboard = (props) => <View {...props} />;

export const FieldScroll: typeof Phone.FieldScroll = ({ clearance: _clearance, ...props }) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} />
);

export const OnKeyboard: typeof Phone.OnKeyboard = ({ restsAt: _restsAt, ...props }) => <View {...props} />;
