/*
 * Fills the space of an order history that has no rows with a picture, a text and one button. The
 * reason `why` selects both the text and what the button does.
 */
import { EmptyBlock, emptyPictures } from '@/components/display';
import { useGo } from '@/navigation/go';
import { store } from '@/store';
import { setSignedAction, SIGN_IN } from '@/store/actions';
import { height, width } from '@/utils/sizing';

const NOTHING = {
  empty: {
    title: 'No order history!',
    subtitle: "It looks like you haven't odered yet. Your current and past orders will be displayed here.",
    buttonText: 'Back to Home',
  },
  signedOut: { title: 'Login to view orders', subtitle: 'Login to view your orders, get offers and more', buttonText: 'Login' },
  guestPaying: {
    title: 'We are verifying your payment',
    subtitle:
      'Please don’t pay again: this can take up to 30 minutes, and your order is placed as soon as the payment is confirmed. ' +
      'If it isn’t, any amount deducted will be refunded within 5-7 business days.',
    buttonText: 'Back to Home',
  },
};

/**
 * Derived from the texts, so a new reason is added by giving it an entry above.
 */
export type WhyNoOrders = keyof typeof NOTHING;

/** Shown in place of an order history without rows, with a button. */
export function NoOrders({ why }: { why: WhyNoOrders }) {
  const go = useGo();
  // Only "signedOut" starts the sign-in, through the store. Any other reason leads to the home
  // page, so the `buttonText` of a new one has to fit that or get its own case here.
  const onPress = () => (why === 'signedOut' ? store.dispatch(setSignedAction(SIGN_IN)) : go.to('Home'));
  return (
    <EmptyBlock {...NOTHING[why]} src={emptyPictures.orders} width={width - 32} height={Math.round(height / 2)} marginTop={40} onPress={onPress} />
  );
}
