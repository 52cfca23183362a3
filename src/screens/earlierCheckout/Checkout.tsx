/*
 * Draws the checkout page from the state that one hook returns: the addresses, payment choice and
 * bill in a scroller, the order button below, and dialogs for missing stock and failed payments.
 * The page keeps no order state of its own. It gives the hook a function that scrolls up to the
 * addresses, and both the button and the retries in the dialogs start an order through the same
 * handler.
 */
import { useRef } from 'react';
import { Keyboard, StyleSheet, View, type ScrollView } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Confirm, CustomAlertComponent } from '@/components/alerts';
import { GenericButton } from '@/components/buttons';
import { NewHeader } from '@/components/headers/NewHeader';
import { ProgressBar } from '@/components/spinners';
import { BillDetails } from '@/features/bill/BillDetails';
import { PaymentFailed } from '@/features/payments/PaymentFailed';
import type { ScreenProps } from '@/navigation/routes';
import { FieldScroll } from '@/platform/keyboard';
import type { CartItem } from '@/records';
import { INK } from '@/utils/colors';
import { useHeld } from '@/utils/holder';
import { getDynamicWidth } from '@/utils/sizing';
import { BillingAddress, ShippingAddress } from './addressBlocks';
import { Payment } from './sections/Payment';
import { useEarlierCheckout } from './useEarlierCheckout';

/**
 * Shown for a cancelled payment only; a failed one has its own component.
 */
const REFUND_NOTE = 'If any amount was deducted from your account. It will be automatically refunded in 7 working days';

/**
 * Shows just the title and image of each line. It has no state for being open: `displayAlert` is
 * always set, so it closes only when the page stops rendering it.
 */
const OutOfStock = ({ lines, onClose }: { lines: CartItem[]; onClose: () => void }) => (
  <CustomAlertComponent
    displayAlert
    alertTitleText="Out of stock"
    alertMessageText="Following items are out of stock!"
    displayProducts
    products={lines.map(({ title, image_url }) => ({ title, source: image_url }))}
    displayPositiveButton
    positiveButtonText="OK"
    onPressPositiveButton={onClose}
  />
);

/** A former version of the checkout. No route opens it; it takes the same parameters as the present one. */
export function Checkout({ route, offersSezzle }: ScreenProps<'Checkout'> & { offersSezzle?: boolean }) {
  const page = useRef<ScrollView>(null);
  // Jumps to the top without an animation, so `then` can run straight after. The hook gets this
  // function, and the shipping block calls it without `then` when it swaps list and form.
  const showAddress = (then?: () => void) => {
    page.current?.scrollTo({ y: 0, animated: false });
    then?.();
  };
  const checkout = useEarlierCheckout(route.params, showAddress);
  const { delivery, ordering, switches, codDisabledReason, failure, outOfStockItems } = checkout;
  // Changes the button's label only; guests go through the same `placeOrder`.
  const isGuest = useHeld(delivery, (state) => state.isGuest);
  // Also the retry of both failure dialogs, so a second attempt takes the same path as the first.
  const placeOrder = () => {
    Keyboard.dismiss();
    checkout.handleCheckoutOptions();
  };

  // While an order is being placed, the scrolled part stays visible but ignores touches. The
  // button stands outside that view, so `isBusy` has to block it separately. Online payment is
  // disabled only when both of its switches are off. The reason against cash on delivery does two
  // jobs: an empty one leaves the option enabled, any other disables it and is passed on as the
  // explanation.
  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack titleText="Checkout" page="Checkout" />
      <FieldScroll ref={page} clearance={getDynamicWidth(40)}>
        <View style={checkout.placingOrder && styles.frozen}>
          <ShippingAddress delivery={delivery} onSwitch={showAddress} />
          <BillingAddress delivery={delivery} />
          <Payment
            paymentType={checkout.paymentType}
            onPress={checkout.handlePaymentSelection}
            onlineDisabled={!switches.cashfree && !switches.razorpay}
            codDisabled={!!codDisabledReason}
            codDisabledReason={codDisabledReason}
            phonepayEnabled={switches.phonepay}
            sezzleEnabled={offersSezzle}
          />
          <BillDetails data={checkout.bill} checkoutMode />
        </View>
      </FieldScroll>
      <GenericButton
        testID="checkout_action_button"
        title={isGuest ? 'Checkout as Guest' : 'Place Order'}
        textColor="white"
        backgroundColor={INK}
        borderRadius={6}
        customStyles={styles.action}
        loading={checkout.isBusy}
        disabled={checkout.isBusy}
        onPress={placeOrder}
      />
      {checkout.showLoader && (
        <View style={styles.cover}>
          <ProgressBar />
        </View>
      )}
      {outOfStockItems.length > 0 && <OutOfStock lines={outOfStockItems} onClose={ordering.hideOutOfStock} />}
      {failure === 'failed' && <PaymentFailed onCancel={ordering.dismissFailure} onRetry={placeOrder} />}
      {failure === 'cancelled' && (
        <Confirm title="Payment Cancelled" message={REFUND_NOTE} yes={['Cancel', ordering.dismissFailure]} no={['Retry', placeOrder]} />
      )}
    </SafeAreaView>
  );
}

/**
 * `cover` is opaque and positioned absolutely in the page, so it hides the header and the button
 * too.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  frozen: { pointerEvents: 'none' },
  action: { paddingHorizontal: getDynamicWidth(20), paddingVertical: getDynamicWidth(10) },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
});
