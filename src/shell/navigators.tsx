import { Suspense, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { createStackNavigator } from '@/platform/stackNavigator';
import { FomoComp } from './FomoComp';
import type { RouteName, RouteParamList } from './navigation/routes';
import { loginRoutes, mainRoutes } from './routeTable';

const MainStack = createStackNavigator<RouteParamList>();
const LoginStack = createStackNavigator<RouteParamList>();

/** Shown for the moment in which a screen's own code arrives. */
const whileLoading = ({ children }: { children: ReactElement }) => (
  <Suspense fallback={<View style={styles.blank} />}>{children}</Suspense>
);

export function HomeNavigation() {
  return (
    <View style={styles.fill}>
      <MainStack.Navigator initialRouteName="LoadingScreen" screenLayout={whileLoading} screenOptions={{ headerShown: false, animation: 'fade' }}>
        {mainRoutes.map((route) => (
          <MainStack.Screen key={route.name} {...route} />
        ))}
      </MainStack.Navigator>
      <FomoComp />
    </View>
  );
}

export function LoginNavigation({ intialScreen }: { intialScreen: RouteName }) {
  return (
    <LoginStack.Navigator initialRouteName={intialScreen} screenLayout={whileLoading} screenOptions={{ headerShown: false }}>
      {loginRoutes.map((route) => (
        <LoginStack.Screen key={route.name} {...route} />
      ))}
    </LoginStack.Navigator>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  blank: { flex: 1, backgroundColor: '#fff' },
});
