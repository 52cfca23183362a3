import { useState, type ReactNode, type Ref } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View, type StyleProp, type TextInputProps, type TextStyle, type ViewStyle } from 'react-native';
import { constants } from '@/config/constants';
import { Picture, type PictureSource } from '@/platform/Picture';
import { FAINT, PAPER } from '@/utils/colors';
import { capitalizeWords } from '@/utils/format';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';

/** The props that all bordered text fields share. */
export type FieldProps = {
  value?: string | null;
  defaultValue?: string;
  textChange?: (text: string) => void;
  placeholder?: string;
  placeholderTextColor?: string;
  /** Text above the box. */
  title?: string | null;
  titleStyle?: StyleProp<TextStyle>;
  isImage?: boolean;
  imageSrc?: PictureSource | null;
  /** A control in the box, before the field. */
  leading?: ReactNode;
  /** A mark in the box, after the field. */
  trailing?: ReactNode;
  /** A fixed text before the field, such as "₹". */
  prefix?: string | null;
  /** "no" and false make the field read-only. */
  isEditable?: 'yes' | 'no' | boolean;
  keyboardType?: TextInputProps['keyboardType'];
  secureTextEntry?: boolean;
  caretHidden?: boolean;
  autoCapitalize?: TextInputProps['autoCapitalize'];
  maxLength?: number;
  multiline?: boolean;
  numberOfLines?: number;
  errorText?: string | null;
  isSecondImage?: boolean;
  secondImageSrc?: PictureSource;
  secondOnPress?: () => void;
  testID?: string;
  /** A ref to the `TextInput`, to focus it. */
  setRef?: Ref<TextInput>;
  width?: ViewStyle['width'];
  padding?: number;
  margin?: number;
  marginTop?: number;
  Styles?: StyleProp<ViewStyle>;
  /** The box's style. It can remove the border, but not change its colour. */
  innerViewStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  /** Props for the `TextInput` itself. They override all others. */
  inputProps?: TextInputProps;
};

type FramedFieldProps = FieldProps & {
  borderColor: (focused: boolean) => string;
  /** The name for screen readers if there is neither a title nor a placeholder. */
  label?: string;
  boxStyle?: StyleProp<ViewStyle>;
  fieldStyle?: StyleProp<TextStyle>;
  onFocusChange?: (focused: boolean) => void;
  /** Shown on top of the box: a button or a label. */
  overlay?: ReactNode;
  /** Shown below the box. */
  children?: ReactNode;
};

const isReadOnly = ({ isEditable }: FieldProps) => isEditable === 'no' || isEditable === false;

/** A text field in a bordered box, with optional pictures, a prefix, and text above and below. */
export function FramedField({ setRef, ...props }: FramedFieldProps) {
  const [focused, setFocused] = useState(false);
  const { width, padding, margin, marginTop, inputProps } = props;
  const name = props.title || props.placeholder || props.label;
  const changeFocus = (next: boolean) => {
    setFocused(next);
    props.onFocusChange?.(next);
  };
  return (
    <View style={[!!width && { width }, !!padding && { padding }, !!margin && { margin }, !!marginTop && { marginTop }, props.Styles]}>
      {!!props.title && <Text style={[styles.title, props.titleStyle]}>{capitalizeWords(props.title)}</Text>}
      <View
        style={[styles.box, isReadOnly(props) && styles.readOnly, props.boxStyle, props.innerViewStyle, { borderColor: props.borderColor(focused) }]}>
        {props.isImage && !!props.imageSrc && <Picture bare source={props.imageSrc} style={[styles.picture, styles.firstPicture]} />}
        {props.leading}
        {!!props.prefix && <Text style={styles.prefix}>{props.prefix}</Text>}
        <TextInput
          ref={setRef}
          value={props.value == null ? undefined : `${props.value}`}
          defaultValue={props.defaultValue}
          onChangeText={props.textChange}
          placeholder={props.placeholder}
          placeholderTextColor={props.placeholderTextColor ?? FAINT}
          editable={!isReadOnly(props)}
          keyboardType={props.keyboardType ?? 'default'}
          secureTextEntry={props.secureTextEntry}
          caretHidden={props.caretHidden}
          autoCapitalize={props.autoCapitalize ?? 'none'}
          autoComplete="off"
          maxLength={props.maxLength}
          multiline={props.multiline}
          numberOfLines={props.numberOfLines}
          style={[styles.field, props.multiline && styles.multiline, props.fieldStyle, props.inputStyle]}
          {...testProps(props.testID)}
          accessibilityLabel={name}
          {...inputProps}
          onFocus={(event) => {
            changeFocus(true);
            inputProps?.onFocus?.(event);
          }}
          onBlur={(event) => {
            changeFocus(false);
            inputProps?.onBlur?.(event);
          }}
        />
        {props.isSecondImage && !!props.secondImageSrc && (
          <Pressable
            role="button"
            accessibilityLabel={name}
            onPress={props.secondOnPress}
            hitSlop={12}
            style={({ pressed }) => pressed && styles.pressed}>
            <Picture bare source={props.secondImageSrc} style={styles.picture} />
          </Pressable>
        )}
        {props.trailing}
        {props.overlay}
      </View>
      {props.children}
    </View>
  );
}

/** Text below the box, if there is any. */
export const FieldNote = ({ text, color }: { text?: string | null; color: string }) =>
  text ? <Text style={[styles.note, { color }]}>{text}</Text> : null;

export const FieldError = ({ text }: { text?: string | null }) => (
  <View aria-live="polite">
    <FieldNote text={text} color={constants.errorRed} />
  </View>
);

const SMALL_PICTURE = responsiveWidth(5);

const styles = StyleSheet.create({
  title: { marginBottom: responsiveWidth(2.5), fontFamily: 'reg', fontSize: getDynamicWidth(14), lineHeight: getDynamicWidth(16), color: 'black' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: responsiveWidth(10),
    paddingHorizontal: responsiveWidth(2.5),
    borderWidth: 1,
    borderRadius: 6,
    backgroundColor: 'white',
  },
  readOnly: { backgroundColor: PAPER },
  picture: { width: SMALL_PICTURE, height: SMALL_PICTURE },
  firstPicture: { marginRight: responsiveWidth(2) },
  prefix: { fontFamily: 'reg', fontSize: getDynamicHeight(16), color: 'black' },
  field: {
    flex: 1,
    minWidth: 0,
    paddingVertical: 0,
    fontFamily: 'reg',
    fontSize: getDynamicHeight(16),
    color: 'black',
    // No outline from the browser, as the border already shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  multiline: { paddingVertical: responsiveWidth(2), textAlignVertical: 'top' },
  note: { marginTop: getDynamicWidth(5), fontFamily: 'reg', fontSize: getDynamicWidth(12) },
  pressed: { opacity: 0.6 },
});
