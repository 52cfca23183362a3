import { orderReports } from '@/analytics/orderReports';
import { quietly } from '@/analytics/quietly';
import { HomeStaticsData } from '@/config/homeStatics';
import { KEYS } from '@/config/storageKeys';
import { fetchFastDelivery } from '@/features/delivery/fastDelivery';
import type { Gateway, GatewayOption } from '@/features/payments/options';
import { guestToken } from '@/features/payments/pendingOrder';
import { updateRewardsData } from '@/features/rewards/rewardCard';
import { go } from '@/navigation/go';
import type { OrderConfirmParams } from '@/navigation/routeParams';
import { keyValue } from '@/platform/keyValue';
import { tabs } from '@/platform/tabs';
import type { CartItem, Id } from '@/records';
import type { OrderPayload } from '@/records/purchase';
import { refreshMembership, refreshSecondaryProfile } from '@/shopper/account';
import { takeOutOrdered } from '@/shopper/cartLines';
import { store } from '@/store';
import { setPincode } from '@/store/actions';
import { BeginCheckoutEvent, checkoutEvent } from './checkoutEvents';
import type { FrozenOrder } from './frozenOrder';
import { endGuestLogin } from './guestAccount';
import { saveActiveGateway } from './lastUsed';
import { hasPendantWithChain } from './orderRules';

/** What has to be known about an order when it has been placed. It is stored on the device until then, so it must not contain any secrets. */
export type OrderFacts = {
  /** The ordered lines of the cart, with their quantities. */
  lines: Pick<CartItem, 'line_id' | 'quantity'>[];
  gateway: Gateway;
  option: GatewayOption | null;
  afterSellOrder: boolean;
  rewardUsageId?: Id | null;
  hasLetter: boolean;
  isByob?: boolean;
  isMto: boolean;
  withChain: boolean;
};

export function factsOf({ params: { data, reward_usage_id }, details, gateway }: Pick<FrozenOrder, 'params' | 'details' | 'gateway'>): OrderFacts {
  return {
    lines: data.cartItems.map(({ cart_line, line_id, quantity }) => ({ line_id: cart_line ?? line_id, quantity })),
    gateway,
    option: details.option,
    afterSellOrder: data.afterSellOrder,
    rewardUsageId: reward_usage_id,
    hasLetter: !!data.love_letter_config,
    isByob: data.isByob,
    isMto: data.mtoOrder,
    withChain: hasPendantWithChain(data, HomeStaticsData.fetch().with_chain_title || 'With Chain'),
  };
}

/** The names of the orders that other tabs of the browser have placed, oldest first. A checkout takes out those that she has heard of. */
export const placedElsewhere: string[] = [];

tabs.watchStored((key, orderName) => void (key === KEYS.settledOrder && orderName && placedElsewhere.push(orderName)));

async function updatePincode(pincode: string): Promise<void> {
  store.dispatch(setPincode(pincode, (await fetchFastDelivery(pincode)).isFast));
}

/**
 * Updates the cart, the profile and the reports after an order. To be called once for each placed order, on any screen; it
 * waits for none of this. Without `payload` the purchase isn't reported. `token` is the login of a guest's order.
 */
export function settleOrder(
  { lines, gateway, ...facts }: OrderFacts,
  payload: OrderPayload | undefined,
  orderName: string,
  token = guestToken(),
): void {
  const { option, rewardUsageId, withChain } = facts;
  const { zipcode, country } = payload?.shipping_address ?? {};
  quietly(() => takeOutOrdered(lines));
  if (orderName) quietly(() => keyValue.set(KEYS.settledOrder, orderName));
  quietly(() => keyValue.remove(KEYS.wasInActivationRange));
  quietly(refreshSecondaryProfile);
  if (payload?.isMembershipAdded) quietly(refreshMembership);
  if (payload) {
    orderReports.add(checkoutEvent(payload, { ...facts, orderName, guestToken: token }));
    orderReports.add(BeginCheckoutEvent(payload, gateway, { rewardUsageId, withChain }));
  }
  if (option) quietly(() => saveActiveGateway(option));
  if (zipcode && country === 'India') quietly(() => updatePincode(zipcode));
  updateRewardsData(true);
}

/** What screens are given of an order: none needs the PINs. */
export const withoutPins = (payload: OrderPayload) => ({ ...payload, giftCardDetails: undefined });

export function openConfirmation(
  { afterSellOrder, isMto }: OrderFacts,
  payload: OrderPayload | undefined,
  orderName: string,
  more?: OrderConfirmParams,
): void {
  go.toTop();
  go.to('OrderConfirm', {
    membershipAdded: payload?.isMembershipAdded,
    orderTitle: orderName,
    afterSellOrder,
    pincode: payload?.shipping_address?.zipcode ?? null,
    checkoutObj: payload && withoutPins(payload),
    isMtoOrder: isMto,
    ...more,
  });
}

/** Called when the checkout's order has been placed, and opens the confirmation. `payload` is the order as the backend has stored it. */
export function finalCalls(order: FrozenOrder, payload: OrderPayload, orderName: string): void {
  const facts = factsOf(order);
  settleOrder(facts, payload, orderName);
  const { cartItems, cartIdsToDelete, isBuyNow, love_letter_config: isLoveLetter } = order.params.data;
  openConfirmation(facts, payload, orderName, { cartItems, cartIdsToDelete, isBuyNow, isLoveLetter });
  if (order.isGuest) quietly(endGuestLogin);
}
