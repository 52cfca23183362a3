import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';
import { constants } from '@/config/constants';
import { nativeMotion } from '@/platform/motion';
import { INK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { TEST_IDS, testProps } from '@/utils/testProps';
import { erased, openBox, OTP_LENGTH, typed } from './otpBoxes';

const { otp_box_1, otp_box_2, otp_box_3, otp_box_4, otp_box_5, otp_box_6 } = TEST_IDS.LOGIN_PAGE;
const BOXES = [otp_box_1, otp_box_2, otp_box_3, otp_box_4, otp_box_5, otp_box_6];

type OtpCompProps = {
  otp?: string;
  onChange: (otp: string) => void;
  /** Makes the boxes red. A text is also shown below them. */
  error?: string | boolean;
  /** Focuses the first box when mounted. */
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
  const translateX = useShake(error);

  // The shopper may type faster than React renders. These refs hold the code and the box after the last change.
  const code = useRef(otp);
  const place = useRef(0);
  useEffect(() => {
    code.current = otp;
  }, [otp]);

  function moveTo(box: number) {
    place.current = box;
    boxes.current[box]?.focus();
  }
  function apply(change: { otp: string; focus: number } | null) {
    if (!change) return;
    code.current = change.otp;
    onChange(change.otp);
    moveTo(change.focus);
  }
  function handleFocus(box: number) {
    setFocused(box);
    moveTo(openBox(code.current, box));
  }

  return (
    <View>
      <Animated.View style={[styles.row, rowStyle, { transform: [{ translateX }] }]}>
        {BOXES.map((id, box) => (
          <TextInput
            key={id}
            ref={(handle) => void (boxes.current[box] = handle)}
            value={otp[box] ?? ''}
            onChangeText={(text) => apply(text ? typed(code.current, box, text, place.current) : erased(code.current))}
            // An empty box doesn't report a backspace as a change of its text.
            onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Backspace' && !code.current[box] && apply(erased(code.current))}
            onFocus={() => handleFocus(box)}
            onBlur={() => setFocused((now) => (now === box ? undefined : now))}
            onSubmitEditing={onSubmit}
            autoFocus={autoFocus && box === 0}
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
