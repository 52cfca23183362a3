import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { GenericButton } from '@/components/buttons';
import { go } from '@/navigation/go';
import { INK } from '@/utils/colors';
import { showAlert } from '@/utils/toast';

/** The looks and states of one component, by name. */
export type Looks = Record<string, ReactNode>;
/** A family of components. */
export type Stories = Record<string, Looks>;

/** Holds what a story's component leaves to its screen. */
export function Held<Value>({ initial, children }: { initial: Value; children: (value: Value, change: (value: Value) => void) => ReactNode }) {
  const [value, setValue] = useState(initial);
  return children(value, setValue);
}

/** The app's own ways, for screens on the stage. */
export const realGo = { ...go };

// No screens here: a toast tells where a press would lead.
const tell = (route: string) => showAlert(route, true);
Object.assign(go, { to: tell, push: tell, replace: tell, back: () => tell('Back') });

const HOME = { id: 1, first_name: 'Asha', last_name: 'Rao', address1: '12', address2: 'Palm Grove', city: 'Mumbai', province: 'Maharashtra', zipcode: '400050' };
const ACCOUNT = { address: { addresses: [HOME] }, settings: {}, zenno: {} };

/** A shopper with one address, and so much in the cart and the wishlist. */
export function Shopper({ cart = 3, wishes = 12, children }: { cart?: number; wishes?: number; children: ReactNode }) {
  const [store] = useState(() => createStore(() => ({ cart: { items: Array(cart).fill({}), wishlistItems: Array(wishes).fill({}) }, ...ACCOUNT })));
  return <Provider store={store}>{children}</Provider>;
}

export const Opener = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <GenericButton title={title} customStyles={{ marginHorizontal: 16 }} textColor="white" backgroundColor={INK} borderRadius={6} onPress={onPress} />
);

/** What lies over the screen, behind a button that opens it. */
export const opened = (title: string, draw: (close: () => void) => ReactNode) => (
  <Held initial={false}>
    {(isOpen, change) => (
      <View>
        <Opener title={title} onPress={() => change(true)} />
        {isOpen && draw(() => change(false))}
      </View>
    )}
  </Held>
);
