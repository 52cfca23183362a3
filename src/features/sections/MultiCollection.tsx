/*
 * Shows a row of tabs from the section's cards and, below it, the products of the selected one.
 * Choosing a tab changes the key given to useLoaded, which gets the products through productsOf.
 * Until they are ready, a notice with a skeleton takes the place of the rail, held at the height
 * last measured so that the page doesn't jump. The selected card also supplies the backgrounds of
 * both the tab row and the rail.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type ViewProps } from 'react-native';
import { dataOf } from '@/api/answers';
import { CollectionApi, ProductApi } from '@/api/products';
import { ScreenNotice, useLoaded } from '@/components/async';
import { CachedImage, fadeEffectHOC } from '@/components/pictures';
import { ProductRailSkeleton } from '@/components/spinners';
import { useGo } from '@/navigation/go';
import type { Id, ProductMini } from '@/records';
import { LINE } from '@/utils/colors';
import { exactWidth, getDynamicHeight, responsiveWidth } from '@/utils/sizing';
import { BestSellerBlockSecond, type BestSellerBlockSecondProps } from './BestSellerBlockSecond';
import { SectionHeading } from './SectionHeading';
import { computeTotalPadding, getSectionStyles, optionsOf, records } from './sectionStyles';
import type { DynamicSection } from './types';

/**
 * One card from the section's options. Its fields are optional, so the code that reads them has to
 * cope with missing ones.
 */
type CollectionTab = {
  title?: string;
  active_image?: string;
  in_active_image?: string;
  title_font_family?: string;
  active_title_color?: string;
  inactive_title_color?: string;
  /** The backgrounds of all tabs (`card_…`) and of the rail (`content_…`) while this tab is selected. */
  card_background_image?: string;
  card_background_color?: string;
  content_background_image?: string;
  content_background_color?: string;
  /** "custom" shows the hand-picked `items`; anything else is the order of the collection. */
  sorting_type?: string;
  items?: { id: Id }[];
  /**
   * Besides being the source of the products, it is what "see all" opens, even when the rail shows
   * hand-picked items.
   */
  collection?: { id?: Id; name?: string } | null;
};

/**
 * Wrapped once at module level. Wrapping during a render would create a new component type each
 * time, and React would then remount the rail and lose its state.
 */
const FadingRail = fadeEffectHOC(BestSellerBlockSecond);

/**
 * Takes one of two routes: hand-picked products are requested together by their IDs, others as a
 * page of their collection.
 */
async function productsOf({ sorting_type, items, collection }: CollectionTab): Promise<ProductMini[]> {
  if (sorting_type === 'custom') return dataOf(ProductApi.fetchMultipleProductMini({ product_ids: records<{ id: Id }>(items).map(({ id }) => id) }));
  // Without a collection there is nothing to ask for, so the rail gets an empty list and no
  // request is made.
  if (!collection?.id) return [];
  // Only the first page is requested; the rest is left to the "see all" page. An empty sorting
  // type becomes "default".
  const { data: answer } = await CollectionApi.fetchCollectionProducts({ collection_id: collection.id, page: 1, sort_by: sorting_type || 'default' });
  return records(answer.data);
}

/**
 * The picture comes before the children and fills the view absolutely, so it lies behind them and
 * doesn't affect the height. The other view props, such as the role, go to the outer view.
 */
function Background({ colour, picture, style, children, ...view }: ViewProps & { colour?: string; picture?: string; children: ReactNode }) {
  return (
    <View {...view} style={[{ backgroundColor: colour || 'transparent' }, style]}>
      {!!picture && <CachedImage uri={picture} bare fallback={null} style={StyleSheet.absoluteFill} />}
      {children}
    </View>
  );
}

type TabProps = { tab: CollectionTab; side: number; isSelected: boolean; onPress: () => void };

function Tab({ tab, side, isSelected, onPress }: TabProps) {
  // Colours the title in both states, but the underline only while the tab is selected.
  const color = isSelected ? tab.active_title_color : tab.inactive_title_color;
  // Made a string first because the split below needs one. Each word gets its own line and only
  // two lines are shown, so "New Summer Arrivals" is cut off after "Summer".
  const title = String(tab.title ?? '');
  return (
    <Pressable role="tab" aria-selected={isSelected} accessibilityLabel={title} onPress={onPress} style={{ width: side }}>
      <CachedImage uri={isSelected ? tab.active_image : tab.in_active_image} bare style={{ width: side, height: side }} />
      <View style={styles.label}>
        <Text numberOfLines={2} style={[styles.words, { fontFamily: tab.title_font_family || 'demi', color }]}>
          {title.split(' ').join('\n')}
        </Text>
      </View>
      <View style={[styles.underline, isSelected && { backgroundColor: color }]} />
    </Pressable>
  );
}

type MultiCollectionProps = Pick<BestSellerBlockSecondProps, 'sectionIndex' | 'page' | 'isZennoMember' | 'route' | 'updateCart'> & {
  item: DynamicSection;
};

/** Tabs of collections, above a rail with the products of the selected one. */
export function MultiCollection({ item, ...rail }: MultiCollectionProps) {
  const go = useGo();
  const options = optionsOf(item);
  const tabs = records<CollectionTab>(options.cards);
  const [chosen, choose] = useState(0);
  // Falls back to the first tab when the server sends fewer cards than before: a choice of 2 with
  // only 2 tabs left selects 0.
  const selected = chosen < tabs.length ? chosen : 0;
  // The empty object lets the hooks below run without any tabs, since they must be called before
  // the early return.
  const tab = tabs[selected] ?? {};
  // The key joins position and collection, so two tabs of the same collection with different
  // sorting remain distinct. Without tabs it is null.
  const products = useLoaded(tabs.length > 0 ? `${selected} ${tab.collection?.id}` : null, () => productsOf(tab));
  // Kept while the products of another tab load, so that the content below doesn't move.
  const [railHeight, setRailHeight] = useState(0);
  if (tabs.length === 0) return null;

  // The top spacing moves to the first background, so that its colour and picture also cover the
  // padding above the heading.
  const { paddingTop, marginTop, ...spacing } = getSectionStyles(item);
  // At most a fifth of the screen, and less when the tabs wouldn't fit: on a width of 400 without
  // padding, 3 tabs are 80 wide each and 8 tabs are 50.
  const side = Math.min(exactWidth(20), (exactWidth(100) - computeTotalPadding(item).horizontal) / tabs.length);
  // Pressing the selected tab again retries a failed load. Otherwise it sets the same index, which
  // changes nothing.
  const press = (index: number) => (index === selected && products.status === 'failed' ? products.retry() : choose(index));

  return (
    <View style={spacing}>
      <Background colour={tab.card_background_color} picture={tab.card_background_image} style={{ paddingTop, marginTop }}>
        <SectionHeading look="rail" title={item.title} titleColor={options.titleColor} options={options} />
        <View role="tablist" style={styles.tabs}>
          {tabs.map((each, index) => (
            <Tab key={index} tab={each} side={side} isSelected={index === selected} onPress={() => press(index)} />
          ))}
        </View>
      </Background>
      <Background colour={tab.content_background_color} picture={tab.content_background_image} role="tabpanel" style={styles.content}>
        {products.status !== 'ready' ? (
          <View style={railHeight > 0 && { height: railHeight }}>
            <ScreenNotice {...products}>
              <View style={styles.loading}>
                <ProductRailSkeleton />
              </View>
            </ScreenNotice>
          </View>
        ) : (
          <View onLayout={({ nativeEvent }) => nativeEvent.layout.height > 0 && setRailHeight(nativeEvent.layout.height)}>
            <FadingRail
              {...rail}
              data={products.data}
              collectionData={tab.collection}
              hideMore={options.viewMore === false}
              seeAll={() => go.push('CollectionProductPage', { data: { id: tab.collection?.id, displayTitle: tab.collection?.name } })}
            />
          </View>
        )}
      </Background>
    </View>
  );
}

/**
 * The label grows to fill its tab, which keeps the underlines level when one title has two lines
 * and another has one.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { flexGrow: 1, justifyContent: 'center', paddingVertical: responsiveWidth(1.25) },
  words: { fontSize: getDynamicHeight(14), textAlign: 'center' },
  underline: { height: getDynamicHeight(6), borderTopLeftRadius: 6, borderTopRightRadius: 6, backgroundColor: LINE },
  content: { overflow: 'hidden', paddingVertical: responsiveWidth(1.25) },
  loading: { paddingLeft: responsiveWidth(5) - 5 },
});
