import { useEffect, useState, type ComponentProps, type ComponentType } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useGo } from '@/navigation/go';
import { GREY, INK, PINK } from '@/utils/colors';
import type { ScreenProps } from '@/navigation/routes';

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
  return <View style={styles.awaited}>{isLate && <ActivityIndicator size="large" color={PINK} />}</View>;
}

/** In a browser a screen's file can fail to come; the app goes on without it. */
function MissingScreen({ onRetry }: { onRetry: () => void }) {
  const go = useGo();
  return (
    <SafeAreaView style={styles.page}>
      {go.canGoBack() && (
        <Pressable accessibilityRole="button" onPress={() => go.back()} hitSlop={12}>
          <Text style={styles.back}>Back</Text>
        </Pressable>
      )}
      <View style={styles.notice}>
        <Text accessibilityRole="header" style={styles.title}>
          The shop isn’t answering
        </Text>
        <Text style={styles.text}>Please check your connection.</Text>
        <Pressable accessibilityRole="button" onPress={onRetry} style={styles.button}>
          <Text style={styles.buttonText}>Try Again</Text>
        </Pressable>
      </View>
    </SafeAreaView>
  );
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

    if (Shown) return <Shown {...props} />;
    return isMissing ? <MissingScreen onRetry={() => setMissing(false)} /> : <AwaitedScreen />;
  };
}

const styles = StyleSheet.create({
  awaited: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  page: { flex: 1, backgroundColor: '#fff', padding: 22 },
  back: { fontFamily: 'demi', fontSize: 16, color: PINK },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  title: { fontFamily: 'demi', fontSize: 18, color: INK },
  text: { fontFamily: 'reg', fontSize: 14, color: GREY },
  button: { marginTop: 12, paddingHorizontal: 22, paddingVertical: 14, borderRadius: 6, backgroundColor: PINK },
  buttonText: { fontFamily: 'demi', fontSize: 16, color: '#fff' },
});
