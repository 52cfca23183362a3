import { NavigationContext, NavigationRouteContext, StackActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { dispatchWhenReady, goBack, navigationRef, popToTop, showRoute } from './navigate';
import type { RouteName, RouteParamList } from './routes';

type HandOff<Name extends RouteName> = undefined extends RouteParamList[Name] ? [params?: RouteParamList[Name]] : [params: RouteParamList[Name]];
type Open = <Name extends RouteName>(name: Name, ...handOff: HandOff<Name>) => void;

export type Go = {
  /** Returns to the route, with the new hand-off, when it is on the stack; else opens it on top. */
  to: Open;
  /** Always a new screen on top. A screen that is covered by then pushes nothing: that was a second tap or a late answer. */
  push: Open;
  /** In this screen's place. */
  replace: Open;
  /** Leaves this screen, and no other however often it is called. */
  back(): void;
  /** Closes all screens but the first. */
  toTop(): void;
  canGoBack(): boolean;
  /** For handlers; while drawing there is `useScreenFocus`. */
  isFocused(): boolean;
};

/** For code that is not a screen: "this screen" is the one on top, and what opens waits until a navigator is shown. */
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
  // Without a target the stack would take its top screen for the one that asks.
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

/** The way from the screen that a component stands in. Outside a screen it is `go`, which tests can spy on. */
export function useGo(): Go {
  const screen = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const [own] = useState(() => (screen && route ? goFrom(screen, route.key) : go));
  return own;
}
