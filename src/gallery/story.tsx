import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { GenericButton } from '@/components/buttons';
import { go } from '@/navigation/go';
import { INK } from '@/utils/colors';
import { showAlert } from '@/utils/toast';

/** The variants of one component, by name. */
export type Variants = Record<string, ReactNode>;
/** The components of one family, by name. */
export type Stories = Record<string, Variants>;

/** Keeps a value that the story's component leaves to its parent. */
export function Stateful<Value>({ initial, children }: { initial: Value; children: (value: Value, change: (value: Value) => void) => ReactNode }) {
  const [value, setValue] = useState(initial);
  return children(value, setValue);
}

/** The app's real navigation, for stories that open whole screens. */
export const realGo = { ...go };

// All other stories have no screens to open, so a toast shows the route that a press would open.
const showRoute = (route: string) => showAlert(route, true);
Object.assign(go, { to: showRoute, push: showRoute, replace: showRoute, back: () => showRoute('Back') });

const HOME = {
  id: 1,
  first_name: 'Asha',
  last_name: 'Rao',
  address1: '12',
  address2: 'Palm Grove',
  city: 'Mumbai',
  province: 'Maharashtra',
  zipcode: '400050',
};
const ACCOUNT = { address: { addresses: [HOME] }, settings: {}, zenno: {} };

/** Gives a story's component a shopper with one address, and with this many products in the cart and the wishlist. */
export function Shopper({ cart = 3, wishes = 12, children }: { cart?: number; wishes?: number; children: ReactNode }) {
  const [store] = useState(() => createStore(() => ({ cart: { items: Array(cart).fill({}), wishlistItems: Array(wishes).fill({}) }, ...ACCOUNT })));
  return <Provider store={store}>{children}</Provider>;
}

export const Opener = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <GenericButton title={title} customStyles={{ marginHorizontal: 16 }} textColor="white" backgroundColor={INK} borderRadius={6} onPress={onPress} />
);

/** For components that cover the screen, such as sheets: shows a button that opens them. */
export const opened = (title: string, render: (close: () => void) => ReactNode) => (
  <Stateful initial={false}>
    {(isOpen, change) => (
      <View>
        <Opener title={title} onPress={() => change(true)} />
        {isOpen && render(() => change(false))}
      </View>
    )}
  </Stateful>
);
