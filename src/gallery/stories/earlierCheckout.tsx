/*
 * Puts the earlier checkout and its separate sections on show with an order for one ring of the
 * demo shop. The whole-screen stories hand sampleOrder to ScreenStory as the loader of the route's
 * parameters, while the coupon and wallet story loads the same order itself and keeps it in a
 * discounts object. From there a coupon changes the held checkout data, the cash amount is local
 * state, and both meet in one calculation of what is left to pay. The remaining sections need no
 * order and get fixed props.
 */
import { useState } from 'react';
import { Provider } from 'react-redux';
import { dataOf } from '@/api/answers';
import { fetchToken } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { SharingApi } from '@/api/sharing';
import { useLoaded } from '@/components/async/useLoaded';
import { HomeStaticsData } from '@/config/homeStatics';
import { shippingInfoOf } from '@/features/cart/bill';
import { buildCheckoutData } from '@/features/cart/checkoutData';
import { couponPayload } from '@/features/cart/couponRules';
import { amountOf } from '@/features/cart/lineValues';
import type { ScreenProps } from '@/navigation/routes';
import type { CartItem } from '@/records';
import type { CheckoutData } from '@/records/purchase';
import { discountTextOf, vaidateWalletUsage } from '@/screens/earlierCheckout/amounts';
import { Checkout } from '@/screens/earlierCheckout/Checkout';
import { createDiscounts } from '@/screens/earlierCheckout/discounts';
import { CheckoutOptions } from '@/screens/earlierCheckout/sections/CheckoutOptions';
import { Coupon, DiscountCodeModal } from '@/screens/earlierCheckout/sections/coupons';
import { GiftCardComp } from '@/screens/earlierCheckout/sections/GiftCardComp';
import { InfoModal } from '@/screens/earlierCheckout/sections/InfoModal';
import { Payment } from '@/screens/earlierCheckout/sections/Payment';
import { Wallet } from '@/screens/earlierCheckout/sections/Wallet';
import { handleStaticContent } from '@/shell/startup/staticContent';
import { refreshSecondaryProfile } from '@/shopper/account';
import { store } from '@/store';
import { useHeld } from '@/utils/holder';
import { showAlert } from '@/utils/toast';
import { SAVED } from '../savedAddresses';
import { ScreenStory } from '../ScreenStory';
import { Stateful, opened, type Stories } from '../story';

/** One of the demo shop's gift cards. */
const GIFT_CARD = { code: '1007090020005000', pin: '123456', amount: 100 };

/** The checkout's parameters for a ring of the demo shop, as a cart would pass them. */
async function sampleOrder(withOffers = false): Promise<{ data: CheckoutData }> {
  // Neither request needs the other, so they run side by side. The statics have to be awaited here
  // because HomeStaticsData.fetch() below is read without waiting.
  const [{ id }] = await Promise.all([dataOf(SharingApi.getProductFromHandle({ handle: 'silver-forever-ring' })), handleStaticContent().statics]);
  const { product_mini, variants } = await dataOf(ProductApi.getNewProductDetails({ id, mini: 'yes' }));
  // The cart line is the short product record plus its first variant, one piece of it. The cast is
  // needed because this object is put together by hand.
  const lines = [{ ...product_mini, variant: variants?.[0], quantity: 1 } as CartItem];
  const { shippingCharges, gift_card_config: giftCardConfig } = HomeStaticsData.fetch();
  // Without offers this is false, and spreading false into the object below adds no keys, so
  // buildCheckoutData gets only the lines and the shipping.
  const offers = withOffers && {
    discountData: await dataOf(ProductApi.checkDiscount({ name: 'RUVO10', ...couponPayload(lines) })),
    giftCards: [GIFT_CARD],
    giftCardConfig,
    coinBalance: (await fetchToken()) ? amountOf((await refreshSecondaryProfile())?.promotional_wallet_balance) : null,
  };
  // The shipping info comes from the same statics, and isBuyNow marks an order that did not come
  // out of the stored cart.
  return { data: buildCheckoutData({ lines, shippingInfo: shippingInfoOf(shippingCharges), ...offers }, { isBuyNow: true }) };
}

/**
 * Kept at module level so that the component stays the same between renders; one created during a
 * render would be a new type each time and lose its state.
 */
const WithSezzle = (props: ScreenProps<'Checkout'>) => <Checkout {...props} offersSezzle />;

function Offers({ order }: { order: CheckoutData }) {
  // The initializer runs on the first render only, so the discounts object lives as long as this
  // component and does not follow a later change of order.
  const [discounts] = useState(() => createDiscounts(order));
  const [showModal, setShowModal] = useState(false);
  const [cash, setCash] = useState(0);
  // Until the held state has data of its own, the order as it was loaded is shown.
  const { data = order, couponLoading } = useHeld(discounts.state);
  // Worked out anew on each render from the current data and the chosen cash, so a coupon applied
  // after the cash also changes the total. The same totalAmount feeds the wallet and the line to
  // pay.
  const { totalAmount, usedWalletAmount = 0 } = vaidateWalletUsage(data, cash).billData;
  // The modal closes before the code is checked. The outcome is not awaited here; it arrives
  // through discounts.state, with couponLoading for the time between.
  const apply = (code: string) => {
    setShowModal(false);
    discounts.validateDiscount(code);
  };
  return (
    <Provider store={store}>
      <Coupon
        {...{ showModal, openModal: () => setShowModal(true), closeModal: () => setShowModal(false) }}
        discountText={discountTextOf(data)}
        discountCodes={data.discountCodes}
        loading={couponLoading}
        total={order.billData.normalPrice}
        onPress={apply}
        removeDiscount={discounts.removeDiscount}
      />
      <Wallet
        title="Use RUVO Cash"
        initialWalletBalance={500}
        walletReducedPrice={totalAmount}
        usedWalletAmount={usedWalletAmount}
        onPress={setCash}
      />
      <CheckoutOptions title="To pay" subtitle={`₹${totalAmount}`} />
    </Provider>
  );
}

/**
 * Offers is mounted only once the order is there, because it creates its discounts from the first
 * order it sees.
 */
function SampleOffers() {
  const order = useLoaded('sample', () => sampleOrder()).data;
  return order ? <Offers order={order.data} /> : null;
}

/**
 * An empty text would give an empty toast, so it is replaced with words.
 */
const toast = (text: string) => showAlert(text || 'Nothing typed', true);

/**
 * The loaders are wrapped in arrows so that an argument from the caller could never be taken for
 * withOffers. In the gift card story applied is a plain flag: onApply sets it and onRemove clears
 * it, and no bill changes.
 */
export const earlierCheckout: Stories = {
  Checkout: {
    'for whoever is signed in to the shop, or a guest': (
      <ScreenStory title="Order a ring" route="Checkout" screens={{ Checkout }} loadParams={() => sampleOrder()} />
    ),
    'with a coupon, a gift card and her coins': (
      <ScreenStory title="Order it with offers" route="Checkout" screens={{ Checkout }} loadParams={() => sampleOrder(true)} />
    ),
    'where Sezzle is offered': (
      <ScreenStory title="Order it and pay later" route="Checkout" screens={{ Checkout: WithSezzle }} loadParams={() => sampleOrder()} />
    ),
  },
  Payment: {
    'cash needs a deposit': <Stateful initial="cod">{(type, change) => <Payment paymentType={type} onPress={change} advanceNeeded />}</Stateful>,
    'cash is refused': (
      <Stateful initial="gateaway">
        {(type, change) => <Payment paymentType={type} onPress={change} codDisabled codDisabledReason="Only prepaid orders" />}
      </Stateful>
    ),
  },
  'Coupon and Wallet': { 'on a ring': <SampleOffers /> },
  GiftCardComp: {
    'card 1007090090000250, PIN 123456': (
      <Stateful initial={false}>
        {(applied, change) => (
          <GiftCardComp applied={applied} maxApplicableAmount={2000} onApply={() => change(true)} onRemove={() => change(false)} />
        )}
      </Stateful>
    ),
  },
  CheckoutOptions: {
    'with a text': (
      <CheckoutOptions title="Payment method" subtitle="Change" forceShow showSub itemType="simple_text" subText="Cash on Delivery" disabled />
    ),
    'with an address': <CheckoutOptions title="Delivery address" showSub itemType="address" subText={SAVED[0]} onPress={() => toast('Pressed')} />,
  },
  DiscountCodeModal: { plain: opened('Type a code', (close) => <DiscountCodeModal modalVisible close={close} onPress={toast} />) },
  InfoModal: {
    'Escape or the back key closes it': opened('Show a message', (close) => <InfoModal modalVisible close={close} text="Please choose an address" />),
  },
};
