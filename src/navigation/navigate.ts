import { createNavigationContainerRef, StackActions, type NavigationAction, type ParamListBase } from '@react-navigation/native';
import { appInSight } from '@/utils/appInSight';
import type { RouteParams } from './routes';

const RETRY_MS = 500;
const MOST_TRIES = 30;

export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Returns to the route when it is already on the stack, else pushes it. */
export const showRoute = (name: string, params?: object) => ({ type: 'NAVIGATE', payload: { name, params, pop: true } });

type Request = { action: NavigationAction; triesLeft: number };

let waiting: Request[] = [];
let timer: ReturnType<typeof setInterval> | undefined;

function tryWaiting() {
  const isReady = navigationRef.isReady();
  if (isReady && appInSight.get()) {
    const due = waiting;
    waiting = [];
    for (const { action } of due) navigationRef.dispatch(action);
  } else if (!isReady) {
    waiting = waiting.map((request) => ({ ...request, triesLeft: request.triesLeft - 1 })).filter(({ triesLeft }) => triesLeft > 0);
  }
  if (!waiting.length) {
    clearInterval(timer);
    timer = undefined;
  }
}

/**
 * Runs the action as soon as the shopper sees a navigator. Without a navigator it is dropped after about 15 seconds, but beneath the
 * start-up's loader it waits as long as that stays, as a slow line may need a minute. Waiting actions run in the order of their
 * requests, so that a product opens above the home page and not below it.
 */
export function dispatchWhenReady(action: NavigationAction): void {
  waiting.push({ action, triesLeft: MOST_TRIES });
  timer ??= setInterval(tryWaiting, RETRY_MS);
  tryWaiting();
}

/** Whether a requested screen still waits for the navigator. */
export const isAnyWaiting = () => waiting.length > 0;

/** `go.to` for a route's name from a link or push message. A name that the current navigator doesn't know is ignored. */
export const navigate = (name: string, params?: RouteParams) => dispatchWhenReady(showRoute(name, params));

/** Returns to a route further down the stack and merges `changes` into its parameters. */
export const returnWith = (name: string, changes: object) =>
  dispatchWhenReady({ type: 'NAVIGATE', payload: { name, params: changes, pop: true, merge: true } });

export function popToTop(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop());
}

/** Closes the screen on top. False when it is the only one. */
export function goBack(): boolean {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

export function currentRouteName(): string | undefined {
  return navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
}

type Nested = { getParent(): { getState(): { index: number; routes: { name: string }[] } } | undefined };

/** Not in use. The current route of the parent navigator; "" when there is none. */
export function prevPageName(navigation: Nested): string {
  const parent = navigation.getParent()?.getState();
  return parent?.routes[parent.index]?.name ?? '';
}
