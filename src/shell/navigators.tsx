/*
 * Builds two stack navigators from the tables of routes, one for the shop and one for signing in.
 * Both wrap their screens in ScreenGuard through `screenLayout`, so a route that is added to a
 * table is guarded without further work.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RouteName, RouteParamList } from '@/navigation/routes';
import { createStackNavigator } from '@/platform/stackNavigator';
import { FomoComp } from './FomoComp';
import { loginRoutes, mainRoutes } from './routeTable';
import { ScreenGuard } from './ScreenGuard';

const MainStack = createStackNavigator<RouteParamList>();
const LoginStack = createStackNavigator<RouteParamList>();

const guarded = ({ children }: { children: ReactElement }) => <ScreenGuard>{children}</ScreenGuard>;

/**
 * FomoComp is a sibling of the navigator, so it stays mounted while the screens change.
 */
export function HomeNavigation() {
  return (
    <View style={styles.fill}>
      <MainStack.Navigator initialRouteName="LoadingScreen" screenLayout={guarded} screenOptions={{ headerShown: false, animation: 'fade' }}>
        {mainRoutes.map((route) => (
          <MainStack.Screen key={route.name} {...route} />
        ))}
      </MainStack.Navigator>
      <FomoComp />
    </View>
  );
}

/**
 * `intialScreen` counts only when the navigator mounts, and has to be a name from loginRoutes.
 */
export function LoginNavigation({ intialScreen }: { intialScreen: RouteName }) {
  return (
    <LoginStack.Navigator initialRouteName={intialScreen} screenLayout={guarded} screenOptions={{ headerShown: false }}>
      {loginRoutes.map((route) => (
        <LoginStack.Screen key={route.name} {...route} />
      ))}
    </LoginStack.Navigator>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
