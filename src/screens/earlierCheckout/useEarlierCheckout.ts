/*
 * Joins delivery, discounts and ordering into the values and handlers that the checkout screen
 * renders. Those three objects hold their own state, to which the hook subscribes, while the
 * chosen payment type and the gateways are React state. Each time the screen comes into view,
 * gateways, profile and delivery are loaded and the discounts are checked after the delivery,
 * unless an order is being placed.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { quietly } from '@/analytics/quietly';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { fetchToken } from '@/api/identity';
import { useNewest } from '@/components/async';
import { useLeaveGuard } from '@/components/useLeaveGuard';
import { useScreenFocus } from '@/components/useScreenFocus';
import { isIndian } from '@/features/addresses/addressHelpers';
import { createDelivery } from '@/features/checkout/delivery';
import { keepForCheckout } from '@/features/checkout/finishOrders';
import { NO_CARD } from '@/features/payments/options';
import { getActiveGateways } from '@/features/payments/switches';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import type { EnabledGateways } from '@/records/purchase';
import { refreshBalances, refreshProfile } from '@/shopper/account';
import { useAppSelector } from '@/store';
import { useHeld } from '@/utils/holder';
import { billOf, codRefusal } from './amounts';
import { createDiscounts } from './discounts';
import { createOrdering } from './ordering';
import { ONLINE } from './payload';

/** The enabled gateways: none until the backend has answered, and those known to the cart if it doesn't. */
function useGateways(fromCart: EnabledGateways = {}) {
  const [switches, setSwitches] = useState<EnabledGateways>({});
  // True only until the first load ends. Later loads don't set it again, so they don't make the
  // screen busy.
  const [fetchingGateways, setFetching] = useState(true);
  const begin = useNewest();
  async function load() {
    const isNewest = begin();
    const answer = await getActiveGateways().catch(() => null);
    // Loads can overlap if the screen is left and seen again quickly. An older answer is dropped
    // here, so it can't overwrite a newer one.
    if (!isNewest()) return;
    setSwitches(answer?.enabledGateways ?? fromCart);
    setFetching(false);
  }
  return { switches, fetchingGateways, load };
}

async function fetchProfile() {
  // Nothing is refreshed without a token. The two requests don't need each other's results, so
  // they run together.
  if (await fetchToken()) await Promise.all([refreshProfile(), refreshBalances()]);
}

export function useEarlierCheckout(params: ScreenProps<'Checkout'>['route']['params'], showAddress: (then: () => void) => void) {
  const go = useGo();
  // The initialisers run once per mounted screen. Creating these objects on each render would
  // throw away their state.
  const [delivery] = useState(() => createDelivery({ startsAtOldest: true }));
  const [ordering] = useState(() => createOrdering(delivery, go));
  const [discounts] = useState(() => createDiscounts(params?.data ?? undefined));
  const [chosenType, setChosenType] = useState(ONLINE);
  const { data, couponLoading } = useHeld(discounts.state);
  const { switches, fetchingGateways, load: loadGateways } = useGateways(data?.enabledGateways);
  const status = useHeld(ordering.status);
  const shown = useHeld(ordering.shown);
  const abroad = useHeld(delivery, ({ shipping }) => !isIndian(shipping));
  const isLoaded = useHeld(delivery, (state) => state.isLoaded);
  const profile = useAppSelector((state) => state.settings.userProfile);
  const isSeen = useScreenFocus();
  const wasSeen = useRef(false);

  // As an effect event, this reads the current `status` without being a dependency. The effect
  // below therefore runs when the screen comes into view, and not whenever the status changes.
  const initialRequests = useEffectEvent(() => {
    // If the shopper returns from a gateway's page, the order was sent already, so nothing is loaded again.
    if (status === 'placing') return ordering.onReturn();
    loadGateways();
    quietly(fetchProfile);
    delivery.load().then(wasSeen.current ? discounts.recheck : discounts.validateFreeGift);
    // Must stay below the previous line, which picks its check at once, before the load ends. Set
    // earlier, the first visit would already run `recheck`.
    wasSeen.current = true;
  });

  useEffect(keepForCheckout, []);
  useEffect(() => addPageOpenAnalytics('Checkout'), []);
  useEffect(() => {
    if (profile) delivery.takeContact(profile);
  }, [delivery, profile]);
  useEffect(() => {
    if (isSeen) initialRequests();
  }, [isSeen]);
  useLeaveGuard(status === 'placing', ordering.confirmPaymentCancellation);

  // Until there is data, this text keeps cash on delivery from being used.
  const codDisabledReason = data ? codRefusal(data, abroad, !!switches.cod) : 'Only prepaid orders';
  // Derived instead of stored: if 'cod' was chosen and a reason against it appears, `ONLINE` is
  // used, and 'cod' returns once the reason is gone.
  const paymentType = chosenType === 'cod' && codDisabledReason ? ONLINE : chosenType;
  // Includes 'done', so the screen stays busy after the order has gone through.
  const placingOrder = status === 'placing' || status === 'done';

  return {
    delivery,
    ordering,
    switches,
    paymentType,
    codDisabledReason,
    bill: data && billOf(data, abroad),
    placingOrder,
    isBusy: placingOrder || fetchingGateways || !isLoaded || couponLoading,
    showLoader: placingOrder && shown.showLoader,
    outOfStockItems: shown.outOfStockItems,
    failure: status === 'failed' && (shown.wasCancelled ? 'cancelled' : 'failed'),
    handlePaymentSelection(type: string) {
      setChosenType(type);
      discounts.recheck();
    },
    // The loaded gateways replace those in the cart's data, so ordering works with the same
    // switches as the screen.
    handleCheckoutOptions() {
      ordering.onCheckout({
        params: data && { ...params, data: { ...data, enabledGateways: switches } },
        details: { option: paymentType, upiId: null, cardInfo: NO_CARD },
        showErrors: () => showAddress(delivery.drafts.shipping.focusFirstError),
      });
    },
  };
}
