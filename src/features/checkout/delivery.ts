import { dataOf, isUndecided } from '@/api/answers';
import { fetchToken, isSignedIn } from '@/api/identity';
import { OrderApi } from '@/api/orders';
import { KEYS } from '@/config/storageKeys';
import { addAddress, asSaved } from '@/features/addresses/addAddress';
import { addressDraft, type AddressErrors } from '@/features/addresses/addressDraft';
import { INDIA, INDIA_CODE, nameOf, pincodeOf } from '@/features/addresses/addressHelpers';
import { refreshAddresses, reloadAddresses } from '@/features/addresses/refreshAddresses';
import { emailValidation } from '@/features/addresses/sharedRules';
import { keyValue } from '@/platform/keyValue';
import type { UserAddress, UserProfile } from '@/records';
import { getAddresses } from '@/shopper/addresses';
import { holder } from '@/utils/holder';
import { isAmong, isSameId } from '@/utils/ids';
import { parseJson } from '@/utils/json';
import { withTimeout } from '@/utils/withTimeout';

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
/** After this time the shop isn't asked again, and the addresses are shown even if it isn't known where the last order went. */
const LONGEST_WAIT_MS = 5000;
const REPEAT_MS = 1500;
const ignored = () => undefined;

export const billingOf = (state: DeliveryState): UserAddress => (state.isBillingSame ? state.shipping : state.billing);

/** The text of the e-mail field: what was typed there, otherwise the e-mail of the profile or of an address. */
export function emailOf(state: DeliveryState, profile: UserProfile | null): string {
  const own = profile?.email ?? '';
  return state.typedEmail ?? ((emailValidation(own) && (state.shipping.email || billingOf(state).email)) || own);
}

const isBlank = ({ id, full_name, address1, address2, zipcode, city }: UserAddress) => !(id || full_name || address1 || address2 || zipcode || city);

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

/**
 * Repeats a request until the shop answers or refuses, whether it fails or stays without an answer. After the longest wait only the first
 * one is still waited for, as it may just be slow.
 */
const untilAnswered = <Answer>(request: () => Promise<Answer>) =>
  new Promise<Answer | undefined>((resolve) => {
    const end = (answer?: Answer) => {
      clearInterval(repeat);
      clearTimeout(limit);
      resolve(answer);
    };
    const ask = () => request().then(end, (error: unknown) => void (!isUndecided(error) && end()));
    const repeat = setInterval(ask, REPEAT_MS);
    const first = ask();
    const limit = setTimeout(() => {
      clearInterval(repeat);
      first.then(() => end());
    }, LONGEST_WAIT_MS);
  });

/** Where the last order went. */
const getLastAddress = () => dataOf(OrderApi.getLastOrdersAddress());

/** The saved addresses. Only a device that has none needs the shop's answer, as the others show what they have. */
const fetchSaved = async () => ((await getAddresses()).length ? refreshAddresses() : untilAnswered(reloadAddresses));

async function postAddress(typed: UserAddress): Promise<UserAddress> {
  const { first_name, last_name, phone, address1, address2 = '', city, province, zipcode } = typed;
  const place = { address1, address2, city, province, zipcode, company: '', country: typed.country || INDIA };
  const saved = await dataOf(addAddress({ first_name, last_name, phone, ...place, country_code: typed.country_code || INDIA_CODE }));
  // The backend returns neither the full name nor the e-mail, but both are checked again at a guest's next attempt.
  return asSaved(typed, saved);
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

  /** The addresses that were just added. The shop's list may be a moment behind. */
  let added: UserAddress['id'][] = [];

  let hasLoaded = false;
  let loading = Promise.resolve();

  const chosenKinds: AddressKind[] = startsAtOldest ? ['shipping'] : BOTH;

  /** Selects an address where nothing has been chosen or typed. */
  function select(kinds: AddressKind[], address: UserAddress) {
    for (const kind of kinds.filter((each) => isBlank(drafts[each].get()))) drafts[kind].setAddress(address);
  }

  async function loadForGuest() {
    if (!hasLoaded) {
      const last = startsAtOldest ? null : await lastGuestAddress();
      if (last) select(['shipping'], last);
      return;
    }
    // The guest comes back from another screen: her account has ended, and the addresses saved in it are gone.
    change({ saved: [] });
    BOTH.forEach((kind) => drafts[kind].change({ id: undefined }));
  }

  /**
   * Selects the address that the last order went to. Nothing is shown before that one is known, as the shopper may have scrolled
   * on when it comes, and the order would go to another address than the one that she has read.
   */
  async function selectFirst(request: ReturnType<typeof fetchSaved>) {
    const lastAddress = startsAtOldest ? undefined : withTimeout(LONGEST_WAIT_MS, untilAnswered(getLastAddress));
    const [answer, last] = await Promise.all([withTimeout(LONGEST_WAIT_MS, request), lastAddress]);
    const known = answer ?? (await getAddresses()).reverse();
    // That she has no address is certain only when the shop says so.
    const saved = known.length ? known : ((await request) ?? []);
    if (saved.length) select(chosenKinds, startsAtOldest ? saved[saved.length - 1] : wantedOf(saved, last ?? undefined));
    change({ saved, isLoaded: true });
  }

  async function loadSaved() {
    keyValue.remove(KEYS.guestShippingAddress).catch(ignored);
    const request = hasLoaded ? refreshAddresses() : fetchSaved();
    if (isBlank(drafts.shipping.get())) await selectFirst(request);
    const before = addresses();
    const listed = await request;
    if (!listed) return;
    added = added.filter((id) => !listed.some((address) => isSameId(address.id, id)));
    const saved = [...held.get().saved.filter(({ id }) => isAmong(id, added)), ...listed];
    // Only an address that no longer exists is replaced. One that was chosen after the request may be missing from its answer.
    const isGone = (kind: AddressKind) => isSameId(before[kind].id, drafts[kind].get().id) && !saved.some(({ id }) => isSameId(id, before[kind].id));
    for (const kind of chosenKinds.filter(isGone)) drafts[kind].setAddress(NO_ADDRESS);
    if (saved.length) select(chosenKinds, saved[startsAtOldest ? saved.length - 1 : 0]);
    change({ saved });
  }

  async function load() {
    const hasAccount = !!(await fetchToken());
    change({ isGuest: !hasAccount, isLoaded: !hasAccount || hasLoaded });
    await (hasAccount ? loadSaved() : loadForGuest()).catch(ignored);
    hasLoaded = true;
    change({ isLoaded: true });
  }

  return {
    drafts,
    get: (): DeliveryState => ({ ...held.get(), ...addresses() }),
    subscribe(listener: () => void) {
      const unsubscribes = [held, drafts.shipping, drafts.billing].map(({ subscribe }) => subscribe(listener));
      return () => unsubscribes.forEach((unsubscribe) => unsubscribe());
    },
    /** To be called whenever the checkout becomes visible. If it fails, the addresses stay as they are. It waits for an earlier load. */
    load: () => (loading = loading.then(load)),
    /** Lists an address that was added on another screen, and selects it. If it `isLate`, she is back already and may have chosen another. */
    takeAdded(kind: AddressKind, address: UserAddress, isLate = false) {
      added.push(address.id);
      if (!isLate) drafts[kind].setAddress(address);
      change({ saved: [address, ...held.get().saved.filter(({ id }) => !isSameId(id, address.id))] });
    },
    /** Shows an address that was edited on another screen as it is now. */
    takeEdited(address: UserAddress) {
      for (const kind of BOTH.filter((each) => isSameId(drafts[each].get().id, address.id))) drafts[kind].setAddress(address);
      change({ saved: held.get().saved.map((old) => (isSameId(old.id, address.id) ? address : old)) });
    },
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
        const { email, phone } = drafts[kind].get();
        drafts[kind].change({ ...(!email && profile.email && { email: profile.email }), ...(!phone && profile.phone && { phone: profile.phone }) });
      }
    },
    /** Saves a typed address in the shopper's account, and resolves with the saved address. */
    async save(kind: AddressKind, typed: UserAddress, post = postAddress): Promise<UserAddress> {
      const { isGuest } = held.get();
      const saved = await post(typed);
      // The shop may write the number with its dialling code. A guest's address is checked again at her next attempt, so hers stays as
      // typed. Any other stays as the shop lists it, as her next order is compared with this one.
      const address = isGuest ? { ...saved, phone: typed.phone, zipcode: typed.zipcode } : saved;
      // It belongs to an account that ends with her checkout.
      if (!isGuest) added.push(address.id);
      drafts[kind].setAddress(address);
      change({ saved: [address, ...held.get().saved] });
      return address;
    },
  };
}

export type Delivery = ReturnType<typeof createDelivery>;
