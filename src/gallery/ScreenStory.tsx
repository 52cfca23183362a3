/*
 * Runs one real screen of the app inside the gallery. A press waits for the saved store, loads the
 * route's parameters and puts a store provider with `Screens` into `openScreens`, which the
 * gallery shows in place of its stories. `Screens` builds a navigator from the app's route table,
 * or the login while the store says `SIGN_IN`. Returning to the empty first route clears
 * `openScreens` again, which unmounts it all.
 */
import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { Provider } from 'react-redux';
import { messageOf } from '@/api/answers';
import { useAction } from '@/components/async';
import { RootLayer } from '@/components/windows/RootLayer';
import { go } from '@/navigation/go';
import { navigationRef } from '@/navigation/navigate';
import type { RouteName, RouteParamList } from '@/navigation/routes';
import { browserHistory } from '@/platform/browserHistory';
import { createStackNavigator } from '@/platform/stackNavigator';
import { goBackTo, topScreen } from '@/shell/addressBar';
import type { Screen } from '@/shell/lazyScreen';
import { LoginNavigation } from '@/shell/navigators';
import { handleStateChange } from '@/shell/pageWatcher';
import { mainRoutes } from '@/shell/routeTable';
import { showStack } from '@/shell/stacks';
import { persistor, store, useAppSelector } from '@/store';
import { MAIN, SIGN_IN } from '@/store/actions';
import { showAlert } from '@/utils/toast';
import { openScreens } from './openScreens';
import { Opener, realGo } from './story';

type ScreenStoryProps = {
  route: RouteName;
  /** The screens that replace those of the route table. */
  screens: Partial<Record<RouteName, Screen>>;
};

/**
 * Made once, outside any render: a new navigator on each render would be a new component type, and
 * its screens would lose their state.
 */
const Stack = createStackNavigator<RouteParamList>();
const KEEP_TITLE = { enabled: false };
const Empty = () => null;

/**
 * Runs on a change of navigation state. Index 0 is the empty `LoadingScreen` below the story's
 * route, so reaching it means that the user has gone back from the story, and the stories return.
 */
function follow(state: NavigationState | undefined) {
  handleStateChange(state);
  browserHistory.show(state?.routes.map(({ key }) => key) ?? []);
  if (state?.index === 0) openScreens.set(null);
}

function Screens({ route, screens, params }: ScreenStoryProps & { params?: object }) {
  const isSigningIn = useAppSelector(({ signed }) => signed === SIGN_IN);
  useLayoutEffect(() => {
    // Copied before the next line overwrites `go`. Callers share that one object, so its functions
    // are swapped in place, and the cleanup puts the saved ones back for the other stories.
    const toasts = { ...go };
    Object.assign(go, realGo);
    const endBrowserHistory = browserHistory.follow({ top: topScreen, goBack: goBackTo });
    browserHistory.keep();
    return () => {
      Object.assign(go, toasts);
      endBrowserHistory();
    };
  }, []);

  // The differing `key` makes React mount a new container instead of reusing the old one. After
  // login the main container is therefore mounted anew and starts from its `initialState`, at the
  // story's route.
  if (isSigningIn) {
    return (
      <NavigationContainer key="sign-in" ref={navigationRef} documentTitle={KEEP_TITLE}>
        <LoginNavigation intialScreen="Login" />
      </NavigationContainer>
    );
  }
  // `LoadingScreen` comes last, so a story's `screens` cannot replace it. Routes that are not
  // named here keep the component of the route table.
  const shown: ScreenStoryProps['screens'] = { ...screens, LoadingScreen: Empty };
  return (
    <NavigationContainer
      ref={navigationRef}
      initialState={{ routes: [{ name: 'LoadingScreen' }, { name: route, params }] }}
      onStateChange={follow}
      documentTitle={KEEP_TITLE}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {mainRoutes.map((entry) => (
          <Stack.Screen key={entry.name} {...entry} component={shown[entry.name] ?? entry.component} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

const whenRestored = () =>
  new Promise<void>((resolve) => {
    const look = () => persistor.getState().bootstrapped && resolve();
    persistor.subscribe(look);
    // The store may be restored already, with no further change to call the subscriber, so the
    // state is also looked at once directly.
    look();
  });

/**
 * A button that opens a screen which no route opens. It runs with the app's other screens, and with the app's own login.
 * Going back from it returns to the stories. `loadParams` loads the route's parameters.
 */
export function ScreenStory({ title, loadParams, ...story }: ScreenStoryProps & { title: string; loadParams?: () => Promise<object> }) {
  const open = useAction(
    async () => {
      await whenRestored();
      const params = await loadParams?.();
      // Has to follow `whenRestored`, since the saved state may be the one that says `SIGN_IN`;
      // left so, `Screens` would start with the login.
      if (store.getState().signed === SIGN_IN) showStack(MAIN);
      // The gallery has no store provider of its own, and `Screens` reads the store, so the
      // provider travels with the screen. If `loadParams` fails, this is not reached and the
      // stories stay.
      openScreens.set(
        <Provider store={store}>
          <Screens {...story} params={params} />
          <RootLayer />
        </Provider>,
      );
    },
    (error) => showAlert(messageOf(error)),
  );
  return <Opener title={title} onPress={() => open.run()} />;
}
