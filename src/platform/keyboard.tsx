import type { ReactNode, Ref } from 'react';
import type { ScrollView, ScrollViewProps, ViewProps } from 'react-native';
import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardProvider,
  KeyboardStickyView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';

/** Rendered once, around the app. The rest of this file needs it. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => <KeyboardProvider preload={false}>{children}</KeyboardProvider>;

/** A view whose content stays above the keyboard. */
export const AboveKeyboard = (props: ViewProps) => <KeyboardAvoidingView behavior="padding" automaticOffset {...props} />;

type FieldScrollProps = ScrollViewProps & {
  ref?: Ref<ScrollView>;
  /** The space kept free between the focused field and the keyboard. */
  clearance: number;
};

/** A scroll view that keeps the focused field above the keyboard. */
export const FieldScroll = ({ clearance, ref, ...props }: FieldScrollProps) => (
  <KeyboardAwareScrollView ref={ref as Ref<KeyboardAwareScrollViewRef>} bottomOffset={clearance} keyboardShouldPersistTaps="handled" {...props} />
);

/** A view that moves up with the keyboard. `restsAt` is its distance from the window's bottom without the keyboard. */
export const OnKeyboard = ({ restsAt, ...props }: ViewProps & { restsAt: number }) => <KeyboardStickyView offset={{ opened: restsAt }} {...props} />;
