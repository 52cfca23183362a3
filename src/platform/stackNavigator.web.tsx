import { createNavigatorFactory, StackRouter, useNavigationBuilder, useTheme, type StackRouterOptions } from '@react-navigation/native';
import type { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useState, type ComponentProps } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ScreenFrame } from './ScreenFrame';
import { dropSecondTapOnScreen } from './secondTap';

type StackProps = ComponentProps<ReturnType<typeof createNativeStackNavigator>['Navigator']> & StackRouterOptions;

const FADE_MS = 180;

/** The screen below a new one, while the new one fades in. Going back needs no fade, as the screen below is still rendered. */
function useFadedOver({ routes, index }: { routes: { key: string }[]; index: number }): string | undefined {
  const top = routes[index].key;
  const [settled, setSettled] = useState(top);
  const isFading = settled !== top && routes.some(({ key }) => key === settled);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(top), FADE_MS);
    return () => clearTimeout(timer);
  }, [top]);
  return isFading ? settled : undefined;
}

/** Screens below the top one stay rendered, but hidden. The library's own view isn't used, as its headers would add code to the app's start. */
function Stack(props: StackProps) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  const { colors } = useTheme();
  const below = useFadedOver(state);
  const top = state.routes[state.index].key;
  useLayoutEffect(() => dropSecondTapOnScreen(), [top]);
  return render(
    <View style={styles.fill}>
      {state.routes.map(({ key }, index) => {
        const isOnTop = index === state.index;
        const look = { backgroundColor: colors.background, display: isOnTop || key === below ? 'flex' : 'none' } as const;
        return (
          <ScreenFrame key={key} isOnTop={isOnTop} style={[StyleSheet.absoluteFill, look, isOnTop && below && styles.fadingIn]}>
            {descriptors[key].render()}
          </ScreenFrame>
        );
      })}
    </View>,
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // From nothing, its first frame would show nothing, and the second comes late, as effects and icons run first.
  fadingIn: { animationKeyframes: { from: { opacity: 0.4 } }, animationDuration: `${FADE_MS}ms` } as ViewStyle,
});

export const createStackNavigator = createNavigatorFactory(Stack) as typeof createNativeStackNavigator;
