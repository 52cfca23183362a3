import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressBar } from '@/components/spinners';
import type { ScreenProps } from '@/navigation/routes';
import { readHomeCache } from '@/shopper/homeCache';

/** The loader appears only after this time. Reading usually takes a few milliseconds, so it would only flash, and its animation would delay the page. */
const SLOW_MS = 300;

/** Reads the home page that the last visit stored, and then replaces itself with the home screen. */
export default function LoadingScreen({ route }: ScreenProps<'LoadingScreen'>) {
  const navigation = useNavigation();
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), SLOW_MS);
    readHomeCache().then((cache) =>
      // By now a link may have opened the home page and a product on top, so only this screen is taken out of the history.
      navigation.dispatch((state) => {
        const hasHome = state.routes.some(({ name }) => name === 'Home');
        const home = { name: 'Home', params: { cache } };
        const others = state.routes.filter(({ key }) => key !== route.key);
        const routes = hasHome ? others : [home, ...others];
        return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as typeof state);
      }),
    );
    return () => clearTimeout(timer);
  }, [navigation, route.key]);
  return isSlow ? <ProgressBar /> : <View style={styles.blank} />;
}

const styles = StyleSheet.create({ blank: { flex: 1, backgroundColor: 'white' } });
