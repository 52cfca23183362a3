import { createNavigationContainerRef, StackActions, type NavigationAction, type ParamListBase } from '@react-navigation/native';
import type { RouteParams } from './routes';

const RETRY_MS = 500;
const MOST_TRIES = 30;

/** The app's one navigation container. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Returns to the route when it is already on the stack, else pushes it. */
export const showRoute = (name: string, params?: object) => ({ type: 'NAVIGATE', payload: { name, params, pop: true } });

type Request = { action: NavigationAction; triesLeft: number };

let waiting: Request[] = [];
let timer: ReturnType<typeof setInterval> | undefined;

function tryWaiting() {
  if (navigationRef.isReady()) {
    const due = waiting;
    waiting = [];
    for (const { action } of due) navigationRef.dispatch(action);
  } else {
    waiting = waiting.map((request) => ({ ...request, triesLeft: request.triesLeft - 1 })).filter(({ triesLeft }) => triesLeft > 0);
  }
  if (!waiting.length) {
    clearInterval(timer);
    timer = undefined;
  }
}

/**
 * Until a navigator is shown a request waits, about 15 seconds at most; what waits opens in the order in which it was
 * asked for, so that a product stays above the home page it was opened on.
 */
export function dispatchWhenReady(action: NavigationAction): void {
  waiting.push({ action, triesLeft: MOST_TRIES });
  timer ??= setInterval(tryWaiting, RETRY_MS);
  tryWaiting();
}

/** Whether a screen that was asked for is still to open. */
export const isAnyWaiting = () => waiting.length > 0;

/** `go.to` for a name that a link or a push brought. One that the shown navigator does not declare opens nothing. */
export const navigate = (name: string, params?: RouteParams) => dispatchWhenReady(showRoute(name, params));

/** Returns to a route further down the stack, which keeps what it was handed and gets `news` besides. */
export const returnWith = (name: string, news: object) => dispatchWhenReady({ type: 'NAVIGATE', payload: { name, params: news, pop: true, merge: true } });

export function popToTop(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop());
}

/** Leaves the screen on top; false when it is the first. */
export function goBack(): boolean {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

export function currentRouteName(): string | undefined {
  return navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
}

type Nested = { getParent(): { getState(): { index: number; routes: { name: string }[] } } | undefined };

/** The route that the navigator around a screen's own one shows; "" when there is none around it. */
export function prevPageName(navigation: Nested): string {
  const around = navigation.getParent()?.getState();
  return around?.routes[around.index]?.name ?? '';
}
