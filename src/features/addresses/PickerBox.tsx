/*
 * Draws a box in the style of the text inputs that can't be typed in, with an optional title above
 * and an error below. The parent owns the value and opens its own list in `onPress`.
 */
import { Keyboard, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from '@/components/AppText';
import { FieldError } from '@/components/inputs/FramedField';
import { borderColorOf } from '@/components/inputs/InputBox';
import { FAINT } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

type PickerBoxProps = {
  title?: string;
  value?: string;
  /** The text to show, if it isn't the value. */
  text?: string;
  placeholder?: string;
  errorText?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/** Looks like a text field and opens a list. */
export function PickerBox({ title, value, text, placeholder, errorText, testID, style, onPress }: PickerBoxProps) {
  // An empty `text` counts, as `??` skips just null and undefined. With the value "Ontario" and
  // the text "", the box shows its placeholder.
  const shown = text ?? value;
  // The keyboard of a text field edited before would otherwise stay open over the list.
  const open = () => {
    Keyboard.dismiss();
    onPress();
  };
  // The border follows `value` and not the shown text. The spoken label joins title and text, such
  // as "State Kerala", and `trim` removes the space left when nothing is chosen.
  return (
    <View style={style}>
      {!!title && (
        <AppText line={16} color="black" style={styles.title}>
          {title}
        </AppText>
      )}
      <Pressable
        role="button"
        aria-label={`${title || placeholder} ${shown ?? ''}`.trim()}
        testID={testID}
        onPress={open}
        style={[styles.box, { borderColor: borderColorOf({ errorText, value }, false) }]}>
        <AppText size={16} color={shown ? 'black' : FAINT} numberOfLines={1}>
          {shown || placeholder}
        </AppText>
      </Pressable>
      <FieldError text={errorText} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: responsiveWidth(2.5) },
  box: {
    justifyContent: 'center',
    height: responsiveWidth(10) + 2,
    paddingHorizontal: responsiveWidth(2.5),
    borderWidth: 1,
    borderRadius: 6,
    backgroundColor: 'white',
  },
});
