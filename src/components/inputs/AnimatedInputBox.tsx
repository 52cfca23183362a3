/*
 * Hides the native placeholder and draws its own in an overlay, as two texts: a hint at rest and a
 * small caption during focus. `FramedField` reports each change of focus, which starts one
 * animation. A single animated value drives both texts, so one fades in as the other fades out.
 */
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
  /** The field holds text, so its placeholder stays hidden. */
  activePlaceHolder?: boolean;
};

/** A field whose placeholder shrinks to a caption while the field has the focus. */
export function AnimatedInputBox({ placeholder, activePlaceHolder = false, ...props }: AnimatedInputBoxProps) {
  // Mounts the caption. On blur it goes at once, while the hint may still be fading in.
  const [focused, setFocused] = useState(false);
  const atRest = activePlaceHolder ? 0 : 1;
  /** The placeholder's opacity. The caption's is 1 minus this. */
  const [hintOpacity] = useState(() => new Animated.Value(atRest));

  // Follows a change of the text without a fade, for instance when the parent fills in a value.
  useEffect(() => hintOpacity.setValue(atRest), [hintOpacity, atRest]);

  // On blur the hint returns to 1 in an empty field but stays at 0 in a filled one.
  const changeFocus = (next: boolean) => {
    setFocused(next);
    Animated.timing(hintOpacity, { toValue: next ? 0 : atRest, duration: FADE_MS, easing: Easing.linear, useNativeDriver: nativeMotion }).start();
  };

  // `props` no longer holds the placeholder, so the `TextInput` draws none. It goes in as `label`
  // instead, which names the field for screen readers, as the overlay is hidden from them.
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
          <Animated.Text numberOfLines={1} style={[styles.hint, { opacity: hintOpacity }]}>
            {placeholder}
          </Animated.Text>
          {focused && (
            <Animated.Text numberOfLines={1} style={[styles.caption, { opacity: Animated.subtract(1, hintOpacity) }]}>
              {placeholder}
            </Animated.Text>
          )}
        </View>
      }>
      <FieldError text={props.errorText} />
    </FramedField>
  );
}

/**
 * Where the typed text and both labels start. The box already pads by `responsiveWidth(2.5)`, so
 * the field adds just the difference, which is 0 on iOS.
 */
const LEFT = responsiveWidth(platform === 'ios' ? 2.5 : 3.25);

/**
 * The labels cover the whole box, so they must let touches through to the field.
 */
const styles = StyleSheet.create({
  box: { minHeight: responsiveWidth(12) },
  field: { alignSelf: 'stretch', paddingLeft: LEFT - responsiveWidth(2.5) },
  labels: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  hint: { position: 'absolute', top: '31%', left: LEFT, right: LEFT, fontFamily: 'reg', fontSize: 14, color: 'black' },
  caption: { position: 'absolute', top: '5%', left: LEFT, right: LEFT, fontFamily: 'reg', fontSize: 10, color: MUTED },
});
