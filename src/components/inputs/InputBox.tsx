/*
 * Draws a text field with its messages below it and, on request, a button over its right end. One
 * props object goes to the frame, to the button and to the border rule, so they all see the same
 * value, messages and loading state. Nothing is stored here: the border colour follows from the
 * messages, the value and the focus that `FramedField` passes in.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { constants } from '@/config/constants';
import { ClearInputIcon } from '@/icons/ClearInputIcon';
import { LINE, PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { Spinner } from '../spinners/Spinner';
import { FieldError, FieldNote, FramedField, type FieldProps } from './FramedField';

type InputBoxProps = FieldProps & {
  successText?: string | null;
  /** Text below the box. */
  subText?: string | null;
  /**
   * Colours `subText` only; black if left out.
   */
  subTextColor?: string;
  /** Shows a button at the right end of the box. It calls `secondOnPress`. */
  clickableText?: boolean;
  /**
   * Also the button's label for screen readers, except while `clickableActive`, when that is
   * "Clear".
   */
  clickableTextTitle?: string;
  /**
   * Shows a spinner and disables the button, so a second tap can't start the action again.
   */
  clickableLoading?: boolean;
  /** The button's action is done, so the button now undoes it. */
  clickableActive?: boolean;
};

type FieldState = Pick<InputBoxProps, 'errorText' | 'successText' | 'value'>;

/**
 * The order sets the precedence: an error beats a success, and both beat focus. Without messages,
 * the value '1' gives a black border even when unfocused, while '' gives black only during focus.
 */
export function borderColorOf({ errorText, successText, value }: FieldState, focused: boolean): string {
  if (errorText) return constants.errorRed;
  if (successText) return constants.statusGreen;
  return focused || value ? 'black' : LINE;
}

function FieldAction({ clickableActive, clickableLoading, clickableTextTitle, secondOnPress }: InputBoxProps) {
  const content = () => {
    // Tested before loading: with both flags set the clear icon shows instead of the spinner,
    // though the button is still disabled.
    if (clickableActive) return <ClearInputIcon />;
    if (clickableLoading) return <Spinner size="small" color={PINK} />;
    return <Text style={styles.actionText}>{clickableTextTitle}</Text>;
  };
  return (
    <Pressable
      role="button"
      accessibilityLabel={clickableActive ? 'Clear' : clickableTextTitle}
      disabled={clickableLoading}
      onPress={secondOnPress}
      style={({ pressed }) => [styles.action, pressed && styles.pressed]}>
      {content()}
    </Pressable>
  );
}

/** A text field. The screen keeps its value, checks it and sets the messages. */
export function InputBox(props: InputBoxProps) {
  return (
    <FramedField
      {...props}
      placeholder={props.placeholder || 'Enter something...'}
      prefix={props.prefix && `${props.prefix} `}
      fieldStyle={!props.multiline && styles.singleLine}
      borderColor={(focused) => borderColorOf(props, focused)}
      overlay={props.clickableText && <FieldAction {...props} />}>
      <FieldNote text={props.subText} color={props.subTextColor ?? 'black'} />
      <FieldError text={props.errorText} />
      <FieldNote text={props.successText} color={constants.statusGreen} />
    </FramedField>
  );
}

/**
 * The button lies over the field at its full height, and stays at least 44 wide even when it holds
 * only an icon or the spinner.
 */
const styles = StyleSheet.create({
  singleLine: { height: responsiveWidth(10) },
  action: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    minWidth: 44,
    paddingHorizontal: responsiveWidth(2.5),
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.6 },
  actionText: { fontFamily: 'demi', fontSize: 14, lineHeight: 16, color: constants.themeColor },
});
