/*
 * Takes in a few lines of text, filters and limits each edit, and reports the result. An edit
 * passes through emoji removal, the line limit and the cut to `MOST_KEPT`, in that order. The text
 * shown comes from the component's own state or, with `addValueFromProps`, from the screen.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type TextInputProps, type TextStyle, type ViewStyle } from 'react-native';
import { FAINT, LINE } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { hidesCaret } from './caret';
import { fitsLines, keptText, stripEmojis } from './multiLineRules';

type MultiLineProps = Omit<TextInputProps, 'value' | 'onChangeText' | 'style'> & {
  onChangeText: (text: string) => void;
  /** The initial text, or with `addValueFromProps` always the text shown. */
  value?: string;
  /**
   * The screen must then store what `onChangeText` reports, or the typing doesn't show. That text
   * is not cut to `MOST_KEPT`.
   */
  addValueFromProps?: boolean;
  /**
   * Drops whatever is outside the allowed set in `multiLineRules`, so apostrophes, hyphens and
   * accented letters go too.
   */
  removeEmojis?: boolean;
  /**
   * Left out or 0, it counts as 1, so any line break is refused.
   */
  maxLines?: number;
  /**
   * Styles the box around the field; `customImageStyles` goes to the text input itself.
   */
  customStyle?: StyleProp<ViewStyle>;
  customImageStyles?: StyleProp<TextStyle>;
};

/** A field for a message of a few lines. */
export function MultiLine({
  onChangeText,
  value = '',
  addValueFromProps = false,
  removeEmojis = false,
  maxLines,
  customStyle,
  customImageStyles,
  testID,
  ...field
}: MultiLineProps) {
  // Only the first `value` is used here; a later one shows only with `addValueFromProps`.
  const [ownText, setOwnText] = useState(value);

  const change = (typed: string) => {
    const text = removeEmojis ? stripEmojis(typed) : typed;
    // The whole edit is dropped, not shortened: state and screen keep the former text. With
    // `maxLines` 2, 'a\nb\nc' splits into three parts and is refused.
    if (!fitsLines(text, maxLines)) return;
    const kept = keptText(text);
    setOwnText(kept);
    onChangeText(addValueFromProps ? text : kept);
  };

  // Props spread from `field` can override those before them, such as `autoCorrect`, but not
  // `multiline`, `value` or the change handler after them.
  return (
    <View style={[styles.box, customStyle]}>
      <TextInput
        autoCorrect={false}
        spellCheck={false}
        caretHidden={hidesCaret}
        placeholderTextColor={FAINT}
        {...testProps(testID)}
        accessibilityLabel={field.placeholder}
        {...field}
        multiline
        value={addValueFromProps ? value : ownText}
        onChangeText={change}
        style={[styles.field, customImageStyles]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 100, borderWidth: 1, borderColor: LINE, borderRadius: 6, overflow: 'hidden' },
  field: {
    width: '100%',
    height: 100,
    padding: 10,
    fontFamily: 'reg',
    fontSize: getDynamicWidth(14),
    color: 'black',
    textAlignVertical: 'top',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
