/*
 * Stacks up to three blocks in a column: a line that says what the order saves, a row with two
 * texts, and the button itself. The first two appear only with `displaySaving` and `showBonus`.
 * `GenericButton` places and colours the blocks from its props and leaves presses, the busy state
 * and the gradient or picture to `PressableFace`, which takes no press while `disabled` or
 * `loading` is set.
 */
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { LinearGradient } from '@/platform/LinearGradient';
import { INK, LINE, PAPER } from '@/utils/colors';
import { FONT_SIZE_16, getDynamicHeight, getDynamicWidth } from '@/utils/sizing';
import { ButtonSpinner, PressableFace, type FaceBackground } from './PressableFace';

type SavingProps = { saving?: string | number; isZennoMember?: boolean };

export type GenericButtonProps = FaceBackground &
  SavingProps & {
    title?: string;
    onPress?: () => void;
    testID?: string;
    /** For the title and the spinner. */
    textColor?: string;
    customTextStyles?: StyleProp<TextStyle>;
    /** Used only without a gradient or picture. */
    backgroundColor?: string;
    /**
     * Shared with the bonus row, as is `marginLeft`, so that the row and the button line up.
     */
    width?: ViewStyle['width'];
    borderRadius?: number;
    /**
     * Goes to the button alone, so with a bonus row it adds to the space between the two.
     */
    marginTop?: number;
    marginBottom?: number;
    marginLeft?: number;
    /**
     * Comes after the button's own width, radius, margins and background, so it overrides them.
     */
    buttonStyles?: StyleProp<ViewStyle>;
    /** The colour behind the whole block, margins included. */
    coverBackground?: string;
    customStyles?: StyleProp<ViewStyle>;
    loading?: boolean;
    /** Has no effect: `loading` alone shows the spinner. */
    showLoader?: boolean;
    /** Only blocks presses: the caller sets the colours of a disabled button. */
    disabled?: boolean;
    /**
     * Also draws a thin line across the top of the whole block, above the saving line if there is
     * one.
     */
    showBonus?: boolean;
    leftText?: string;
    rightText?: string;
    displaySaving?: boolean;
  };

/**
 * Only an `isZennoMember` of exactly true gives the gradient box; undefined gives the green one. A
 * `saving` of 0 is still printed, as `??` replaces only null and undefined: the text is then "You
 * save ₹0 on this order".
 */
function SavingLine({ saving, isZennoMember }: SavingProps) {
  const text = `You save ₹${saving ?? ''} on this order`;
  if (isZennoMember !== true) {
    return (
      <View style={styles.saving}>
        <Text style={styles.savingText}>{text}</Text>
      </View>
    );
  }
  return (
    <LinearGradient colors={[LINE, '#FFFFFF', LINE]} start={{ x: 0, y: 0 }} end={{ x: 0.3, y: 4.5 }} style={styles.memberSaving}>
      <Text style={styles.memberSavingText}>{text}</Text>
    </LinearGradient>
  );
}

/** The main call to action of forms, sheets and sign-in. */
export function GenericButton(props: GenericButtonProps) {
  const { title, textColor, backgroundColor, width, marginTop = 0, marginBottom = 0, marginLeft, loading = false, showBonus = false } = props;
  // With a gradient or picture, `PressableFace` puts the button's style, margins included, on the
  // wrapper inside its `Pressable`; without them, on the `Pressable` itself.
  const { gradientColors, ctaImage, start, end } = props;
  return (
    <View style={[{ backgroundColor: props.coverBackground }, showBonus && styles.ruled, props.customStyles]}>
      {props.displaySaving && <SavingLine saving={props.saving} isZennoMember={props.isZennoMember} />}
      {showBonus && (
        <View style={[styles.bonus, { width, marginLeft }]}>
          <Text style={[styles.text, styles.bonusLeft]}>{props.leftText}</Text>
          <Text style={styles.text}>{props.rightText}</Text>
        </View>
      )}
      <PressableFace
        {...{ gradientColors, ctaImage, start, end }}
        onPress={props.onPress}
        blocked={props.disabled}
        busy={loading}
        testID={props.testID}
        label={title}
        style={[
          styles.face,
          { width, borderRadius: props.borderRadius || 2, marginTop, marginBottom, marginLeft },
          !gradientColors && !ctaImage && { backgroundColor },
          props.buttonStyles,
        ]}>
        <Text style={[styles.text, styles.title, { color: textColor }, props.customTextStyles]}>{title}</Text>
        {loading && <ButtonSpinner color={textColor} />}
      </PressableFace>
    </View>
  );
}

/**
 * The tint behind the saving text repeats these numbers with an opacity of 0.1, so change both
 * together.
 */
const GREEN = 'rgba(14, 173, 105, 1)';

/**
 * `face` has no height of its own: the title's line of 18 and its margins of 16 above and below
 * give 50, before scaling.
 */
const styles = StyleSheet.create({
  face: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { fontFamily: 'demi', fontSize: getDynamicHeight(16), lineHeight: getDynamicHeight(18), color: 'black' },
  title: { marginVertical: getDynamicHeight(16), textAlign: 'center' },
  ruled: { borderTopWidth: 1, borderTopColor: PAPER },
  bonus: { flexDirection: 'row', marginTop: getDynamicHeight(10), marginBottom: getDynamicHeight(20) },
  bonusLeft: { flex: 1 },
  saving: {
    marginVertical: getDynamicHeight(10),
    marginHorizontal: getDynamicWidth(20),
    alignItems: 'center',
    borderWidth: 1,
    borderColor: GREEN,
    backgroundColor: 'rgba(14, 173, 105, 0.1)',
  },
  savingText: { margin: 10, fontFamily: 'reg', fontSize: 15, lineHeight: 19.2, color: GREEN },
  memberSaving: {
    marginVertical: getDynamicHeight(20),
    marginHorizontal: getDynamicWidth(20),
    alignItems: 'center',
    borderWidth: 1,
    borderColor: INK,
    borderRadius: 2,
  },
  memberSavingText: { ...FONT_SIZE_16, margin: getDynamicHeight(14), fontFamily: 'reg' },
});
