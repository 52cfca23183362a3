import type { TextInput } from 'react-native';

/** Puts the caret behind the text of a field that has the focus. Before the text, Backspace would delete nothing. */
export const putCaretLast = (field: TextInput, { length }: string): void => field.setSelection(length, length);
