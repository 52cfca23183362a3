/*
 * Gives the claim screens their common frame, a safe area with a header above the content, and a
 * bulleted list for policy texts.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { NewHeader } from '@/components/headers';
import { responsiveWidth } from '@/utils/sizing';

type PageProps = { title: string; page?: string; background?: string; children: ReactNode };

/**
 * `page` falls back to the title, so a screen needs to pass it just when the header should get
 * another name. The background colours the header as well as the page.
 */
export function Page({ title, page = title, background = 'white', children }: PageProps) {
  return (
    <SafeAreaView style={[styles.page, { backgroundColor: background }]}>
      <NewHeader showBack titleText={title} page={page} backStyle={{ backgroundColor: background }} />
      {children}
    </SafeAreaView>
  );
}

/** A list of points. They come from the server, so any that isn't a text is left out. */
export function Points({ points }: { points?: unknown }) {
  // Anything other than an array gives an empty list, and ['a', 5, null, 'b'] gives two points.
  const lines = Array.isArray(points) ? points.filter((point) => typeof point === 'string') : [];
  return (
    <View role="list" style={styles.points}>
      {lines.map((point, index) => (
        <View key={index} role="listitem" style={styles.point}>
          <AppText font="bold" line={20} aria-hidden>
            •
          </AppText>
          <AppText line={20} style={styles.words}>
            {point}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  points: { gap: responsiveWidth(2) },
  point: { flexDirection: 'row', gap: responsiveWidth(2.5) },
  words: { flex: 1 },
});
