/*
 * Draws a timed offer: title, countdown and description above a product card for each of the
 * offer's products. Two pieces of state can take it off the screen: the flag set when the timer
 * runs out, and the list of sold-out ids to which the cards add themselves through `onOos`.
 * Neither is reset while the component is mounted, so an offer that has gone doesn't come back.
 * The remote config chooses between a scrolling row and a wrapped grid for the same cards.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { AfterSellOffer } from '@/api/afterSell';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { AnimatedTimer } from '@/components/timers';
import { useRemoteConfig } from '@/config/remoteConfig';
import { ProductCard } from '@/features/cards';
import type { Id } from '@/records';
import { PINK } from '@/utils/colors';
import { exactWidth, responsiveWidth } from '@/utils/sizing';
import { getSectionStyles, optionsOf } from './sectionStyles';
import type { DynamicSection } from './types';

const PADDING = responsiveWidth(5);

type AfterSellCompProps = { data: AfterSellOffer; sectionItem: DynamicSection };

/** The offer after an order. It disappears when its time is over or all its pieces are sold out. */
export function AfterSellComp({ data, sectionItem }: AfterSellCompProps) {
  // Only the exact value 'yes' gives the row. A missing value gives the grid.
  const scrolls = useRemoteConfig().order_placed_products_scroll === 'yes';
  const [isExpired, setExpired] = useState(false);
  const [soldOut, setSoldOut] = useState<Id[]>([]);
  // With products 1 and 2, the offer stays while `soldOut` is [1] and goes at [1, 2]. `every` is
  // true for an empty list, so an offer without products isn't shown either. The check must stay
  // below the hooks, which have to run in each render.
  if (isExpired || data.products.every(({ id }) => soldOut.includes(id))) return null;

  // `onOos` appends with an updater function, so that two cards reporting before the next render
  // are both kept. An id added twice does no harm, as the list is only searched.
  const cards = data.products.map((product) => {
    const isPersonalised = product.jewellery_type === 'personalised';
    return (
      <ProductCard
        key={product.id}
        item={product}
        width={exactWidth(42)}
        page="OrderConfirm"
        collectionName="OrderConfirm"
        index={-1}
        smallMargin={10}
        showCarousel={false}
        afterSellItem
        wishMode
        isZennoMember
        isPersonalised={isPersonalised}
        hideCartButton={isPersonalised}
        checkOos
        hideOos
        onOos={() => setSoldOut((ids) => [...ids, product.id])}
      />
    );
  });
  return (
    <View style={[styles.section, getSectionStyles(sectionItem)]}>
      <CachedImage uri={optionsOf(sectionItem).backgroundImage} fallback={null} contentFit="fill" style={StyleSheet.absoluteFill} />
      <View style={styles.words}>
        <AppText role="heading" font="demi" size={18} align="center">
          {data.title}
        </AppText>
        <AnimatedTimer endTime={data.timeout} size={28} color={PINK} timeoutReached={() => setExpired(true)} />
        <AppText align="center">{data.description}</AppText>
      </View>
      {scrolls ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.cards}>
          {cards}
        </ScrollView>
      ) : (
        <View style={[styles.cards, styles.grid]}>{cards}</View>
      )}
    </View>
  );
}

/**
 * `cards` serves both layouts: as the content style of the row, and together with `grid` for the
 * wrapped form.
 */
const styles = StyleSheet.create({
  section: { backgroundColor: 'white' },
  words: { alignItems: 'center', gap: PADDING, paddingTop: PADDING, paddingHorizontal: PADDING },
  cards: { rowGap: responsiveWidth(3), paddingVertical: PADDING, paddingLeft: 10 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
