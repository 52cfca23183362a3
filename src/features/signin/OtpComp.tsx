import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';
import { constants } from '@/config/constants';
import { putCaretLast } from '@/platform/caret';
import { nativeMotion } from '@/platform/motion';
import { INK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { TEST_IDS, testProps } from '@/utils/testProps';
import { boxAt, erased, OTP_LENGTH, tapped, typed } from './otpBoxes';

const { otp_box_1, otp_box_2, otp_box_3, otp_box_4, otp_box_5, otp_box_6 } = TEST_IDS.LOGIN_PAGE;
const BOXES = [otp_box_1, otp_box_2, otp_box_3, otp_box_4, otp_box_5, otp_box_6];

type OtpCompProps = {
  otp?: string;
  onChange: (otp: string) => void;
  /** Makes the boxes red. A text is also shown below them. */
  error?: string | boolean;
  /** Focuses the first empty box when mounted. */
  autoFocus?: boolean;
  /** Called by the keyboard's enter key. */
  onSubmit?: () => void;
  styles?: StyleProp<ViewStyle>;
};

function useShake(error: OtpCompProps['error']) {
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!error) return;
    const steps = [-10, 10, -10, 10, 0].map((toValue) =>
      Animated.timing(offset, { toValue, duration: 100, easing: Easing.linear, useNativeDriver: nativeMotion }),
    );
    const shake = Animated.sequence(steps);
    shake.start();
    return () => shake.stop();
  }, [error, offset]);
  return offset;
}

/** Six boxes for a one-time password. The parent keeps the value. */
export function OtpComp({ otp = '', onChange, error = '', autoFocus = false, onSubmit, styles: rowStyle }: OtpCompProps) {
  const boxes = useRef<(TextInput | null)[]>([]);
  const [focused, setFocused] = useState<number>();
  const [start] = useState(() => boxAt(otp.length));
  const translateX = useShake(error);

  // The shopper may type faster than React renders. These refs hold what is true after the last change.
  const code = useRef(otp);
  const typing = useRef(tapped(otp, otp.length));
  /** Boxes that were given the focus and haven't reported it yet. Any other box that reports it was tapped. */
  const awaited = useRef<number[]>([]);
  useEffect(() => {
    if (code.current === otp) return;
    code.current = otp;
    typing.current = tapped(otp, otp.length);
  }, [otp]);

  function moveTo(box: number) {
    const field = boxes.current[box];
    if (!field || field.isFocused()) return;
    awaited.current.push(box);
    field.focus();
  }
  function apply(change: ReturnType<typeof typed>) {
    if (!change) return;
    code.current = change.otp;
    typing.current = change;
    onChange(change.otp);
    moveTo(boxAt(change.next));
  }
  function handleFocus(box: number) {
    setFocused(box);
    keepCaretLast(box);
    const at = awaited.current.indexOf(box);
    awaited.current.splice(0, at < 0 ? awaited.current.length : at + 1);
    if (at >= 0) return;
    typing.current = tapped(code.current, box);
    moveTo(typing.current.next);
  }
  /** With the caret before the digit, a backspace would delete nothing. */
  function keepCaretLast(box: number) {
    const [field, digit] = [boxes.current[box], code.current[box]];
    if (field && digit) putCaretLast(field, digit);
  }

  return (
    <View>
      <Animated.View style={[styles.row, rowStyle, { transform: [{ translateX }] }]}>
        {BOXES.map((id, box) => (
          <TextInput
            key={id}
            ref={(handle) => void (boxes.current[box] = handle)}
            value={otp[box] ?? ''}
            onChangeText={(text) => apply(text ? typed(code.current, box, text, typing.current) : erased(code.current))}
            // An empty box doesn't report a backspace as a change of its text.
            onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Backspace' && !code.current[box] && apply(erased(code.current))}
            onFocus={() => handleFocus(box)}
            onSelectionChange={({ nativeEvent }) => nativeEvent.selection.end === 0 && keepCaretLast(box)}
            onBlur={() => setFocused((now) => (now === box ? undefined : now))}
            onSubmitEditing={onSubmit}
            autoFocus={autoFocus && box === start}
            // Boxes after the first empty one move the focus back to it, which would trap the tab key.
            tabIndex={box > otp.length ? -1 : 0}
            autoComplete="one-time-code"
            inputMode="numeric"
            style={[styles.box, focused === box && styles.focused, !!error && styles.wrong]}
            {...testProps(id)}
            accessibilityLabel={`Digit ${box + 1} of ${OTP_LENGTH}`}
          />
        ))}
      </Animated.View>
      <View aria-live="polite">{typeof error === 'string' && !!error && <Text style={styles.error}>{error}</Text>}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  box: {
    width: '12%',
    minWidth: 36,
    aspectRatio: 1,
    maxHeight: 56,
    padding: 0,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'lightgrey',
    backgroundColor: 'white',
    fontFamily: 'demi',
    fontSize: getDynamicWidth(20),
    textAlign: 'center',
    color: INK,
    // The border shows the focus.
    outlineWidth: 0,
  },
  focused: { borderColor: INK },
  wrong: { borderColor: constants.errorRed },
  error: { marginTop: getDynamicWidth(6), fontFamily: 'reg', fontSize: getDynamicWidth(12), color: constants.errorRed },
});
