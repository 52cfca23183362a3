import { useEffect, useState, type ComponentProps, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/spinners/Spinner';
import type { ScreenProps } from '@/navigation/routes';
import { PINK } from '@/utils/colors';
import { lacksData } from './needs';
import { FailedScreen, NothingToShow } from './ScreenGuard';

// Every screen has its own type of route parameters, and the table of routes only passes them on.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Screen = ComponentType<any>;
/** A screen's file can also export `preload`, which requests the screen's data before it opens. */
type ScreenFile<Props> = { default: ComponentType<Props>; preload?: () => void };
export type Load<Props = ComponentProps<Screen>> = () => Promise<ScreenFile<Props>>;

const loadedScreens = new Map<Load, Screen>();

export async function fetchScreen(load: Load): ReturnType<Load> {
  const file = await load();
  loadedScreens.set(load, file.default);
  return file;
}

const SPINNER_DELAY_MS = 300;

/** The spinner appears only after a moment, as most screens load faster. */
function ScreenSpinner() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), SPINNER_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View style={styles.awaited}>{isLate && <Spinner size="large" color={PINK} />}</View>;
}

/** A lazy screen: its file is loaded when its route first opens. After that, the screen opens at once. */
export function lazyScreen(load: Load): Screen {
  return function LazyScreen(props: ScreenProps) {
    const [Shown, show] = useState(() => loadedScreens.get(load));
    const [isMissing, setMissing] = useState(false);
    const isAwaited = !Shown && !isMissing;
    useEffect(() => {
      if (!isAwaited) return;
      fetchScreen(load).then(
        (file) => show(() => file.default),
        () => setMissing(true),
      );
    }, [isAwaited]);

    if (lacksData(props.route.name, props.route.params)) return <NothingToShow />;
    if (Shown) return <Shown {...props} />;
    // In a browser, loading a screen's file can fail. Only this screen is affected.
    return isMissing ? <FailedScreen retry={() => setMissing(false)} /> : <ScreenSpinner />;
  };
}

const styles = StyleSheet.create({
  awaited: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
});
