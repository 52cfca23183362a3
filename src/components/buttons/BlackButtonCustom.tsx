/*
 * Renders a row button with its text at the left and a chevron at the right, which gives way to a
 * spinner while loading. `PressableFace` handles the press and takes none while `isLoading` is
 * set.
 */
import { StyleSheet, Text, type StyleProp, type ViewStyle } from 'react-native';
import { constants } from '@/config/constants';
import { ChevronRightWhiteIcon } from '@/icons/features/marks';
import { FONT_SIZE_14, getDynamicHeight, getDynamicWidth } from '@/utils/sizing';
import { ButtonSpinner, PressableFace } from './PressableFace';

type BlackButtonCustomProps = {
  buttonText?: string;
  onPress?: () => void;
  testID?: string;
  /**
   * Applied last, so it overrides the face's own width, margins and background, even the grey of
   * `greyMode`.
   */
  Styles?: StyleProp<ViewStyle>;
  /**
   * Changes only colours: a grey button can still be pressed.
   */
  greyMode?: boolean;
  isLoading?: boolean;
};

export function BlackButtonCustom({ buttonText, onPress, testID, Styles, greyMode = false, isLoading = false }: BlackButtonCustomProps) {
  return (
    <PressableFace
      onPress={onPress}
      busy={isLoading}
      testID={testID}
      label={buttonText}
      pressedLook="dim"
      style={[styles.face, greyMode && styles.grey, Styles]}>
      <Text style={[styles.text, greyMode && styles.greyText]}>{buttonText}</Text>
      {isLoading ? <ButtonSpinner color={greyMode ? 'black' : 'white'} /> : <ChevronRightWhiteIcon width={19.5} height={19.5} />}
    </PressableFace>
  );
}

/**
 * `paddingLeft` wins over `padding` on its side, so the text starts at 20 while the other sides
 * keep 17.5, both before scaling.
 */
const styles = StyleSheet.create({
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'center',
    width: getDynamicWidth(374),
    padding: getDynamicHeight(17.5),
    paddingLeft: getDynamicHeight(20),
    marginBottom: getDynamicHeight(50),
    borderRadius: getDynamicHeight(8),
    backgroundColor: 'black',
  },
  grey: { backgroundColor: constants.greyBackground },
  text: { ...FONT_SIZE_14, flexShrink: 1, fontFamily: 'demi', color: 'white' },
  greyText: { color: 'grey' },
});
