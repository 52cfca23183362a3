import { createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { RouteParamList, RouteParams } from './routes';

const RETRY_MS = 500;
const MOST_TRIES = 30;

/** The app's one navigation container. */
export const navigationRef = createNavigationContainerRef<RouteParamList>();

/** Returns to the route when it is already on the stack, else pushes it. */
export const showRoute = (name: string, params?: RouteParams) => ({ type: 'NAVIGATE', payload: { name, params, pop: true } });

/**
 * Opens a route for code that is not a screen. Until a navigator is shown the request waits, about 15 seconds at most.
 * A name that the shown navigator does not declare opens nothing.
 */
export function navigate(name: string, params?: RouteParams, attempt = 1): void {
  if (navigationRef.isReady()) {
    navigationRef.dispatch(showRoute(name, params));
  } else if (attempt < MOST_TRIES) {
    setTimeout(() => navigate(name, params, attempt + 1), RETRY_MS);
  }
}

export function popToTop(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop());
}

export function currentRouteName(): string | undefined {
  return navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
}
