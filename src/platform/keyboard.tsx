import type { ReactNode, Ref } from 'react';
import type { ScrollView, ScrollViewProps, ViewProps } from 'react-native';
import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardProvider,
  KeyboardStickyView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';

/** Stands once around the app; the rest of this file needs it. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => <KeyboardProvider preload={false}>{children}</KeyboardProvider>;

/** Its content ends where the keyboard begins. */
export const AboveKeyboard = (props: ViewProps) => <KeyboardAvoidingView behavior="padding" automaticOffset {...props} />;

type FieldScrollProps = ScrollViewProps & {
  ref?: Ref<ScrollView>;
  /** Kept free between the keyboard and the field that is typed in. */
  clearance: number;
};

/** Scrolls the field that is typed in clear of the keyboard. */
export const FieldScroll = ({ clearance, ref, ...props }: FieldScrollProps) => (
  <KeyboardAwareScrollView ref={ref as Ref<KeyboardAwareScrollViewRef>} bottomOffset={clearance} keyboardShouldPersistTaps="handled" {...props} />
);

/** Rides up on the keyboard from where it rests, `restsAt` above the window's lower edge. */
export const OnKeyboard = ({ restsAt, ...props }: ViewProps & { restsAt: number }) => <KeyboardStickyView offset={{ opened: restsAt }} {...props} />;
