/*
 * Lays out a replacement claim as a fixed page: the points of its policy, a row about the address
 * and a list of plain reasons. It reads no route params and holds no state of its own.
 * `ReasonsComp` gets no callback here, so a picked reason stays within the radio list.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { AppText } from '@/components/AppText';
import { FormPage } from '@/components/forms';
import { NewHeader } from '@/components/headers';
import { DarkButton } from '@/features/claims/parts';
import { ChevronLeftIcon } from '@/icons/features/navigation';
import { ReasonsComp } from './form/ReturnReasonComp';
import { Points } from './Page';
import { FORM_TYPES, PLAIN_REASONS } from './policies';

/**
 * Read once, when the module loads. Without a Replacement entry both names are undefined, and the
 * page opens with an empty first heading instead of failing on the destructuring.
 */
const { title, points } = FORM_TYPES.Replacement ?? {};

const Heading = ({ children }: { children?: string }) => (
  <AppText role="heading" font="demi" size={16}>
    {children}
  </AppText>
);

/** Gets no order, so its button does nothing: claims are made from an order's details. */
export function ReturnConfirmationScreen() {
  useEffect(() => addPageOpenAnalytics('ReturnConfirmationScreen'), []);
  return (
    <FormPage
      header={<NewHeader showBack titleText="Replacement" page="ReturnConfirmationScreen" />}
      footer={<DarkButton title="Initiate Replacement" />}>
      <Heading>{title}</Heading>
      <Points points={points} />
      <Heading>Pickup Address</Heading>
      <View style={styles.row}>
        <ChevronLeftIcon width={42} height={42} />
        <AppText font="demi">Deliver to another address</AppText>
      </View>
      <Heading>Reason For Return</Heading>
      <ReasonsComp reasons={PLAIN_REASONS} />
    </FormPage>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
