/*
 * Shows the cart reminder as a bottom sheet: the lines as a row of cards, a coupon with a time
 * limit, and the checkout button. The lines come in from outside, and useReminder turns them into
 * a bill, the coupon's state and the checkout action. The parts below draw these values and hand
 * presses back to the hook, so the bill and the coupon have one owner.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet } from '@/components/windows';
import { CheckoutActionButton } from '@/features/cart/CheckoutActionButton';
import { CornerClose, GiftPicture } from '@/features/gifts/pictures';
import { LinearGradient } from '@/platform/LinearGradient';
import type { CartItem } from '@/records';
import { SOFT_PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveHeight } from '@/utils/sizing';
import { CartItemProductCard } from './CartItemProductCard';
import { TimedOffer } from './TimedOffer';
import { useReminder } from './useReminder';

/**
 * Serves both as the visible heading and as the sheet's label.
 */
const TITLE = 'Special discounts on your cart';

type ReminderProps = { cartItems: CartItem[]; onClose: () => void };

function Reminder({ cartItems, onClose }: ReminderProps) {
  // onClose goes to the hook as well, because a successful checkout closes the sheet just before
  // it opens the checkout screen. The two busy flags overlap: while a coupon changes, isCouponBusy
  // also makes isCheckoutBusy true, so nobody pays a total that is about to change.
  const { billData, ...reminder } = useReminder(cartItems, onClose);
  // The head and the checkout button stand outside the vertical ScrollView, so they stay in view
  // when the content is taller than the sheet's maxHeight allows.
  return (
    <>
      <LinearGradient colors={[SOFT_PINK, 'white']} style={styles.head}>
        <GiftPicture name="present" size={60} />
        <AppText role="heading" font="demi" size={20} style={styles.title}>
          {TITLE}
        </AppText>
        <CornerClose onPress={onClose} />
      </LinearGradient>
      <ScrollView bounces={false}>
        <ScrollView
          horizontal
          role="list"
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.cards}>
          {cartItems.map((line) => (
            <CartItemProductCard key={line.line_id} item={line} />
          ))}
        </ScrollView>
        <TimedOffer isApplied={reminder.isApplied} saved={billData.discounts} isBusy={reminder.isCouponBusy} onToggle={reminder.toggleCoupon} />
      </ScrollView>
      <CheckoutActionButton
        isCartItemsModal
        checkoutMode
        showViewDetails={false}
        total={billData.totalAmount}
        mrp={billData.mrp}
        loading={reminder.isCheckoutBusy}
        onPress={reminder.checkOut}
      />
    </>
  );
}

/** Reminds the shopper of her cart, with a coupon that lasts a few minutes, and leads straight to the checkout. */
export const CartItemsModal = ({ visible, ...reminder }: ReminderProps & { visible: boolean }) => (
  <BottomSheet visible={visible && reminder.cartItems.length > 0} label={TITLE} onClose={reminder.onClose} staysOnTap style={styles.sheet}>
    <Reminder {...reminder} />
  </BottomSheet>
);

/**
 * In cards, flexGrow with justifyContent centres a row that is narrower than the screen; a longer
 * row grows past it and scrolls.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: responsiveHeight(80) },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingTop: 18,
    paddingBottom: 10,
    paddingLeft: getDynamicWidth(16),
    paddingRight: 48,
  },
  title: { flex: 1 },
  cards: { flexGrow: 1, justifyContent: 'center', gap: 12, paddingHorizontal: getDynamicWidth(16), paddingTop: 6, paddingBottom: 18 },
});
