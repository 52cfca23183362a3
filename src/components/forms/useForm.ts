import { useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { holder, useHeld } from '@/utils/holder';
import { useAction } from '../async/useAction';

/** The error text of each field, in the order of the page. No text means no error. */
export type Errors<Values> = { [Name in keyof Values]?: string | false };

/** The `check` of a form that shows no errors at its fields, but reports what is wrong in one message when it is sent. */
export const noFieldErrors = () => ({});

export type Form<Values extends object> = ReturnType<typeof useForm<Values>>;

/** The part of a form that its fields use. */
export type Fields<Values extends object> = Pick<Form<Values>, 'get' | 'change' | 'subscribe' | 'errorOf' | 'keepInput'>;

/**
 * `check` calculates the errors, which are shown after the first submit. `send` is called only with values that passed,
 * once at a time; if it rejects, a toast says why, and the typed values stay. Later changes of `initial` have no effect.
 */
export function useForm<Values extends object>(initial: Values, check: (values: Values) => Errors<Values>, send: (values: Values) => unknown) {
  const [values] = useState(() => holder(initial));
  const [inputs] = useState(() => new Map<keyof Values, TextInput | null>());
  const [isTried, setTried] = useState(false);
  const sending = useAction(send);

  const submit = () => {
    const errors = check(values.get());
    const wrong = (Object.keys(errors) as (keyof Values)[]).find((name) => errors[name]);
    setTried(wrong !== undefined);
    // Focusing the field also scrolls it into view.
    if (wrong !== undefined) return inputs.get(wrong)?.focus();
    Keyboard.dismiss();
    sending.run(values.get());
  };

  return {
    ...values,
    submit,
    isSending: sending.isBusy,
    errorOf: (name: keyof Values) => (isTried && (check(values.get())[name] as string | false)) || undefined,
    keepInput: (name: keyof Values, input: TextInput | null) => void inputs.set(name, input),
  };
}

/** One value of a form, of any type, named like the props of text fields. The component renders again only if that value or its error changes. */
export function useField<Values extends object, Name extends keyof Values>(form: Fields<Values>, name: Name) {
  const value = useHeld(form, (values) => values[name]);
  const errorText = useHeld(form, () => form.errorOf(name));
  return {
    value,
    errorText,
    textChange: (next: Values[Name]) => form.change({ [name]: next } as unknown as Partial<Values>),
    setRef: (input: TextInput | null) => form.keepInput(name, input),
  };
}
