import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { FormPage, useForm } from '@/components/forms';
import { NewHeader } from '@/components/headers/NewHeader';
import { ProgressBar } from '@/components/spinners/ProgressBar';
import { AddressButton } from '@/features/addresses/AddressButton';
import { useGo } from '@/navigation/go';
import type { NewAddressParams } from '@/navigation/routeParams';
import type { ScreenProps } from '@/navigation/routes';
import type { UserAddress, UserProfile } from '@/records';
import { fetchProfile } from '@/shopper/profile';
import { showAlert } from '@/utils/toast';
import { accountAddressErrors, purposeOf, recordOf } from './addressRules';
import { CheckoutLayout, OrdinaryLayout } from './layouts';
import { saveAddress } from './saveAddress';

type PageProps = { data?: NewAddressParams; profile: UserProfile | null };

/** Calls a callback from the route's parameters; those that come from the server have none. */
const callIfGiven = (callback: unknown, ...values: unknown[]) => typeof callback === 'function' && callback(...values);

function useNewAddress({ data, profile }: PageProps) {
  const go = useGo();
  const [isSaved, setSaved] = useState(false);
  const purpose = purposeOf(data, profile);

  const form = useForm<UserAddress>(
    { ...purpose.start, email: purpose.knownEmail },
    (address) => accountAddressErrors(address, purpose),
    async (address) => {
      const { message, saved } = await saveAddress(recordOf(address, purpose), purpose);
      setSaved(true);
      showAlert(message, true);
      callIfGiven(purpose.isEdit ? data?.onAddressEdited : data?.onAddressAdded, saved);
      go.back();
    },
  );

  const save = () => {
    if (isSaved) return;
    // The form scrolls to a wrong field by focusing it, which the list of states can't be: its message is also shown as a toast.
    const { province } = accountAddressErrors(form.get(), purpose);
    if (province) showAlert(province);
    form.submit();
  };

  const leave = () => {
    callIfGiven(data?.onBackHandle);
    go.back();
  };

  return { ...purpose, form, isSaved, save, leave };
}

function AddressPage(props: PageProps) {
  const { form, isEdit, isCheckout, asksEmail, isSaved, save, leave } = useNewAddress(props);
  const Layout = isCheckout ? CheckoutLayout : OrdinaryLayout;
  const header = isCheckout ? (
    <NewHeader page="NewAddress" titleText="Add New Address" showBack gobackCall={leave} />
  ) : (
    <NewHeader page="NewAddress" titleText={isEdit ? 'Edit Address' : 'New Address'} showBack showCart showWish />
  );
  return (
    <>
      <FormPage header={header} footer={<AddressButton look="edit_save_address" loading={form.isSending} onPress={save} />}>
        <Layout form={form} asksEmail={asksEmail} />
      </FormPage>
      {isSaved && (
        <View style={StyleSheet.absoluteFill}>
          <ProgressBar />
        </View>
      )}
    </>
  );
}

/** Adds a delivery address, or edits a saved one. */
export default function NewAddress({ route }: ScreenProps<'NewAddress'>) {
  const [profile, setProfile] = useState<UserProfile | null>();
  useEffect(() => {
    addPageOpenAnalytics('NewAddress');
    fetchProfile().then(setProfile);
  }, []);
  const data = route.params?.data as NewAddressParams | undefined;
  // The stored profile decides whether there is an e-mail field. Waiting for it keeps the fields from jumping.
  return profile === undefined ? null : <AddressPage key={data?.address?.id} data={data} profile={profile} />;
}
