import { createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { RouteParamList, RouteParams } from './routes';

const RETRY_MS = 500;
const MOST_TRIES = 30;

/** The app's one navigation container. */
export const navigationRef = createNavigationContainerRef<RouteParamList>();

/** Returns to the route when it is already on the stack, else pushes it. */
export const showRoute = (name: string, params?: RouteParams) => ({ type: 'NAVIGATE', payload: { name, params, pop: true } });

type Request = { name: string; params?: RouteParams; triesLeft: number };

let waiting: Request[] = [];
let timer: ReturnType<typeof setInterval> | undefined;

function tryWaiting() {
  if (navigationRef.isReady()) {
    const due = waiting;
    waiting = [];
    for (const { name, params } of due) navigationRef.dispatch(showRoute(name, params));
  } else {
    waiting = waiting.map((request) => ({ ...request, triesLeft: request.triesLeft - 1 })).filter(({ triesLeft }) => triesLeft > 0);
  }
  if (!waiting.length) {
    clearInterval(timer);
    timer = undefined;
  }
}

/**
 * Opens a route for code that is not a screen. Until a navigator is shown the request waits, about 15 seconds at most;
 * what waits opens in the order in which it was asked for, so that a product stays above the home page it was opened on.
 * A name that the shown navigator does not declare opens nothing.
 */
export function navigate(name: string, params?: RouteParams): void {
  waiting.push({ name, params, triesLeft: MOST_TRIES });
  timer ??= setInterval(tryWaiting, RETRY_MS);
  tryWaiting();
}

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
