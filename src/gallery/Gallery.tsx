import { lazy, Suspense, useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { CustomToast } from '@/components/alerts';
import { handleFonts } from '@/shell/startup/fonts';
import { families, type Family } from './stories';
import type { Stories } from './story';

const names = Object.keys(families) as Family[];

/** In the browser `#buttons` opens a family, so that a test can go straight to it. */
const address = globalThis.location as Location | undefined;
const addressed = () => names.find((name) => name === address?.hash.slice(1)) ?? names[0];

const Shelf = ({ stories }: { stories: Stories }) => (
  <ScrollView contentContainerStyle={styles.stories} keyboardShouldPersistTaps="handled">
    {Object.entries(stories).map(([component, looks]) => (
      <View key={component}>
        <Text role="heading" style={styles.component}>{component}</Text>
        {Object.entries(looks).map(([look, piece]) => (
          <View key={look} style={styles.look}>
            <Text style={styles.lookName}>{look}</Text>
            {piece}
          </View>
        ))}
      </View>
    ))}
  </ScrollView>
);

const shelves = Object.fromEntries(
  names.map((name) => [
    name,
    lazy(async () => {
      const stories: Stories = await families[name]();
      return { default: () => <Shelf stories={stories} /> };
    }),
  ]),
);

/** Every piece that screens are made of, in each of its looks. */
export function Gallery() {
  const [ready, setReady] = useState(false);
  const [family, setFamily] = useState(addressed);
  const tabs = useRef<ScrollView>(null);
  const OpenShelf = shelves[family];

  useEffect(() => {
    handleFonts().then(() => setReady(true));
  }, []);

  const show = (name: Family) => {
    setFamily(name);
    address?.replace(`#${name}`);
  };

  if (!ready) return null;
  return (
    <GestureHandlerRootView style={styles.page}>
      <SafeAreaProvider>
        <SafeAreaView style={styles.page}>
          <ScrollView ref={tabs} horizontal showsHorizontalScrollIndicator={false} style={styles.tabs} contentContainerStyle={styles.tabRow}>
            {names.map((name) => (
              <Pressable
                key={name}
                role="tab"
                aria-selected={name === family}
                onPress={() => show(name)}
                onLayout={({ nativeEvent }) => name === family && tabs.current?.scrollTo({ x: nativeEvent.layout.x - 120, animated: false })}
                style={[styles.tab, name === family && styles.openTab]}>
                <Text style={[styles.tabText, name === family && styles.openTabText]}>{name}</Text>
              </Pressable>
            ))}
          </ScrollView>
          <Suspense>
            <OpenShelf />
          </Suspense>
          <CustomToast />
        </SafeAreaView>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  tabs: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1, borderBottomColor: '#EDEDED' },
  tabRow: { gap: 6, padding: 10 },
  tab: { minHeight: 36, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 18, backgroundColor: '#F6F6F6' },
  openTab: { backgroundColor: '#1E1F20' },
  tabText: { fontFamily: 'demi', fontSize: 13, color: '#545454' },
  openTabText: { color: 'white' },
  stories: { paddingBottom: 80 },
  component: { marginTop: 28, marginHorizontal: 16, fontFamily: 'demi', fontSize: 18, color: '#1E1F20' },
  look: { marginTop: 14 },
  lookName: { marginHorizontal: 16, marginBottom: 6, fontFamily: 'reg', fontSize: 11, color: '#979797' },
});
