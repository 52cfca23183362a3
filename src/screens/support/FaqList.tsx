/*
 * Lists FAQ entries as buttons inside the shared frame. The route's parameters go to
 * useFaqEntries, which hands back the entries or undefined while they load, and undefined brings
 * up the skeleton. Pressing a row opens either the answer or a further list, which is this same
 * component with other parameters.
 */
import { StyleSheet, View } from 'react-native';
import { SupportButton } from '@/components/buttons';
import { Shimmer } from '@/components/spinners';
import { getSupportTicketXml } from '@/icons/library/contact';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import type { FaqEntry } from '@/records';
import { MIST } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { FaqPage } from './FaqPage';
import { useFaqEntries } from './useFaqEntries';

/**
 * Six placeholder rows share the measures below. The wrapper is one accessible element, so a
 * screen reader meets a single progress bar and not eighteen grey shapes.
 */
const SupportListSkeleton = () => (
  <View accessible role="progressbar" aria-label="Loading">
    {Array.from({ length: 6 }, (_, row) => (
      <View key={row} style={styles.row}>
        <Shimmer tone="pale" style={styles.square} />
        <View style={styles.bars}>
          <Shimmer tone="pale" style={[styles.bar, { width: responsiveWidth(40) }]} />
          <Shimmer tone="pale" style={[styles.bar, { width: responsiveWidth(60) }]} />
        </View>
        <Shimmer tone="pale" style={styles.circle} />
      </View>
    ))}
  </View>
);

/** A list of FAQ categories and articles. A category opens another list on top of this one. */
export function FaqList({ route }: ScreenProps<'FaqCategory'> | ScreenProps<'FaqSubCategory'>) {
  const go = useGo();
  const { data, mode, name } = route.params ?? {};
  // Undefined means still loading. An empty array is not nullish, so it renders no rows and no
  // skeleton.
  const entries = useFaqEntries({ data, mode });
  // A title marks an article, a bare name a category. For example { id: 7, name: 'Care' } opens a
  // list in 'Detail' mode, which makes useFaqEntries fetch the articles of id 7.
  const open = (entry: FaqEntry) => (entry.title ? go.push('FaqDetail', { data: entry }) : go.push('FaqCategory', { data: entry, mode: 'Detail' }));
  return (
    <FaqPage page="FaqCategory" title={(!Array.isArray(data) && data?.name) || name || 'FAQs'}>
      {entries?.map((entry, place) => (
        <SupportButton key={entry.id ?? place} icon={getSupportTicketXml()} title={entry.title || entry.name} onPress={() => open(entry)} />
      )) ?? <SupportListSkeleton />}
    </FaqPage>
  );
}

const GUTTER = responsiveWidth(5);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GUTTER,
    paddingHorizontal: GUTTER,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: MIST,
  },
  square: { width: responsiveWidth(10), height: responsiveWidth(10), borderRadius: 6 },
  bars: { flex: 1, gap: 8 },
  bar: { height: 10, borderRadius: 5 },
  circle: { width: 16, height: 16, borderRadius: 8 },
});
