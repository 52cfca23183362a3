/*
 * Draws the address part of the checkout: the e-mail field, the shipping address with its "same
 * as" box, and the billing address. All of them read the one `delivery` object through `useHeld`
 * with small selectors and write back through its methods. Typed text therefore lives in
 * `delivery` and outlasts a block that is taken off the screen.
 */
import { StyleSheet, View } from 'react-native';
import { CheckComp } from '@/components/choices/CheckComp';
import { SectionTitle } from '@/components/display/SectionTitle';
import { InputBox } from '@/components/inputs/InputBox';
import { AddressSection } from '@/features/addresses/AddressSection';
import { emailOf, type AddressKind, type Delivery } from '@/features/checkout/delivery';
import { useAppSelector } from '@/store';
import { useHeld } from '@/utils/holder';
import { getDynamicWidth } from '@/utils/sizing';

type PartProps = { delivery: Delivery; isLoyalty?: boolean };

const useProfile = () => useAppSelector((state) => state.settings.userProfile);

/** Shown when neither the profile nor an address form contains an e-mail address. */
export function EmailField({ delivery }: PartProps) {
  const profile = useProfile();
  const error = useHeld(delivery, ({ emailError }) => emailError);
  // Null hides the field, while an empty string shows it empty; hence the strict comparison with
  // null further down.
  const email = useHeld(delivery, (state) => {
    // True for a shopper with no e-mail in the profile who has saved addresses and has chosen one
    // with an id for shipping. While the shipping address has no id this stays false.
    const isAsked = !profile?.email && state.saved.length > 0 && !!state.shipping.id;
    // An error or typed text keeps the field in place. Clearing it leaves `typedEmail` as '' and
    // not null, so it doesn't vanish under the shopper's fingers.
    return isAsked || state.emailError || state.typedEmail !== null ? emailOf(state, profile) : null;
  });
  if (email === null) return null;
  return (
    <View style={styles.email}>
      <InputBox
        title="Enter Your Email*"
        placeholder="eg: asha@example.com"
        keyboardType="email-address"
        value={email}
        errorText={error}
        textChange={(text) => delivery.typeEmail(text.trim())}
      />
    </View>
  );
}

/**
 * Serves both kinds: `kind` picks the draft and the address whose id is looked at. `isGuest` is
 * passed on as true for shipping alone, but `typesInPlace` follows the guest state for both.
 */
function Address({ delivery, isLoyalty, kind }: PartProps & { kind: AddressKind }) {
  const isShipping = kind === 'shipping';
  const saved = useHeld(delivery, (state) => state.saved);
  const isLoaded = useHeld(delivery, (state) => state.isLoaded);
  const isGuest = useHeld(delivery, (state) => state.isGuest);
  // While this address is being typed its form stays, even if the other address was saved meanwhile.
  const isTyped = useHeld(delivery, (state) => state.isLoaded && !state[kind].id);
  return (
    <>
      <SectionTitle title={isShipping ? 'Shipping Address' : 'Billing Address'} isLoyalty={isLoyalty} />
      <AddressSection
        draft={delivery.drafts[kind]}
        addressList={isTyped ? [] : saved}
        addressLoaded={isLoaded}
        profile={useProfile()}
        isGuest={isShipping && isGuest}
        typesInPlace={isGuest}
        isShipping={isShipping}
        isLoyalty={isLoyalty}
        setJustUpdatedType={delivery.takeAdded}
        onAddressEdited={delivery.takeEdited}
      />
    </>
  );
}

export function ShippingAddress({ delivery, isLoyalty }: PartProps) {
  const isSame = useHeld(delivery, ({ isBillingSame }) => isBillingSame);
  return (
    <>
      <Address delivery={delivery} isLoyalty={isLoyalty} kind="shipping" />
      <CheckComp
        title="Billing address same as shipping?"
        active={isSame}
        setActive={delivery.setBillingSame}
        isLoyalty={isLoyalty}
        customStyles={styles.same}
      />
    </>
  );
}

export function BillingAddress(props: PartProps) {
  // The hook runs on each render and its result alone picks the branch, so hook order is kept when
  // the box is ticked or cleared.
  return useHeld(props.delivery, ({ isBillingSame }) => isBillingSame) ? null : <Address {...props} kind="billing" />;
}

const styles = StyleSheet.create({
  email: { paddingHorizontal: getDynamicWidth(16), paddingVertical: getDynamicWidth(12) },
  same: { marginBottom: getDynamicWidth(4), paddingHorizontal: getDynamicWidth(16) },
});
