import { lazy, useState, type ComponentType } from 'react';
import { PlaceholderScreen } from './PlaceholderScreen';
import { LOGIN_ROUTES, MAIN_ROUTES, type RouteName } from './navigation/routes';

// Every screen has its own type of route parameters; the table only hands them through.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Screen = ComponentType<any>;
/** A screen's file may also say what to ask for when the screen is the next to open. */
type Load = () => Promise<{ default: Screen; preload?: () => void }>;

/** The screens of an area that share much come in one file: the browser loads their common code with them, and only then. */
const signIn = () => import('../screens/signin/screens');
const catalogue = () => import('../screens/catalogue/screens');

/** Each screen is fetched and run when its route first opens. */
const loaders: Partial<Record<RouteName, Load>> = {
  LoadingScreen: () => import('../screens/home/LoadingScreen'),
  Home: () => import('../screens/home/TempHome'),
  Login: async () => ({ default: (await signIn()).LoginScreenNew }),
  GuestLoginScreen: async () => ({ default: (await signIn()).GuestLoginScreen }),
  Launcher: async () => ({ default: (await signIn()).Launcher }),
  CollectionProductPage: async () => ({ default: (await catalogue()).CollectionProductPage }),
  SearchPage: async () => ({ default: (await catalogue()).NewSearchPage }),
  PrivacyPolicy: () => import('./web/PrivacyPolicy'),
  SimpleWebPage: () => import('./web/SimpleWebPage'),
  GenericWebView: () => import('./web/GenericWebView'),
  ExternalWebView: () => import('./web/ExternalWebView'),
  PdfViewScreen: () => import('./web/PdfViewScreen'),
  Test: () => import('./web/Test'),
};

const NO_BACK_SWIPE: RouteName[] = ['Checkout', 'RingChecker', 'LoveLetterPreviw'];

type RouteEntry<Name extends RouteName> = { name: Name; component: Screen; options?: { gestureEnabled: false } };

const arrived = new Map<Load, Screen>();
const screens = new Map<Load, Screen>();

/** A screen whose file is here opens at once; waiting for one takes React a moment longer than the file itself. */
function screenOf(name: RouteName): Screen {
  const load = loaders[name];
  if (!load) return PlaceholderScreen;
  const WhenArrived = lazy(load);
  const known = screens.get(load) ?? function ScreenOfRoute(props: object) {
    const [Shown] = useState(() => arrived.get(load) ?? WhenArrived);
    return <Shown {...props} />;
  };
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

async function preload(load: Load, isNext: boolean): Promise<void> {
  const screen = await load();
  arrived.set(load, screen.default);
  if (isNext) screen.preload?.();
}

/** Fetches screens that are likely to open soon; `areNext` also has them ask for what they show first. */
export function preloadScreens(names: RouteName[], areNext = false): void {
  for (const load of names.flatMap((name) => loaders[name] ?? [])) preload(load, areNext).catch(() => undefined);
}
