import { useEffect, useState, type ComponentProps, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/spinners/Spinner';
import { PINK } from '@/utils/colors';
import type { ScreenProps } from '@/navigation/routes';
import { lacksData } from './needs';
import { FailedScreen, NothingToShow } from './ScreenGuard';

// Every screen has its own type of route parameters; the table only hands them through.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Screen = ComponentType<any>;
/** A screen's file may also say what to ask for when the screen is the next to open. */
type ScreenFile<Props> = { default: ComponentType<Props>; preload?: () => void };
export type Load<Props = ComponentProps<Screen>> = () => Promise<ScreenFile<Props>>;

const arrived = new Map<Load, Screen>();

export async function fetchScreen(load: Load): ReturnType<Load> {
  const file = await load();
  arrived.set(load, file.default);
  return file;
}

const PATIENCE_MS = 300;

/** Most screens are here before anybody looks for a sign of them. */
function AwaitedScreen() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View style={styles.awaited}>{isLate && <Spinner size="large" color={PINK} />}</View>;
}

/** A screen whose file is fetched and run when its route first opens. Once the file is here, the screen opens at once. */
export function fetchedScreen(load: Load): Screen {
  return function FetchedScreen(props: ScreenProps) {
    const [Shown, show] = useState(() => arrived.get(load));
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
    // In a browser a screen's file can fail to come; the app goes on without it.
    return isMissing ? <FailedScreen retry={() => setMissing(false)} /> : <AwaitedScreen />;
  };
}

const styles = StyleSheet.create({
  awaited: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
});
