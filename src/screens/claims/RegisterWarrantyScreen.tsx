/*
 * Lets a shopper register an order for warranty with its number, a phone number and the accepted
 * policy. The form calls the handler given to `useForm`, which checks the values, sends them and
 * reports success. Faults found here and failures of the request both leave the handler as a
 * `Refusal` with a text to show.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { accepted, messageOf, Refusal } from '@/api/answers';
import { WarrantyApi } from '@/api/orders';
import { SupportButton } from '@/components/buttons';
import { FormField, FormPage, noFieldErrors, useField, useForm } from '@/components/forms';
import { NewHeader } from '@/components/headers';
import { CachedImage } from '@/components/pictures/CachedImage';
import { settings } from '@/config/settings';
import { GUTTER } from '@/features/claims/parts';
import { useAppSelector } from '@/store';
import { BLUE } from '@/utils/colors';
import { PolicyCheck } from './PolicyCheck';
import { showSuccess } from './showSuccess';

type Registration = { number: string; phone: string; isAccepted: boolean };

/**
 * Gives the first fault alone, with the policy checked before the fields. The checks look at
 * length and not at content: an order number of 5 characters is refused and one of 6 passes, while
 * a phone number must have exactly 10.
 */
function faultOf({ number, phone, isAccepted }: Registration): string | undefined {
  if (!isAccepted) return 'Please accept warranty policy to proceed';
  if (number.length < 6) return 'Enter a valid order number';
  return phone.length !== 10 ? 'Enter a valid 10 digit mobile number' : undefined;
}

export function RegisterWarrantyScreen() {
  const profile = useAppSelector((state) => state.settings.userProfile);
  // The phone number is taken from the profile as the starting value and can be changed, whereas
  // the e-mail is read from the profile on sending and goes out as null if there is none.
  const form = useForm({ number: '', phone: profile?.phone ?? '', isAccepted: false }, noFieldErrors, async (values: Registration) => {
    const fault = faultOf(values);
    // Throwing ends the handler before any request is made.
    if (fault) throw new Refusal(fault);
    const request = WarrantyApi.registerWarranty({ order_name: values.number, email: profile?.email ?? null, phone: values.phone });
    // Turns a failure into a `Refusal`, with a general text as fallback for an error that has no
    // message. The rejection passes through `await`, so the success page below is not reached.
    await accepted(request).catch((error) => Promise.reject(new Refusal(messageOf(error, 'Oops! Something went wrong.'))));
    showSuccess('Warranty Registered', 'Your reverse pickup is placed, we will update you in your orders history');
  });
  const { value: isAccepted, textChange: setAccepted } = useField(form, 'isAccepted');
  useEffect(() => addPageOpenAnalytics('RegisterWarranty'), []);

  // The grey colour doesn't disable the button. A press without the policy accepted still submits,
  // and `faultOf` then answers with the reason.
  const footer = (
    <>
      <PolicyCheck policy="warranty policy" linkId="warranty_policy_link" isAccepted={isAccepted} onChange={setAccepted} />
      <SupportButton
        title="Register for Warranty"
        textColor="white"
        backgroundColor={isAccepted ? 'black' : 'lightgrey'}
        customStyle={styles.button}
        loading={form.isSending}
        onPress={form.submit}
      />
    </>
  );
  return (
    <FormPage header={<NewHeader showBack titleText="Register Warranty" page="RegisterWarranty" />} footer={footer}>
      <CachedImage uri={`${settings.mediaUrl}bg-register-warranty.webp`} style={styles.picture} />
      <FormField
        form={form}
        name="number"
        testID="register_warranty_order_id_input"
        title="Order Id"
        prefix="ZX00"
        placeholder="00343557622"
        keyboardType="numeric"
      />
      <FormField
        form={form}
        name="phone"
        testID="register_warranty_phone_input"
        title="Phone number"
        placeholder="eg : 95XXXXXXXX"
        keyboardType="numeric"
        maxLength={10}
        subText="phone number should be same as given in order"
        subTextColor={BLUE}
      />
    </FormPage>
  );
}

/**
 * The negative margins pull the picture out by one `GUTTER` at the top and the sides. Its height
 * follows from its width: 414 wide gives 220 high.
 */
const styles = StyleSheet.create({
  picture: { aspectRatio: 828 / 440, marginTop: -GUTTER, marginHorizontal: -GUTTER },
  button: { borderRadius: 6, borderBottomWidth: 0 },
});
