/*
 * Draws a row of tabs, one per family, above the stories of the open family. `families` holds a
 * loading function per family, so stories are fetched when a family is opened, first by the mount
 * effect and later by `show`. Both end in `setOpen`, which swaps name and stories together. A
 * story can put a whole screen into the `openScreens` holder, and while that is not null it takes
 * the place of the list; the tabs stay above it.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { CustomToast } from '@/components/alerts';
import { GestureRoot } from '@/platform/GestureRoot';
import { KeyboardRoot } from '@/platform/keyboard';
import { handleFonts } from '@/shell/startup/fonts';
import { FAINT, GREY, INK, MIST, PAPER } from '@/utils/colors';
import { useHeld } from '@/utils/holder';
import { openScreens } from './openScreens';
import { families, type Family } from './stories';
import type { Stories } from './story';

const names = Object.keys(families) as Family[];

/** In a browser, an address that ends in `#buttons` opens that family, so that a test can go straight to it. */
const address = globalThis.location as Location | undefined;
/**
 * `slice(1)` drops the `#`, so `#buttons` gives `buttons`. An empty or unknown hash matches no
 * name, nor does a missing `location`, and then the first family is opened.
 */
const addressed = () => names.find((name) => name === address?.hash.slice(1)) ?? names[0];

/**
 * Gallery keys this list by family, so another tab mounts a new list, with its scroll position and
 * the state inside its stories starting afresh.
 */
const StoryList = ({ stories }: { stories: Stories }) => (
  <ScrollView contentContainerStyle={styles.stories} keyboardShouldPersistTaps="handled">
    {Object.entries(stories).map(([component, variants]) => (
      <View key={component}>
        <Text role="heading" style={styles.component}>
          {component}
        </Text>
        {Object.entries(variants).map(([variant, piece]) => (
          <View key={variant} style={styles.variant}>
            <Text style={styles.variantName}>{variant}</Text>
            {piece}
          </View>
        ))}
      </View>
    ))}
  </ScrollView>
);

/** Shows every shared component in each of its variants. */
export function Gallery() {
  const [open, setOpen] = useState<{ family: Family; stories: Stories }>();
  const screens = useHeld(openScreens);
  // Used by the open tab's `onLayout` to bring that tab into view: laid out at x 500, it scrolls
  // the row to 380, which leaves 120 of the earlier tabs in sight.
  const tabs = useRef<ScrollView>(null);

  const show = async (family: Family) => {
    // Loading comes first, so the old family stays on show until the new stories are there.
    const stories = await families[family]();
    // Without this, a screen opened by a story would go on covering the list of the family just
    // chosen.
    openScreens.set(null);
    setOpen({ family, stories });
    address?.replace(`#${family}`);
  };
  useEffect(() => {
    // Started before the stories load, so that the two waits overlap.
    const fonts = handleFonts();
    const family = addressed();
    families[family]().then(async (stories: Stories) => {
      // Nothing is drawn before `setOpen`, so this wait keeps text from appearing before font
      // handling is done.
      await fonts;
      setOpen({ family, stories });
    });
  }, []);

  if (!open) return null;
  return (
    <GestureRoot style={styles.page}>
      <KeyboardRoot>
        <SafeAreaProvider>
          <SafeAreaView style={styles.page}>
            <ScrollView
              ref={tabs}
              horizontal
              showsHorizontalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              style={styles.tabs}
              contentContainerStyle={styles.tabRow}>
              {names.map((name) => (
                <Pressable
                  key={name}
                  role="tab"
                  aria-selected={name === open.family}
                  onPress={() => show(name)}
                  onLayout={({ nativeEvent }) => name === open.family && tabs.current?.scrollTo({ x: nativeEvent.layout.x - 120, animated: false })}
                  style={[styles.tab, name === open.family && styles.openTab]}>
                  <Text style={[styles.tabText, name === open.family && styles.openTabText]}>{name}</Text>
                </Pressable>
              ))}
            </ScrollView>
            {screens ?? <StoryList key={open.family} stories={open.stories} />}
            <CustomToast />
          </SafeAreaView>
        </SafeAreaProvider>
      </KeyboardRoot>
    </GestureRoot>
  );
}

/**
 * A ScrollView grows and shrinks by default; the two zeros in `tabs` hold the tab row to its own
 * height and leave the rest to the stories.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  tabs: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1, borderBottomColor: MIST },
  tabRow: { gap: 6, padding: 10 },
  tab: { minHeight: 36, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 18, backgroundColor: PAPER },
  openTab: { backgroundColor: INK },
  tabText: { fontFamily: 'demi', fontSize: 13, color: GREY },
  openTabText: { color: 'white' },
  stories: { paddingBottom: 80 },
  component: { marginTop: 28, marginHorizontal: 16, fontFamily: 'demi', fontSize: 18, color: INK },
  variant: { marginTop: 14 },
  variantName: { marginHorizontal: 16, marginBottom: 6, fontFamily: 'reg', fontSize: 11, color: FAINT },
});
