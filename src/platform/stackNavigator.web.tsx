import { createNavigatorFactory, StackRouter, useNavigationBuilder, useTheme, type StackRouterOptions } from '@react-navigation/native';
import type { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

type StackProps = ComponentProps<ReturnType<typeof createNativeStackNavigator>['Navigator']> & StackRouterOptions;

/** Screens below the top one stay as they are, out of sight. The library's own view would bring its headers into the app's start. */
function Stack(props: StackProps) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  const { colors } = useTheme();
  return render(
    <View style={styles.fill}>
      {state.routes.map(({ key }, index) => {
        const isOnTop = index === state.index;
        return (
          <View key={key} aria-hidden={!isOnTop} style={[StyleSheet.absoluteFill, { backgroundColor: colors.background, display: isOnTop ? 'flex' : 'none' }]}>
            {descriptors[key].render()}
          </View>
        );
      })}
    </View>,
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

export const createStackNavigator = createNavigatorFactory(Stack) as typeof createNativeStackNavigator;
