import { useState, useSyncExternalStore } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { holder } from '@/utils/holder';
import { useAction } from '../async/useAction';

/** What is wrong, by field, in the order of the page. A field without a text is in order. */
export type Errors<Values> = { [Name in keyof Values]?: string | false };

/** For a form that marks no field, but says in one message what is wrong when it is sent. */
export const unmarked = () => ({});

export type Form<Values extends object> = ReturnType<typeof useForm<Values>>;

/** What a field needs of its form. */
export type Fields<Values extends object> = Pick<Form<Values>, 'get' | 'change' | 'subscribe' | 'errorOf' | 'keepInput'>;

/**
 * Errors are calculated by `check`, and show from the first submit on. `send` gets only values that passed, one call
 * at a time; if it rejects, a toast says why and what was typed stays. `initial` is read once.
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
    // The focus scrolls the field into view.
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

/** One value of a form, of any type, under the names that the text fields take. Whoever calls it redraws when that value or its error changes. */
export function useField<Values extends object, Name extends keyof Values>(form: Fields<Values>, name: Name) {
  const value = useSyncExternalStore(form.subscribe, () => form.get()[name]);
  const errorText = useSyncExternalStore(form.subscribe, () => form.errorOf(name));
  return {
    value,
    errorText,
    textChange: (next: Values[Name]) => form.change({ [name]: next } as unknown as Partial<Values>),
    setRef: (input: TextInput | null) => form.keepInput(name, input),
  };
}
