import { dataOf } from '@/api/answers';
import { fetchToken, isSignedIn } from '@/api/identity';
import { OrderApi } from '@/api/orders';
import { UserApi } from '@/api/user';
import { KEYS } from '@/config/storageKeys';
import { addressDraft, type AddressErrors } from '@/features/addresses/addressDraft';
import { INDIA, INDIA_CODE, nameOf, pincodeOf } from '@/features/addresses/addressHelpers';
import { refreshAddresses } from '@/features/addresses/refreshAddresses';
import { keyValue } from '@/platform/keyValue';
import type { UserAddress, UserProfile } from '@/records';
import { getAddresses } from '@/shopper/addresses';
import { holder } from '@/utils/holder';
import { parseJson } from '@/utils/json';
import { emailValidation } from './addressCheck';

export type AddressKind = 'shipping' | 'billing';

/** The addresses and the e-mail of a checkout. */
export type DeliveryState = Record<AddressKind, UserAddress> & {
  /** If true, the shipping address is also the billing address, and `billing` is ignored. */
  isBillingSame: boolean;
  /** The saved addresses, newest first. */
  saved: UserAddress[];
  isLoaded: boolean;
  isGuest: boolean;
  /** Null until the shopper types in the e-mail field itself. */
  typedEmail: string | null;
  emailError: string;
};

export type DeliveryErrors = Partial<Record<AddressKind, AddressErrors>> & { email?: string };

const NO_ADDRESS: UserAddress = { country: INDIA };
const BOTH: AddressKind[] = ['shipping', 'billing'];
const ignored = () => undefined;

export const billingOf = (state: DeliveryState): UserAddress => (state.isBillingSame ? state.shipping : state.billing);

/** The text of the e-mail field: what was typed there, otherwise the e-mail of the profile or of an address. */
export function emailOf(state: DeliveryState, profile: UserProfile | null): string {
  const own = profile?.email ?? '';
  return state.typedEmail ?? ((emailValidation(own) && (state.shipping.email || billingOf(state).email)) || own);
}

const placeOf = (at: UserAddress) => [at.address1, at.address2 ?? '', at.city, at.pincode ?? pincodeOf(at), at.province].join('\n');

/** The saved address that the last order went to, otherwise the newest. */
const wantedOf = (saved: UserAddress[], last?: UserAddress) => (last && saved.find((address) => placeOf(address) === placeOf(last))) || saved[0];

export const rememberGuestAddress = (address: UserAddress): void =>
  void keyValue.set(KEYS.guestShippingAddress, JSON.stringify(address)).catch(ignored);

/** The address that a guest used last. Its id is removed, as it belonged to the account of an earlier checkout. */
async function lastGuestAddress(): Promise<UserAddress | null> {
  const last = parseJson<UserAddress>(await keyValue.get(KEYS.guestShippingAddress));
  return last && { ...last, id: undefined, full_name: last.full_name || nameOf(last) };
}

async function postAddress(typed: UserAddress): Promise<UserAddress> {
  const { first_name, last_name, phone, address1, address2 = '', city, province, zipcode } = typed;
  const place = { address1, address2, city, province, zipcode, company: '', country: typed.country || INDIA };
  const saved = await dataOf(UserApi.addNewAddress({ first_name, last_name, phone, ...place, country_code: typed.country_code || INDIA_CODE }));
  // The backend returns neither the full name nor the e-mail, but both are checked again at a guest's next attempt.
  return { ...typed, ...Object.fromEntries(Object.entries(saved).filter(([, value]) => value !== null && value !== '')) };
}

/**
 * The addresses of one checkout. They are kept outside React's state, so that a keystroke rerenders only what shows it.
 * `startsAtOldest` selects the address that was saved first, whatever was used last, and no billing address.
 */
export function createDelivery({ startsAtOldest = false } = {}) {
  const isGuest = !isSignedIn();
  const drafts = { shipping: addressDraft(NO_ADDRESS), billing: addressDraft(NO_ADDRESS) };
  const held = holder<Omit<DeliveryState, AddressKind>>({
    isBillingSame: true,
    saved: [],
    isLoaded: isGuest,
    isGuest,
    typedEmail: null,
    emailError: '',
  });
  const change = (part: Partial<DeliveryState>) => held.set({ ...held.get(), ...part });
  const addresses = () => ({ shipping: drafts.shipping.get(), billing: drafts.billing.get() });

  /** The addresses as the last load found or set them. If one differs, the shopper has changed it, and no late answer replaces it. */
  let loaded = addresses();
  const isUntouched = (kind: AddressKind) => drafts[kind].get() === loaded[kind];
  let justAdded: AddressKind | undefined;
  let hasBegun = false;
  let loading = Promise.resolve();

  function pick(kinds: AddressKind[], address: UserAddress) {
    for (const kind of kinds.filter(isUntouched)) {
      loaded[kind] = address;
      drafts[kind].setAddress(address);
    }
  }

  const chosenKinds: AddressKind[] = startsAtOldest ? ['shipping'] : BOTH;
  const wanted = (saved: UserAddress[], last?: UserAddress) => (startsAtOldest ? saved.at(-1) : wantedOf(saved, last)) ?? NO_ADDRESS;

  async function loadForGuest(isFirst: boolean) {
    if (isFirst) return startsAtOldest ? undefined : pick(['shipping'], (await lastGuestAddress()) ?? loaded.shipping);
    // The guest comes back from another screen: her account has ended, and the addresses saved in it are gone.
    change({ saved: [] });
    BOTH.forEach((kind) => drafts[kind].change({ id: undefined }));
  }

  async function loadSaved(isFirst: boolean) {
    const added = justAdded;
    keyValue.remove(KEYS.guestShippingAddress).catch(ignored);
    const requests = Promise.all([
      refreshAddresses(),
      isFirst && !startsAtOldest ? dataOf(OrderApi.getLastOrdersAddress()).catch(ignored) : undefined,
    ]);
    const stored = isFirst ? (await getAddresses()).reverse() : [];
    if (stored.length) {
      pick(chosenKinds, wanted(stored));
      change({ saved: stored });
    }
    const [saved, last] = await requests;
    if (!saved) return;
    // If no address was saved on another screen, the shopper's choice stays.
    const isChanged = isFirst || added || JSON.stringify(saved) !== JSON.stringify(held.get().saved);
    if (isChanged && (saved.length || stored.length)) pick(added ? [added] : chosenKinds, wanted(saved, last));
    if (justAdded === added) justAdded = undefined;
    change({ saved });
  }

  async function load() {
    const isFirst = !hasBegun;
    hasBegun = true;
    loaded = addresses();
    change({ isGuest: !(await fetchToken()) });
    await (held.get().isGuest ? loadForGuest(isFirst) : loadSaved(isFirst)).catch(ignored);
    change({ isLoaded: true });
  }

  return {
    drafts,
    get: (): DeliveryState => ({ ...held.get(), ...addresses() }),
    subscribe(listener: () => void) {
      const unsubscribes = [held, drafts.shipping, drafts.billing].map(({ subscribe }) => subscribe(listener));
      return () => unsubscribes.forEach((unsubscribe) => unsubscribe());
    },
    /**
     * To be called whenever the checkout becomes visible. If it fails, the addresses stay as they are. It waits for an earlier
     * load, as only the first one looks up where the last order went.
     */
    load: () => (loading = loading.then(load)),
    whenLoaded: () => loading,
    /** Makes the next load select the new address, as this kind of address. */
    setJustAdded: (kind: AddressKind) => void (justAdded = kind),
    setErrors(errors: DeliveryErrors) {
      BOTH.forEach((kind) => drafts[kind].setErrors(errors[kind] ?? {}));
      change({ emailError: errors.email ?? '' });
    },
    typeEmail: (typedEmail: string) => change({ typedEmail, emailError: '' }),
    setBillingSame(isBillingSame: boolean) {
      drafts.billing.setAddress(held.get().saved[0] ?? (held.get().isGuest ? NO_ADDRESS : drafts.shipping.get()));
      change({ isBillingSame });
    },
    /** Fills the empty e-mail and phone fields of unsaved addresses. */
    takeContact(profile: UserProfile) {
      for (const kind of BOTH.filter((each) => !drafts[each].get().id)) {
        const [{ email, phone }, wasUntouched] = [drafts[kind].get(), isUntouched(kind)];
        drafts[kind].change({ ...(!email && profile.email && { email: profile.email }), ...(!phone && profile.phone && { phone: profile.phone }) });
        if (wasUntouched) loaded[kind] = drafts[kind].get();
      }
    },
    /** Saves a typed address in the shopper's account, and resolves with the saved address. */
    async save(kind: AddressKind, typed: UserAddress, post = postAddress): Promise<UserAddress> {
      const address = await post(typed);
      drafts[kind].setAddress(address);
      change({ saved: [address, ...held.get().saved] });
      return address;
    },
  };
}

export type Delivery = ReturnType<typeof createDelivery>;
