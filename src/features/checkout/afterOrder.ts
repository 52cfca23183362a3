import { quietly } from '@/analytics/quietly';
import { updateToken } from '@/api/identity';
import { HomeStaticsData } from '@/config/homeStatics';
import { KEYS } from '@/config/storageKeys';
import { updateRewardsData } from '@/features/rewards/rewardCard';
import { go } from '@/navigation/go';
import { askFastDelivery } from '@/features/delivery/fastDelivery';
import { keyValue } from '@/platform/keyValue';
import { refreshMembership, refreshSecondaryProfile } from '@/shopper/account';
import { store } from '@/store';
import { setPincode } from '@/store/actions';
import type { OrderPayload } from '@/records/purchase';
import { BeginCheckoutEvent, checkoutEvent } from './checkoutEvents';
import type { FrozenOrder } from './frozenOrder';
import { saveActiveGateway } from './lastUsed';
import { hasPendantWithChain } from './orderRules';

async function updatePincode(pincode: string): Promise<void> {
  store.dispatch(setPincode(pincode, (await askFastDelivery(pincode)).isFast));
}

/** The order exists. Nothing here is waited for: the confirmation opens at once. `payload` is the order as the backend holds it. */
export function finalCalls(order: FrozenOrder, payload: OrderPayload, orderName: string): void {
  const { data, reward_usage_id: rewardUsageId } = order.params;
  const { afterSellOrder, isByob, love_letter_config: letter } = data;
  const { option } = order.details;
  const { zipcode, country } = payload.shipping_address ?? {};

  quietly(() => keyValue.remove(KEYS.wasInActivationRange));
  quietly(refreshSecondaryProfile);
  if (payload.isMembershipAdded) quietly(refreshMembership);
  checkoutEvent(payload, { orderName, option, afterSellOrder, rewardUsageId, hasLetter: !!letter, isByob });
  const withChain = hasPendantWithChain(data, HomeStaticsData.fetch().with_chain_title || 'With Chain');
  BeginCheckoutEvent(order.payload, order.gateway, { rewardUsageId, withChain });
  if (option) quietly(() => saveActiveGateway(option));
  if (zipcode && country === 'India') quietly(() => updatePincode(zipcode));
  updateRewardsData(true);

  go.toTop();
  go.to('OrderConfirm', {
    membershipAdded: payload.isMembershipAdded,
    orderTitle: orderName,
    cartItems: data.cartItems,
    cartIdsToDelete: data.cartIdsToDelete,
    isBuyNow: data.isBuyNow,
    afterSellOrder,
    pincode: zipcode ?? null,
    // The PINs have done their work.
    checkoutObj: { ...payload, giftCardDetails: undefined },
    isMtoOrder: data.mtoOrder,
    isLoveLetter: letter,
  });
  if (order.isGuest) quietly(() => updateToken(''));
}
