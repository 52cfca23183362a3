/*
 * In a browser the field is used as an input element, with its own selection method.
 */
import type * as Phone from './caret';

export const putCaretLast: typeof Phone.putCaretLast = (field, { length }) =>
  (field as unknown as HTMLInputElement).setSelectionRange(length, length);
