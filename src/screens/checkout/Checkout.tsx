/*
 * Lays out the checkout page around the state and actions that useCheckout returns. Paying from
 * the bar, the payment options, the bank list or the failure notice goes through the same pay
 * function, and one bar element serves both the foot of the page and the bank list. A loyalty
 * order shows its own cart and a divider in place of the payment options.
 */
import { useDeferredValue, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type ScrollView } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { NewHeader } from '@/components/headers/NewHeader';
import { BillDetails } from '@/features/bill/BillDetails';
import { AllBanksModal, PaymentFailed } from '@/features/payments';
import type { ScreenProps } from '@/navigation/routes';
import { FieldScroll, OnKeyboard } from '@/platform/keyboard';
import { MIST } from '@/utils/colors';
import { BillingAddress, EmailField, ShippingAddress } from './addressParts';
import { LoyaltyCart } from './LoyaltyCart';
import { PayBar } from './PayBar';
import { Payments } from './Payments';
import { useCheckout } from './useCheckout';

/** Space for the error message below a field. */
const ERROR_HEIGHT = 40;

export default function Checkout({ route }: ScreenProps<'Checkout'>) {
  const page = useRef<ScrollView>(null);
  // This view and content are kept from collapsing, because React Native may flatten a view that
  // only does layout, and measureLayout needs a native one.
  const billing = useRef<View>(null);
  const content = useRef<View>(null);
  const { bottom } = useSafeAreaInsets();
  // Zero until the bar reports its layout. A bar 80 high gives the fields a clearance of 120,
  // including the room for an error message.
  const [barHeight, setBarHeight] = useState(0);

  // Lets useCheckout bring an address section into view before it continues with its next step.
  const checkout = useCheckout(route.params, (section, then) => {
    const jump = (y: number) => {
      page.current?.scrollTo({ y, animated: false });
      then();
    };
    // Billing is measured against the content view and not the window, so the result is a scroll
    // offset that holds however far the page is already scrolled.
    if (section === 'shipping') jump(0);
    else if (content.current) billing.current?.measureLayout(content.current, (_x, y) => jump(y));
  });
  const { data, bill, delivery, choice, isLoyalty, isPlacing, fullList, setFullList } = checkout;
  // A guest's address form fills the window, so everything below it is rendered after the first paint.
  const isWhole = useDeferredValue(true, !delivery.get().isGuest);

  const pay = () => {
    Keyboard.dismiss();
    checkout.onCheckout();
  };
  // The bar also stands in the bank list, so that list is closed first; the bill is the last block
  // of the page.
  const showBill = () => {
    setFullList(null);
    page.current?.scrollToEnd();
  };
  const bar = <PayBar bill={bill} choice={choice} isLoyalty={isLoyalty} isPlacing={isPlacing} onPay={pay} onShowBill={showBill} />;

  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack titleText="Checkout" page="CheckoutPage" />
      <FieldScroll ref={page} clearance={barHeight + ERROR_HEIGHT}>
        <View ref={content} collapsable={false} style={isPlacing && styles.frozen}>
          <EmailField delivery={delivery} />
          {isLoyalty && <LoyaltyCart data={data} />}
          <ShippingAddress delivery={delivery} isLoyalty={isLoyalty} />
          <View ref={billing} collapsable={false}>
            <BillingAddress delivery={delivery} isLoyalty={isLoyalty} />
          </View>
          {isLoyalty ? <View style={styles.divider} /> : isWhole && <Payments {...checkout} onCheckout={pay} />}
          {isWhole && <BillDetails data={bill} checkoutMode />}
        </View>
      </FieldScroll>
      <OnKeyboard restsAt={bottom} onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}>
        {bar}
      </OnKeyboard>
      <AllBanksModal
        kind={fullList}
        onClose={() => setFullList(null)}
        choice={choice}
        bankConfig={data?.bankConfig}
        loading={isPlacing}
        onPay={pay}
        footer={bar}
      />
      {checkout.hasFailed && <PaymentFailed onCancel={checkout.dismissFailure} onRetry={pay} />}
    </SafeAreaView>
  );
}

/**
 * The frozen style blocks touches on the content while an order is being placed, but the header
 * and the bar lie outside it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  frozen: { pointerEvents: 'none' },
  divider: { height: 1, backgroundColor: MIST },
});
