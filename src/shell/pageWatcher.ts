import type { NavigationState } from '@react-navigation/native';
import { GOOGLE_EVENT, sendGenericEvent } from '@/analytics/events';
import { UserApi } from '@/api/user';
import { CommonStateData } from '@/config/commonState';
import { endGuestCheckout } from '@/features/checkout/guestAccount';
import type { RouteName } from '@/navigation/routes';
import { deviceModelId } from '@/platform/device';
import { store } from '@/store';
import { whenIdle } from '@/utils/afterPaint';
import { preloadScreens } from './routeTable';

const TIMED_PAGES = ['ProductPage', 'CollectionProductPage'];
/** After a screen opens, the next one's code waits this long, so that loading it doesn't slow down the opening. */
const OPENING_MS = 1000;

const preloadLater = (name: RouteName) => setTimeout(() => whenIdle(() => preloadScreens([name])), OPENING_MS);

let onScreen: { pageName: string; startTime: number } | null = null;

function reportTimeOn({ pageName, startTime }: { pageName: string; startTime: number }) {
  const time = (Date.now() - startTime) / 1000;
  const user_id = store.getState().settings.userProfile?.id ?? deviceModelId();
  UserApi.updatePageLoadTime({ page: pageName, time, user_id }).catch(() => undefined);
}

/** A guest's checkout lasts only while the checkout, or the gateway's page that it opened, is on top. */
const isGuestLeaving = (pageName: string) => pageName !== 'Checkout' && pageName !== 'SezzleWebview' && !!CommonStateData.fetchKey('guestToken');

/** Called whenever the top screen changes. Ends a guest's checkout, measures the time spent on two pages, and reports the new page. */
export function handleStateChange(state: NavigationState | undefined): void {
  const name = state?.routes[state.index]?.name;
  if (!name) return;
  if (isGuestLeaving(name)) endGuestCheckout();
  if (name === 'Cart') preloadScreens(['Checkout']);
  if (name === 'Checkout') preloadLater('OrderConfirm');
  if (name === 'MyOrders' || name === 'Profile') preloadLater('OrderDetails');
  if (onScreen) reportTimeOn(onScreen);
  onScreen = TIMED_PAGES.includes(name) ? { pageName: name, startTime: Date.now() } : null;
  sendGenericEvent([GOOGLE_EVENT], 'page_open', { screen: name });
}
