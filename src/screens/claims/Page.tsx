import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { NewHeader } from '@/components/headers';
import { responsiveWidth } from '@/utils/sizing';

type PageProps = { title: string; page?: string; ground?: string; children: ReactNode };

export function Page({ title, page = title, ground = 'white', children }: PageProps) {
  return (
    <SafeAreaView style={[styles.page, { backgroundColor: ground }]}>
      <NewHeader showBack titleText={title} page={page} backStyle={{ backgroundColor: ground }} />
      {children}
    </SafeAreaView>
  );
}

/** The points come from the server, so what is no text is left out. */
export function Points({ points }: { points?: unknown }) {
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
