import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { platform } from '@/platform/device';
import { nativeMotion } from '@/platform/motion';
import { MUTED } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { FieldError, FramedField, type FieldProps } from './FramedField';
import { borderColorOf } from './InputBox';

const FADE_MS = 450;

type AnimatedInputBoxProps = FieldProps & {
  /** The field holds text, so its hint stays away. */
  activePlaceHolder?: boolean;
};

/** A field whose hint shrinks to a caption while the shopper types. */
export function AnimatedInputBox({ placeholder, activePlaceHolder = false, ...props }: AnimatedInputBoxProps) {
  const [focused, setFocused] = useState(false);
  const atRest = activePlaceHolder ? 0 : 1;
  /** Of the hint; the caption has the rest. */
  const [level] = useState(() => new Animated.Value(atRest));

  useEffect(() => level.setValue(atRest), [level, atRest]);

  const changeFocus = (next: boolean) => {
    setFocused(next);
    Animated.timing(level, { toValue: next ? 0 : atRest, duration: FADE_MS, easing: Easing.linear, useNativeDriver: nativeMotion }).start();
  };

  return (
    <FramedField
      {...props}
      label={placeholder}
      boxStyle={styles.box}
      fieldStyle={styles.field}
      borderColor={(isFocused) => borderColorOf(props, isFocused)}
      onFocusChange={changeFocus}
      overlay={
        <View style={styles.labels} aria-hidden>
          <Animated.Text numberOfLines={1} style={[styles.hint, { opacity: level }]}>{placeholder}</Animated.Text>
          {focused && (
            <Animated.Text numberOfLines={1} style={[styles.caption, { opacity: Animated.subtract(1, level) }]}>{placeholder}</Animated.Text>
          )}
        </View>
      }>
      <FieldError text={props.errorText} />
    </FramedField>
  );
}

const LEFT = responsiveWidth(platform === 'ios' ? 2.5 : 3.25);

const styles = StyleSheet.create({
  box: { minHeight: responsiveWidth(12) },
  field: { alignSelf: 'stretch', paddingLeft: LEFT - responsiveWidth(2.5) },
  labels: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  hint: { position: 'absolute', top: '31%', left: LEFT, right: LEFT, fontFamily: 'reg', fontSize: 14, color: 'black' },
  caption: { position: 'absolute', top: '5%', left: LEFT, right: LEFT, fontFamily: 'reg', fontSize: 10, color: MUTED },
});
