import { useContext, useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/platform/keyboard';
import { nativeMotion } from '@/platform/motion';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { ModalWindow, type ModalWindowProps } from './ModalWindow';

type BottomSheetProps = Pick<ModalWindowProps, 'visible' | 'label' | 'isUrgent'> & {
  /** Called after a tap on the dimmed area above the sheet, and when the shopper goes back. */
  onClose: () => void;
  /** A tap above the sheet doesn't close it: it has a close button of its own. */
  staysOnTap?: boolean;
  backdropColor?: string;
  /** The sheet's style. Without a height, the sheet is as high as its content, up to nine tenths of the window. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

function Sheet({ style, children }: Pick<BottomSheetProps, 'style' | 'children'>) {
  const insets = useContext(SafeAreaInsetsContext);
  const [rise] = useState(() => new Animated.Value(0));
  // Browsers lose a press if the button moves away before the finger is lifted. There the sheet ignores presses until it has stopped moving.
  const [takesTaps, setTakesTaps] = useState(nativeMotion);
  useEffect(
    () =>
      Animated.timing(rise, { toValue: 1, duration: 280, easing: Easing.out(Easing.cubic), useNativeDriver: nativeMotion }).start(() =>
        setTakesTaps(true),
      ),
    [rise],
  );
  const translateY = rise.interpolate({ inputRange: [0, 1], outputRange: [responsiveHeight(90), 0] });
  return (
    <Animated.View style={[styles.sheet, { paddingBottom: insets?.bottom ?? 0, transform: [{ translateY }] }, style]}>
      {children}
      {!takesTaps && <View style={styles.shield} />}
    </Animated.View>
  );
}

/** A sheet that slides up over the dimmed screen, and stays above the keyboard. */
export function BottomSheet({ onClose, staysOnTap = false, backdropColor = '#00000080', style, children, ...modal }: BottomSheetProps) {
  return (
    <ModalWindow {...modal} onClose={onClose} backdropColor={backdropColor}>
      <AboveKeyboard style={styles.space}>
        {staysOnTap ? <View style={styles.above} /> : <Pressable style={styles.above} onPress={onClose} accessibilityLabel="Close" role="button" />}
        <Sheet style={style}>{children}</Sheet>
      </AboveKeyboard>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  space: { flex: 1, justifyContent: 'flex-end' },
  above: { flex: 1, minHeight: '10%' },
  shield: { ...StyleSheet.absoluteFill, zIndex: 1000 },
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    backgroundColor: 'white',
    borderTopLeftRadius: responsiveWidth(5),
    borderTopRightRadius: responsiveWidth(5),
  },
});
