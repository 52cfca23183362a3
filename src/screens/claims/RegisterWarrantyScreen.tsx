import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { accepted, messageOf } from '@/api/answers';
import { WarrantyApi } from '@/api/orders';
import { SupportButton } from '@/components/buttons';
import { FormPage } from '@/components/forms';
import { NewHeader } from '@/components/headers';
import { InputBox } from '@/components/inputs';
import { useAction } from '@/components/async';
import { CachedImage } from '@/components/pictures/CachedImage';
import { settings } from '@/config/settings';
import { GUTTER } from '@/features/claims/parts';
import { useAppSelector } from '@/store';
import { BLUE } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import { PolicyCheck } from './PolicyCheck';
import { showSuccess } from './showSuccess';

function useRegistration() {
  const profile = useAppSelector((state) => state.settings.userProfile);
  const [number, setNumber] = useState('');
  const [phone, setPhone] = useState(profile?.phone ?? '');
  const [isAccepted, setAccepted] = useState(false);

  const register = useAction(
    async () => {
      if (!isAccepted) return showAlert('Please accept warranty policy to proceed');
      if (number.length < 6) return showAlert('Enter a valid order number');
      if (phone.length !== 10) return showAlert('Enter a valid 10 digit mobile number');
      await accepted(WarrantyApi.registerWarranty({ order_name: number, email: profile?.email ?? null, phone }));
      showSuccess('Warranty Registered', 'Your reverse pickup is placed, we will update you in your orders history');
    },
    (error) => showAlert(messageOf(error, 'Oops! Something went wrong.')),
  );

  useEffect(() => addPageOpenAnalytics('RegisterWarranty'), []);
  return { number, setNumber, phone, setPhone, isAccepted, setAccepted, register };
}

export function RegisterWarrantyScreen() {
  const { number, setNumber, phone, setPhone, isAccepted, setAccepted, register } = useRegistration();
  const footer = (
    <>
      <PolicyCheck policy="warranty policy" linkId="warranty_policy_link" isAccepted={isAccepted} onChange={setAccepted} />
      <SupportButton
        title="Register for Warranty"
        textColor="white"
        backgroundColor={isAccepted ? 'black' : 'lightgrey'}
        customStyle={styles.button}
        loading={register.isBusy}
        onPress={() => register.run()}
      />
    </>
  );
  return (
    <FormPage header={<NewHeader showBack titleText="Register Warranty" page="RegisterWarranty" />} footer={footer}>
      <CachedImage uri={`${settings.mediaUrl}bg-register-warranty.webp`} style={styles.picture} />
      <InputBox testID="register_warranty_order_id_input" title="Order Id" prefix="ZX00" placeholder="00343557622" keyboardType="numeric" value={number} textChange={setNumber} />
      <InputBox
        testID="register_warranty_phone_input"
        title="Phone number"
        placeholder="eg : 95XXXXXXXX"
        keyboardType="numeric"
        maxLength={10}
        subText="phone number should be same as given in order"
        subTextColor={BLUE}
        value={phone}
        textChange={setPhone}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  picture: { aspectRatio: 828 / 440, marginTop: -GUTTER, marginHorizontal: -GUTTER },
  button: { borderRadius: 6, borderBottomWidth: 0 },
});
