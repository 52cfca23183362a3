import { lazy, type ComponentType } from 'react';
import { PlaceholderScreen } from './PlaceholderScreen';
import { LOGIN_ROUTES, MAIN_ROUTES, type RouteName } from './navigation/routes';

// Every screen has its own type of route parameters; the table only hands them through.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Screen = ComponentType<any>;
type Load = () => Promise<{ default: Screen }>;

/** Each screen is fetched and run when its route first opens. */
const loaders: Partial<Record<RouteName, Load>> = {
  Login: () => import('../screens/signin/LoginScreenNew'),
  GuestLoginScreen: () => import('../screens/signin/GuestLoginScreen'),
  Launcher: () => import('../screens/signin/Launcher'),
  PrivacyPolicy: () => import('./web/PrivacyPolicy'),
  SimpleWebPage: () => import('./web/SimpleWebPage'),
  GenericWebView: () => import('./web/GenericWebView'),
  ExternalWebView: () => import('./web/ExternalWebView'),
  PdfViewScreen: () => import('./web/PdfViewScreen'),
  Test: () => import('./web/Test'),
};

const NO_BACK_SWIPE: RouteName[] = ['Checkout', 'RingChecker', 'LoveLetterPreviw'];

type RouteEntry<Name extends RouteName> = { name: Name; component: Screen; options?: { gestureEnabled: false } };

const screens = new Map<Load, Screen>();

function screenOf(name: RouteName): Screen {
  const load = loaders[name];
  if (!load) return PlaceholderScreen;
  const known = screens.get(load) ?? lazy(load);
  screens.set(load, known);
  return known;
}

const entries = <Name extends RouteName>(names: readonly Name[]): RouteEntry<Name>[] =>
  names.map((name) => ({
    name,
    component: screenOf(name),
    ...(NO_BACK_SWIPE.includes(name) ? { options: { gestureEnabled: false as const } } : null),
  }));

export const mainRoutes = entries(MAIN_ROUTES);
export const loginRoutes = entries(LOGIN_ROUTES);

/** Fetches screens that are likely to open next, so that they open at once. */
export function preloadScreens(names: RouteName[]): void {
  for (const name of names) loaders[name]?.().catch(() => undefined);
}
