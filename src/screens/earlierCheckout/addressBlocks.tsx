/*
 * Draws the address part of the checkout: shipping as a list of saved addresses or a form for a
 * new one, and billing as a checkbox with a second form. The addresses live in the two drafts of
 * `delivery`, not in these components, which read them through `useHeld` and replace them with
 * `setAddress`. A shipping draft with an id is a chosen saved address and shows the list; one
 * without an id shows the form. Replacing the draft is therefore what switches the view.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Confirm } from '@/components/alerts';
import { AppText } from '@/components/AppText';
import { Title } from '@/components/choices/Title';
import { InputBox } from '@/components/inputs/InputBox';
import { Spinner } from '@/components/spinners/Spinner';
import type { AddressDraft } from '@/features/addresses/addressDraft';
import { CountryField, PhoneField, PincodeField, SideBySide, StateField, TextField } from '@/features/addresses/fields';
import { usePincodeLookup } from '@/features/addresses/usePincodeLookup';
import { emailOf, type AddressKind, type Delivery } from '@/features/checkout/delivery';
import { AddressItems } from '@/features/claims/AddressItems';
import { ChevronLeftIcon } from '@/icons/features/navigation';
import type { UserAddress } from '@/records';
import { store, useAppSelector } from '@/store';
import { setSignedAction, SIGN_IN } from '@/store/actions';
import { PINK } from '@/utils/colors';
import { useHeld } from '@/utils/holder';
import { getDynamicWidth } from '@/utils/sizing';
import { blankAddress } from './addressRules';

const useProfile = () => useAppSelector((state) => state.settings.userProfile);

/**
 * The test ids of the fields by kind of address. `state` and `stateAbroad` both go to the one
 * state field. They are equal for billing but differ for shipping, so a test of the shipping form
 * has to know which of the two is displayed.
 */
const TEST_IDS = {
  shipping: {
    ...{
      name: 'checkout_address_name_input',
      code: 'address_isd_down_arrow',
      phone: 'checkout_address_phone_input',
      email: 'checkout_address_email_input',
    },
    ...{ pincode: 'checkout_address_pincode_input', city: 'checkout_address_city_input', state: 'checkout_address_state_dropdown' },
    stateAbroad: 'checkout_address_state_input',
  },
  billing: {
    ...{
      name: 'checkout_billing_address_name',
      code: 'checkout_billing_isd_button',
      phone: 'checkout_billing_address_phone',
      email: 'checkout_billing_address_email',
    },
    ...{ pincode: 'checkout_billing_address_pincode', city: 'checkout_billing_address_city', state: 'checkout_billing_address_state' },
    stateAbroad: 'checkout_billing_address_state',
  },
};

/** The fields that both address forms begin with. */
function ContactAndPlace({ form, kind }: { form: AddressDraft; kind: AddressKind }) {
  const ids = TEST_IDS[kind];
  const lookup = usePincodeLookup(form);
  // Warns about a shipping number of more than 10 characters, but only while the form has no phone
  // error of its own, so that one message shows at a time. "98765432101" has 11 characters and
  // gets the warning, "9876543210" doesn't.
  const isTooLong = useHeld(form, ({ phone }) => kind === 'shipping' && (phone ?? '').length > 10 && !form.errorOf('phone'));
  return (
    <>
      <TextField form={form} name="full_name" placeholder="Full Name*" testID={ids.name} />
      <PhoneField
        form={form}
        placeholder="Enter 10 digit mobile number"
        testID={ids.phone}
        codeTestID={ids.code}
        errorText={isTooLong ? 'Invalid mobile number' : ''}
      />
      <TextField
        form={form}
        name="email"
        placeholder="Email"
        testID={ids.email}
        keyboardType="email-address"
        autoCapitalize="none"
        tidy={(text) => text.trim().toLowerCase()}
      />
      <PincodeField form={form} lookup={lookup} placeholder="Pincode" testID={ids.pincode} />
      <SideBySide
        left={<TextField form={form} name="city" placeholder="Town / City" testID={ids.city} />}
        right={<StateField form={form} testID={ids.state} abroad={{ placeholder: 'State/Province', testID: ids.stateAbroad }} />}
      />
    </>
  );
}

/** Asks for an e-mail address if the profile has none. */
function EmailField({ delivery }: { delivery: Delivery }) {
  const profile = useProfile();
  // Null means that the field isn't needed. It is needed if the profile has no e-mail, if there is
  // an error to show, or once something was typed. `typedEmail` is compared with null and not
  // tested for truth: otherwise the field could vanish under the shopper's fingers as soon as she
  // clears it.
  const email = useHeld(delivery, (state) => (!profile?.email || state.emailError || state.typedEmail !== null ? emailOf(state, profile) : null));
  const error = useHeld(delivery, (state) => state.emailError);
  // A strict comparison, because an empty e-mail must still show the field.
  if (email === null) return null;
  return (
    <View style={styles.form}>
      <InputBox
        placeholder="Email"
        testID="checkout_email_input"
        keyboardType="email-address"
        value={email}
        errorText={error}
        textChange={(text) => delivery.typeEmail(text.trim())}
      />
    </View>
  );
}

/** The saved addresses, or the form for a new one. Each keeps its state while the other is shown. */
export function ShippingAddress({ delivery, onSwitch }: { delivery: Delivery; onSwitch: () => void }) {
  const form = delivery.drafts.shipping;
  const profile = useProfile();
  const saved = useHeld(delivery, (state) => state.saved);
  const isGuest = useHeld(delivery, (state) => state.isGuest);
  const isLoaded = useHeld(delivery, (state) => state.isLoaded);
  // The id alone decides between list and form. It is null for a typed address, however complete
  // that is.
  const chosen = useHeld(form, (address) => (address.id ? address : null));
  // Holds the address of the view that isn't displayed: `chosen` while the form is open, `typed`
  // while the list is. A ref is enough, since the `setAddress` that follows each write changes the
  // view. It is lost when this block unmounts.
  const hidden = useRef<{ chosen?: UserAddress; typed?: UserAddress }>({});

  const handleNewAddressSelection = () => {
    // Has to be read before the next line, which replaces the whole object and drops `typed`. The
    // current draft is stored before `setAddress` overwrites it. On the first switch nothing was
    // typed yet, so the form starts with a blank address that has the profile's phone and e-mail.
    const { typed } = hidden.current;
    hidden.current = { chosen: form.get() };
    form.setAddress(typed ?? blankAddress(profile));
    onSwitch();
  };
  const handleBackToAddressList = () => {
    // Searches the present list by id and doesn't restore the stored copy, so an address that was
    // changed or removed meanwhile doesn't come back. With A and B saved and A chosen before, A is
    // chosen again; if A is gone, it is B, the last one, which the reversed list shows on top.
    // `saved` can't be empty here, because the button for this is rendered only if there are saved
    // addresses.
    const last = saved.find(({ id }) => id === hidden.current.chosen?.id);
    hidden.current = { typed: form.get() };
    form.setAddress(last ?? saved[saved.length - 1]);
    onSwitch();
  };

  // The list is copied before `reverse`, which works in place and would otherwise reorder the
  // array in the held state.
  if (chosen) {
    return (
      <>
        <EmailField delivery={delivery} />
        {/* A guest can't edit: leaving for the address screen would end her account. */}
        <AddressItems
          list={[...saved].reverse()}
          shippingAddress={chosen}
          onPress={form.setAddress}
          switchNewAddress={handleNewAddressSelection}
          hideEdit={isGuest}
          customStyles={styles.list}
        />
      </>
    );
  }
  // The title shows at once, but the form waits for `isLoaded`, so that nobody types an address
  // before the saved ones are known.
  return (
    <>
      <Title title="1. Shipping Address" />
      {isLoaded ? (
        <View style={styles.form}>
          <ContactAndPlace form={form} kind="shipping" />
          <TextField form={form} name="address1" placeholder="Address (House No, Building, Street, Area)*" testID="checkout_address_address1" />
          <CountryField form={form} clearsState />
          {saved.length > 0 && (
            <Pressable role="button" testID="go_back_to_address_list" onPress={handleBackToAddressList} style={styles.back}>
              <ChevronLeftIcon width={32} height={32} />
              <AppText font="demi">Back to Address list</AppText>
            </Pressable>
          )}
        </View>
      ) : (
        <Spinner color={PINK} style={styles.waiting} />
      )}
    </>
  );
}

export function BillingAddress({ delivery }: { delivery: Delivery }) {
  const form = delivery.drafts.billing;
  const profile = useProfile();
  const isSame = useHeld(delivery, (state) => state.isBillingSame);
  const [displayAlert, setDisplayAlert] = useState(false);

  const setSame = (isBillingSame: boolean) => {
    // A guest changes nothing here: the function returns before it touches `delivery`, and asks
    // her to log in. The state is read at the time of the tap.
    if (delivery.get().isGuest) return setDisplayAlert(true);
    // Read before the switch, so the decision below rests on what was entered until now. A draft
    // counts as begun once it has a full name, and is then kept. Without a name it gives way to a
    // blank address with the profile's phone and e-mail.
    const current = form.get();
    delivery.setBillingSame(isBillingSame);
    form.setAddress(current.full_name ? current : blankAddress(profile));
  };
  // Doesn't navigate: it closes the question and dispatches the sign-in action to the store.
  const login = () => {
    setDisplayAlert(false);
    store.dispatch(setSignedAction(SIGN_IN));
  };

  // `yes` and `no` are just the two places for buttons, each with a label and a handler. Here
  // `yes` cancels and `no` goes on to the login.
  return (
    <>
      <Title title="Billing Address same as shipping" showCheck defaultChecked={isSame} useIt={setSame} />
      {!isSame && (
        <>
          <Title title="Billing Address" />
          <View style={styles.form}>
            <ContactAndPlace form={form} kind="billing" />
            <TextField form={form} name="address1" placeholder="Address Line 1" testID="checkout_billing_address_line1" />
            <TextField form={form} name="address2" placeholder="Address Line 2" testID="checkout_billing_address_line2" />
            <TextField form={form} name="country" placeholder="Country" testID="checkout_billing_address_line3" />
          </View>
        </>
      )}
      {displayAlert && (
        <Confirm
          title="Login First"
          message="Please Login before adding new Billing Address"
          yes={['Cancel', () => setDisplayAlert(false)]}
          no={['Proceed', login]}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  form: { gap: getDynamicWidth(12), paddingHorizontal: getDynamicWidth(20), paddingVertical: getDynamicWidth(16) },
  list: { marginTop: getDynamicWidth(12) },
  back: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', minHeight: 44 },
  waiting: { height: getDynamicWidth(120) },
});
