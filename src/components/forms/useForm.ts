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

type FormOptions = {
  /** An error disappears as soon as something is typed into its field. Otherwise it stays until the value is valid. */
  clearsErrorsOnEdit?: boolean;
};

/**
 * `check` calculates the errors, which are shown after the first submit. `send` is called only with values that passed,
 * once at a time; if it rejects, a toast says why, and the typed values stay. Later changes of `initial` have no effect.
 */
export function useForm<Values extends object>(
  initial: Values,
  check: (values: Values) => Errors<Values>,
  send: (values: Values) => unknown,
  { clearsErrorsOnEdit = false }: FormOptions = {},
) {
  const [values] = useState(() => holder(initial));
  const [inputs] = useState(() => new Map<keyof Values, TextInput | null>());
  /** The fields whose errors were cleared since the last submit; null unless that failed. */
  const [cleared, setCleared] = useState<Set<keyof Values> | null>(null);
  const sending = useAction(send);

  const submit = () => {
    const errors = check(values.get());
    const wrong = (Object.keys(errors) as (keyof Values)[]).find((name) => errors[name]);
    setCleared(wrong === undefined ? null : new Set());
    // Focusing the field also scrolls it into view.
    if (wrong !== undefined) return inputs.get(wrong)?.focus();
    Keyboard.dismiss();
    sending.run(values.get());
  };

  const change = (part: Partial<Values>) => {
    const typed = (Object.keys(part) as (keyof Values)[]).filter((name) => String(part[name] ?? '').trim());
    if (clearsErrorsOnEdit) typed.forEach((name) => cleared?.add(name));
    values.change(part);
  };

  return {
    ...values,
    change,
    submit,
    isSending: sending.isBusy,
    errorOf: (name: keyof Values) => (cleared && !cleared.has(name) && (check(values.get())[name] as string | false)) || undefined,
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
