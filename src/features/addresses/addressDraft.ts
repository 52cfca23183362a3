import type { TextInput } from 'react-native';
import type { Fields } from '@/components/forms';
import type { UserAddress } from '@/records';
import { holder } from '@/utils/holder';

/** The message under each field; an empty or missing one shows nothing. */
export type AddressErrors = Partial<Record<string, string>>;

/** What the address fields write into: an `addressDraft`, or a `useForm` of an address. */
export type AddressForm = Fields<UserAddress>;

export type AddressDraft = ReturnType<typeof addressDraft>;

/**
 * An address that is chosen or typed, for an owner that checks it by rules of its own. It lives outside React, so that
 * a keystroke redraws its field alone: keep it with `useState(() => addressDraft(…))`.
 */
export function addressDraft(initial: UserAddress = {}) {
  const held = holder({ address: initial, errors: {} as AddressErrors });
  const inputs = new Map<keyof UserAddress, TextInput | null>();
  return {
    subscribe: held.subscribe,
    get: () => held.get().address,
    /** Sets some fields and takes their messages away. */
    change(part: Partial<UserAddress>) {
      const { address, errors } = held.get();
      held.change({ address: { ...address, ...part }, errors: Object.fromEntries(Object.entries(errors).filter(([name]) => !(name in part))) });
    },
    /** Another address altogether, without messages. */
    setAddress: (address: UserAddress) => held.change({ address, errors: {} }),
    /** Each message stays until its field is edited. */
    setErrors: (errors: AddressErrors) => held.change({ errors }),
    addError: (name: keyof UserAddress, message: string) => held.change({ errors: { ...held.get().errors, [name]: message } }),
    errorOf: (name: keyof UserAddress) => held.get().errors[name] || undefined,
    keepInput: (name: keyof UserAddress, input: TextInput | null) => void inputs.set(name, input),
    /** Brings the topmost text field with a message into view. */
    focusFirstError: () => [...inputs].find(([name, input]) => input && held.get().errors[name])?.[1]?.focus(),
  };
}
