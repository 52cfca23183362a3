/*
 * Renders a link to a whole collection and, below it, columns of links that open the same
 * collection with one filter set. The fixed price ranges come first, followed by the columns that
 * `fetchFilters` returns for the collection's id. Each link runs `handleNavigation`, which reports
 * the tap and then opens the item's own target with the filter added to its page data. While the
 * filters load, a spinner stands in for the columns, but the link to the whole collection can
 * already be used.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AppText } from '@/components/AppText';
import { useLoaded } from '@/components/async';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import { getPinkForwardArrow } from '@/icons/library/controls';
import type { Id } from '@/records';
import { GREY, PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { useOpenFromMenu } from './openFromMenu';
import { BY_PRICE, fetchFilters, type Shortcut } from './shortcuts';
import type { DrawerMenuItem } from './tree';

/** Links that open a collection with a filter already applied. If the collection's own filters can't be loaded, only those for prices are shown. */
export function CollectionFilters({ item: { title = '', navigation } }: { item: DrawerMenuItem }) {
  // A row may have no target, or a target without page data, so the id can be undefined from here
  // on.
  const pageData = navigation?.pageData as { id?: Id } | null | undefined;
  const id = pageData?.id;
  // Without an id the key is null, and the `!` relies on the loader not being called then. The
  // spinner depends on the id as well, so such an item goes straight to the price column.
  const columns = useLoaded(id ? `filters ${id}` : null, () => fetchFilters(id!));
  const open = useOpenFromMenu();
  const handleNavigation = (filter: Shortcut['filter'] | null, label: string) => {
    // The label is empty for the link to the whole collection. For a price it is the text of the
    // link, such as "Under ₹1500", but for a fetched filter only its kind, such as "metal".
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'MenuCollectionFilter', { filter: label, collectionName: title });
    // The item's own page data is kept and `filter` is set last, so it replaces a filter the item
    // already had. "Under ₹1500" for rings gives the id, the display title "Rings" and `{
    // max_price: 1500 }`.
    open({ ...navigation, pageData: { ...pageData, filter } });
  };

  return (
    <View style={styles.panel}>
      <Pressable role="link" onPress={() => handleNavigation(null, '')} style={({ pressed }) => [styles.all, pressed && styles.pressed]}>
        <AppText font="demi" size={16}>{`All ${title}`}</AppText>
        <SvgImage svg={getPinkForwardArrow()} width={15} height={16} />
      </Pressable>
      {id && columns.status === 'loading' ? (
        <Spinner size="small" color={PINK} style={styles.spinner} />
      ) : (
        <View style={styles.columns}>
          {[BY_PRICE, ...(columns.data ?? [])].map((column) => (
            <View key={column.title} style={styles.column}>
              <AppText role="heading" font="demi" style={styles.heading}>
                {column.title}
              </AppText>
              {column.shortcuts.map(({ title: chip, filter, label }, index) => (
                <Pressable key={index} role="link" onPress={() => handleNavigation(filter, label)} style={({ pressed }) => pressed && styles.pressed}>
                  <AppText size={13} line={18} color={GREY} style={styles.chip}>
                    {chip}
                  </AppText>
                </Pressable>
              ))}
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: responsiveWidth(3) },
  all: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  pressed: { opacity: 0.6 },
  spinner: { height: responsiveWidth(40) },
  columns: { flexDirection: 'row', flexWrap: 'wrap' },
  column: { width: '50%', paddingBottom: responsiveWidth(3) },
  heading: { marginBottom: 4 },
  chip: { paddingVertical: 7, textDecorationLine: 'underline' },
});
