/*
 * Shows a route's name and its parameters as indented, selectable JSON, so that one can check what
 * a link or a button passed on. A route opened without parameters shows `{}` rather than an empty
 * space.
 */
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useGo } from '@/navigation/go';
import { GREY, INK, PINK } from '@/utils/colors';
import type { ScreenProps } from '@/navigation/routes';

/** Stands in for a route whose screen isn't built yet: its name and what it was opened with. */
export function PlaceholderScreen({ route }: ScreenProps) {
  // The Back button depends on `canGoBack`, so it is left out where there is no screen to return
  // to.
  const go = useGo();
  return (
    <SafeAreaView style={styles.page}>
      {go.canGoBack() && (
        <Pressable accessibilityRole="button" onPress={() => go.back()} hitSlop={12}>
          <Text style={styles.back}>Back</Text>
        </Pressable>
      )}
      <ScrollView>
        <Text accessibilityRole="header" style={styles.name}>
          {route.name}
        </Text>
        <Text selectable style={styles.data}>
          {JSON.stringify(route.params ?? {}, null, 2)}
        </Text>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff', padding: 22, gap: 16 },
  back: { fontFamily: 'demi', fontSize: 16, color: PINK },
  name: { fontFamily: 'demi', fontSize: 20, color: INK, marginBottom: 12 },
  data: { fontFamily: 'reg', fontSize: 14, lineHeight: 20, color: GREY },
});
