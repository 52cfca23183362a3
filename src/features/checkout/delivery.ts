import { dataOf } from '@/api/answers';
import { fetchToken, isSignedIn } from '@/api/identity';
import { OrderApi } from '@/api/orders';
import { UserApi } from '@/api/user';
import { holder } from '@/config/holder';
import { KEYS } from '@/config/storageKeys';
import { refreshAddresses } from '@/features/addresses/savedAddresses';
import { keyValue } from '@/platform/keyValue';
import { getAddresses } from '@/storage/addresses';
import type { UserAddress, UserProfile } from '@/store/models';
import { parseJson } from '@/utils/json';
import { emailValidation, type CheckedAddress } from './addressCheck';

export type AddressKind = 'shipping' | 'billing';

/** Where an order goes, and who is told. */
export type DeliveryState = Record<AddressKind, UserAddress> & {
  /** While it holds, `billing` is not read. */
  isBillingSame: boolean;
  /** Newest first. */
  saved: UserAddress[];
  isLoaded: boolean;
  isGuest: boolean;
  /** Null until the shopper types in the e-mail field itself. */
  typedEmail: string | null;
  errors: Partial<Record<AddressKind, CheckedAddress['errors']>> & { email?: string };
};

const NO_ADDRESS: UserAddress = { country: 'India' };
const BOTH: AddressKind[] = ['shipping', 'billing'];
const ignored = () => undefined;

export const billingOf = (state: DeliveryState): UserAddress => (state.isBillingSame ? state.shipping : state.billing);

/** What the e-mail field holds. */
export function emailOf(state: DeliveryState, profile: UserProfile | null): string {
  const own = profile?.email ?? '';
  return state.typedEmail ?? ((emailValidation(own) && (state.shipping.email || billingOf(state).email)) || own);
}

const placeOf = (at: UserAddress) => [at.address1, at.address2 ?? '', at.city, at.pincode ?? at.zipcode ?? at.zip, at.province].join('\n');

/** The address of the last order, else the newest. */
const wantedOf = (saved: UserAddress[], last?: UserAddress) => (last && saved.find((address) => placeOf(address) === placeOf(last))) || saved[0];

const withContact = (address: UserAddress, { email, phone }: UserProfile) =>
  address.id ? address : { ...address, email: address.email || email || '', phone: address.phone || phone || '' };

export const rememberGuestAddress = (address: UserAddress): void => void keyValue.set(KEYS.guestShippingAddress, JSON.stringify(address)).catch(ignored);

/** Without its id, which belonged to the account of another checkout. */
async function lastGuestAddress(): Promise<UserAddress | null> {
  const last = parseJson<UserAddress>(await keyValue.get(KEYS.guestShippingAddress));
  return last && { ...last, id: undefined, full_name: last.full_name || `${last.first_name ?? ''} ${last.last_name ?? ''}` };
}

async function postAddress(typed: UserAddress): Promise<UserAddress> {
  const { first_name, last_name, phone, address1, address2 = '', city, province, zipcode } = typed;
  const place = { address1, address2, city, province, zipcode, company: '', country: typed.country || 'India' };
  const saved = await dataOf(UserApi.addNewAddress({ first_name, last_name, phone, ...place, country_code: typed.country_code || '+91' }));
  // The backend keeps neither the full name nor the e-mail, and a guest's next attempt is checked for both.
  return { ...typed, ...Object.fromEntries(Object.entries(saved).filter(([, value]) => value !== null && value !== '')) };
}

/** One checkout's addresses. They stand outside React's state, so that a key stroke redraws only what shows it. */
export function createDelivery() {
  const isGuest = !isSignedIn();
  const { get, set, subscribe } = holder<DeliveryState>({
    shipping: NO_ADDRESS,
    billing: NO_ADDRESS,
    isBillingSame: true,
    saved: [],
    isLoaded: isGuest,
    isGuest,
    typedEmail: null,
    errors: {},
  });
  const change = (part: Partial<DeliveryState>) => set({ ...get(), ...part });

  /** What the shopper has set since the load began: its answers leave that alone. */
  const touched = new Set<AddressKind>();
  let justAdded: AddressKind | undefined;
  let loads = 0;
  let loading = Promise.resolve();

  function pick(kinds: AddressKind[], address: UserAddress) {
    change(Object.fromEntries(kinds.filter((kind) => !touched.has(kind)).map((kind) => [kind, address])));
  }

  async function loadForGuest(isFirst: boolean) {
    // Back from another screen, her account has ended, and what was saved in it.
    if (!isFirst) return change({ saved: [], shipping: { ...get().shipping, id: undefined }, billing: { ...get().billing, id: undefined } });
    const last = await lastGuestAddress();
    if (last) pick(['shipping'], last);
  }

  async function loadSaved(isFirst: boolean, isNewest: () => boolean) {
    keyValue.remove(KEYS.guestShippingAddress).catch(ignored);
    const asked = Promise.all([refreshAddresses(), isFirst ? dataOf(OrderApi.getLastOrdersAddress()).catch(ignored) : undefined]);
    const stored = isFirst ? (await getAddresses()).reverse() : [];
    if (stored.length) {
      change({ saved: stored });
      pick(BOTH, stored[0]);
    }
    const [saved, last] = await asked;
    if (!saved || !isNewest()) return;
    const isChanged = isFirst || JSON.stringify(saved) !== JSON.stringify(get().saved);
    change({ saved });
    if (isChanged && (saved.length || stored.length)) pick(justAdded ? [justAdded] : BOTH, wantedOf(saved, last) ?? NO_ADDRESS);
    justAdded = undefined;
  }

  async function load() {
    const turn = ++loads;
    touched.clear();
    change({ isGuest: !(await fetchToken()) });
    await (get().isGuest ? loadForGuest(turn === 1) : loadSaved(turn === 1, () => turn === loads)).catch(ignored);
    change({ isLoaded: true });
  }

  return {
    get,
    subscribe,
    /** On opening and on every return. A failure leaves what is there. */
    load: () => (loading = load()),
    whenLoaded: () => loading,
    setAddress(kind: AddressKind, address: UserAddress) {
      touched.add(kind);
      change({ [kind]: address });
    },
    /** The next load chooses the new address for this kind. */
    setJustAdded: (kind: AddressKind) => void (justAdded = kind),
    setErrors: (errors: DeliveryState['errors']) => change({ errors: { ...get().errors, ...errors } }),
    typeEmail: (typedEmail: string) => change({ typedEmail, errors: { ...get().errors, email: '' } }),
    setBillingSame(isBillingSame: boolean) {
      const { saved, shipping, errors } = get();
      change({ isBillingSame, billing: saved[0] ?? (get().isGuest ? NO_ADDRESS : shipping), errors: { ...errors, billing: {} } });
    },
    /** Fills the empty contact fields of an address that is being typed. */
    takeContact: (profile: UserProfile) => change({ shipping: withContact(get().shipping, profile), billing: withContact(get().billing, profile) }),
    /** Saves a typed address in the shopper's account, and resolves with it as it is then. */
    async save(kind: AddressKind, typed: UserAddress): Promise<UserAddress> {
      const address = await postAddress(typed);
      touched.add(kind);
      change({ [kind]: address, saved: [address, ...get().saved] });
      return address;
    },
  };
}

export type Delivery = ReturnType<typeof createDelivery>;
