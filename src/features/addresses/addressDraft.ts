import type { TextInput } from 'react-native';
import type { Fields } from '@/components/forms';
import type { UserAddress } from '@/records';
import { holder } from '@/utils/holder';

/** The message under each field; an empty or missing one shows nothing. */
export type AddressErrors = Partial<Record<string, string>>;

/** The form that the address fields read and change: an `addressDraft`, or a `useForm` of an address. */
export type AddressForm = Fields<UserAddress>;

export type AddressDraft = ReturnType<typeof addressDraft>;

/**
 * A chosen or typed address, for screens that check it by their own rules. It is kept outside React's state, so that a
 * keystroke rerenders only its own field. Create it with `useState(() => addressDraft(…))` and read it with `useHeld`.
 */
export function addressDraft(initial: UserAddress = {}) {
  const held = holder({ address: initial, errors: {} as AddressErrors });
  const inputs = new Map<keyof UserAddress, TextInput | null>();
  return {
    subscribe: held.subscribe,
    get: () => held.get().address,
    /** Changes some fields and removes their messages. */
    change(part: Partial<UserAddress>) {
      const { address, errors } = held.get();
      held.change({ address: { ...address, ...part }, errors: Object.fromEntries(Object.entries(errors).filter(([name]) => !(name in part))) });
    },
    /** Replaces the whole address and removes all messages. */
    setAddress: (address: UserAddress) => held.change({ address, errors: {} }),
    /** Each message stays until its field is edited. */
    setErrors: (errors: AddressErrors) => held.change({ errors }),
    addError: (name: keyof UserAddress, message: string) => held.change({ errors: { ...held.get().errors, [name]: message } }),
    errorOf: (name: keyof UserAddress) => held.get().errors[name] || undefined,
    keepInput: (name: keyof UserAddress, input: TextInput | null) => void inputs.set(name, input),
    /** Focuses the topmost text field that has a message, which scrolls it into view. */
    focusFirstError: () => [...inputs].find(([name, input]) => input && held.get().errors[name])?.[1]?.focus(),
  };
}
