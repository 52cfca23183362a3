/*
 * Lays out the order confirmation from the route's params. The bill and the addresses come from
 * the checkout object, while useEntry supplies the styles of the opening animation and
 * useAfterSell the offer with its stage. The stage decides where the offer appears: in the page's
 * dynamic content, or in one of the two scratch card windows. Claiming a card calls showSection,
 * and closing it calls decline.
 */
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GenericButton } from '@/components/buttons';
import { SavingsBox, savingsOf } from '@/features/bill';
import { CartDynamicContent } from '@/features/sections';
import type { ScreenProps } from '@/navigation/routes';
import { PINK } from '@/utils/colors';
import { formatIndianCurrency } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { NewAfterSellScratchCardModal, ScratchCardModal } from './AfterSellModals';
import { EntryCircle, useEntry } from './entry';
import { NotificationComp } from './NotificationComp';
import { OrderConfirmNearbyStore } from './OrderConfirmNearbyStore';
import { OrderPlacedComp } from './OrderPlacedComp';
import { PromoCoinComp } from './PromoCoinComp';
import { useAfterSell } from './useAfterSell';
import { UserForm } from './UserForm';

type OrderConfirmUiProps = Pick<ScreenProps<'OrderConfirm'>, 'route'> & { onContinue: () => void };

export function OrderConfirmUi({ route, onContinue }: OrderConfirmUiProps) {
  // Without params every field reads as undefined, so the page still renders, with an empty order
  // name.
  const order = route.params ?? {};
  // Each step is optional, because an order may come without a checkout object. The bill is then
  // undefined, and the parts that use it have to cope with that.
  const bill = order.checkoutObj?.user_values?.bill_data;
  const entry = useEntry();
  // Compares with true, so an order that lacks the flag passes true here, just like one with
  // false.
  const { offer, stage, showSection, decline, handleTimerUpdate } = useAfterSell(order.afterSellOrder !== true);

  // The circle and the cards stand after the scroll view, so they are siblings that don't scroll
  // with it. The headline has an animated wrapper of its own, between two that share the content's
  // style.
  return (
    <SafeAreaView style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <Animated.View style={entry.content}>
          <SavingsBox savings={formatIndianCurrency(savingsOf(bill), false)} />
        </Animated.View>
        <Animated.View style={entry.headline}>
          <OrderPlacedComp orderName={order.orderTitle ?? ''} hasLoveLetter={!!order.isLoveLetter} />
        </Animated.View>
        <Animated.View style={entry.content}>
          <PromoCoinComp
            billData={bill}
            shipping_address={order.checkoutObj?.shipping_address}
            billing_address={order.checkoutObj?.billing_address}
          />
          <CartDynamicContent pageName="order_confirmation_page" route={route} afterSellData={offer} showAfterSell={stage === 'section'} />
          <OrderConfirmNearbyStore pincode={order.pincode} />
          <NotificationComp />
          <UserForm />
          <View style={styles.end}>
            <GenericButton title="Continue Shopping" onPress={onContinue} backgroundColor={PINK} textColor="white" borderRadius={5} marginTop={20} />
          </View>
        </Animated.View>
      </ScrollView>
      {entry.circle && <EntryCircle style={entry.circle} />}
      {offer && stage === 'newCard' && (
        <NewAfterSellScratchCardModal data={offer} onClaim={showSection} onClose={decline} handleTimerUpdate={handleTimerUpdate} />
      )}
      {offer && stage === 'oldCard' && <ScratchCardModal data={offer} onClaim={showSection} onClose={decline} />}
    </SafeAreaView>
  );
}

/**
 * Hiding the overflow clips whatever is drawn past the page's edges.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: '#FAFAFA' },
  end: { paddingHorizontal: responsiveWidth(5), paddingBottom: 20, backgroundColor: 'white' },
});
