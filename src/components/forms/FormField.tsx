import type { ComponentProps } from 'react';
import { AnimatedInputBox, InputBox } from '../inputs';
import { useField, type Fields } from './useForm';

type TextNames<Values> = { [Name in keyof Values]: string extends Values[Name] ? Name : never }[keyof Values];

type FormFieldProps<Values extends object> = Omit<ComponentProps<typeof InputBox>, 'value' | 'setRef'> & {
  form: Fields<Values>;
  name: TextNames<Values>;
  /** Cleans the typed text before it is kept, such as `digitsOf`. `textChange` gets the result. */
  tidy?: (text: string) => string;
  /** The variant whose placeholder shrinks to a caption. */
  isAnimated?: boolean;
};

/** A text field of a form. If the screen gives an `errorText`, such as the server's answer on a pincode, it is shown first. */
export function FormField<Values extends object>({ form, name, tidy, isAnimated, textChange, errorText, ...look }: FormFieldProps<Values>) {
  const field = useField(form, name);
  const value = `${field.value ?? ''}`;
  const change = (typed: string) => {
    const text = tidy ? tidy(typed) : typed;
    field.textChange(text as Values[typeof name]);
    textChange?.(text);
  };
  const props = { ...look, ...field, value, textChange: change, errorText: errorText || field.errorText };
  return isAnimated ? <AnimatedInputBox {...props} activePlaceHolder={!!value} /> : <InputBox {...props} />;
}
