import { NavigationContext, NavigationRouteContext, StackActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { dispatchWhenReady, goBack, navigationRef, popToTop, showRoute } from './navigate';
import type { RouteName, RouteParamList } from './routes';

type Params<Name extends RouteName> = undefined extends RouteParamList[Name] ? [params?: RouteParamList[Name]] : [params: RouteParamList[Name]];
type Open = <Name extends RouteName>(name: Name, ...params: Params<Name>) => void;

export type Go = {
  /** Returns to the route if it is on the stack, with the new parameters; else opens it on top. */
  to: Open;
  /** Opens a new screen on top. Does nothing if this screen is covered already: it was a second tap or a late answer. */
  push: Open;
  /** Replaces this screen. */
  replace: Open;
  /** Closes this screen, and no other, however often it is called. */
  back(): void;
  /** Closes all screens but the first. */
  toTop(): void;
  canGoBack(): boolean;
  /** For event handlers. While rendering, use `useScreenFocus`. */
  isFocused(): boolean;
};

/** For code outside a screen: "this screen" is the one on top, and requests wait until a navigator is ready. */
export const go: Go = {
  to: (name, ...[params]) => dispatchWhenReady(showRoute(name, params)),
  push: (name, ...[params]) => dispatchWhenReady(StackActions.push(name, params)),
  replace: (name, ...[params]) => dispatchWhenReady(StackActions.replace(name, params)),
  back: () => void goBack(),
  toTop: popToTop,
  canGoBack: () => navigationRef.isReady() && navigationRef.canGoBack(),
  isFocused: () => true,
};

function goFrom(screen: NavigationProp<ParamListBase>, key: string): Go {
  // The stack heeds `source` only together with `target`. Otherwise it would replace or close its top screen.
  const own = () => ({ source: key, target: screen.getState().key });
  return {
    ...go,
    to: (name, ...[params]) => screen.dispatch(showRoute(name, params)),
    push(name, ...[params]) {
      if (screen.isFocused()) screen.dispatch(StackActions.push(name, params));
    },
    replace: (name, ...[params]) => screen.dispatch({ ...StackActions.replace(name, params), ...own() }),
    back() {
      const place = screen.getState().routes.findIndex((route) => route.key === key);
      if (place > 0) screen.dispatch({ ...StackActions.pop(), ...own() });
    },
    isFocused: () => screen.isFocused(),
  };
}

/** Navigates from the screen that the component is in. Outside a screen it returns `go`, which tests can spy on. */
export function useGo(): Go {
  const screen = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const [own] = useState(() => (screen && route ? goFrom(screen, route.key) : go));
  return own;
}
