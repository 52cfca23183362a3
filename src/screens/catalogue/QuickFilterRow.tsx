/*
 * Draws a horizontal row of filter pills from a list of keys. The caller owns both the list and
 * the active key, and a tap only reports its key through onPress. Each pill is given a function
 * that draws its icon, either from a pair of SVGs or, for a key without a pair, from a bundled
 * photo.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { SvgImage } from '@/components/SvgImage';
import { QuickFilter } from '@/features/sections';
import * as chips from '@/icons/quickFilterChips';
import { Picture } from '@/platform/Picture';
import { getDynamicWidth } from '@/utils/sizing';
import { QUICK_FILTERS, type QuickFilterKey } from './quickFilters';

type Icons = [inactive: string, active: string];

/** "Colour: Rose Gold" has a photo instead. */
const ICONS: Partial<Record<QuickFilterKey, Icons>> = {
  top_rated: [chips.TOP_RATED, chips.TOP_RATED_ACTIVE],
  budget_buys: [chips.BUDGET_BUYS, chips.BUDGET_BUYS_ACTIVE],
  new: [chips.NEW_ARRIVALS, chips.NEW_ARRIVALS_ACTIVE],
  gold: [chips.PURE_GOLD, chips.PURE_GOLD],
  mens: [chips.MENS, chips.MENS_ACTIVE],
  bestseller_60: [chips.BESTSELLER, chips.BESTSELLER_ACTIVE],
  trending: [chips.TRENDING, chips.TRENDING_ACTIVE],
  popular_30: [chips.POPULAR, chips.POPULAR_ACTIVE],
  fast_selling: [chips.FAST_SELLING, chips.FAST_SELLING_ACTIVE],
  price_drop: [chips.PRICE_DROP, chips.PRICE_DROP_ACTIVE],
  fast_delivery: [chips.FAST_DELIVERY, chips.FAST_DELIVERY_ACTIVE],
  express_delivery: [chips.FAST_DELIVERY, chips.FAST_DELIVERY_ACTIVE],
};

/**
 * A key without a pair in ICONS compiles, because the record is partial, and gets the rose gold
 * photo. A new filter with its own icon therefore needs an entry there.
 */
function icon(key: QuickFilterKey, isActive: boolean) {
  const svgs = ICONS[key];
  if (!svgs) return <Picture source={require('@/assets/rose_gold.png')} bare style={styles.photo} />;
  return <SvgImage svg={svgs[isActive ? 1 : 0]} width={ICON} height={ICON} />;
}

type QuickFilterRowProps = {
  keys: QuickFilterKey[];
  active: QuickFilterKey | null;
  onPress: (key: QuickFilterKey) => void;
};

export function QuickFilterRow({ keys, active, onPress }: QuickFilterRowProps) {
  // The row's vertical padding would leave an empty strip if it were drawn without pills.
  if (keys.length === 0) return null;
  return (
    // The active filter moves to the front; the key then scrolls the row back to its start.
    <ScrollView
      key={active}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.pills}>
      {keys.map((key) => (
        <QuickFilter
          key={key}
          title={QUICK_FILTERS[key].title}
          icon={() => icon(key, key === active)}
          enabled={key === active}
          onPress={() => onPress(key)}
        />
      ))}
    </ScrollView>
  );
}

/**
 * Must stay above the styles, which read it as soon as the module loads.
 */
const ICON = 18;

/**
 * Zero flexGrow stops the ScrollView from stretching to fill the space of its parent.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  pills: { gap: getDynamicWidth(8), paddingHorizontal: getDynamicWidth(10), paddingVertical: getDynamicWidth(10) },
  photo: { width: getDynamicWidth(ICON), height: getDynamicWidth(ICON), borderRadius: getDynamicWidth(ICON) / 2 },
});
