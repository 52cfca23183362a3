/*
 * Lets the shopper fill a box from a grid of products and buy it from a bar below. The entries and
 * the chosen category are separate states, so changing the category keeps what is in the box. The
 * grid and the bar both work on the same entries, split into single units for display, while
 * checkout receives the entries with their quantities. Whether the box itself is sold out comes
 * from the page's state and turns the bar's button into a request for a notice.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { BoxConfig } from '@/api/productPage';
import { useAction } from '@/components/async';
import { CheckoutActionButton } from '@/features/cart/CheckoutActionButton';
import type { CartItem } from '@/records';
import { LINE } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { ProductCarousel } from '../../media';
import { usePage, usePageState } from '../../page';
import { reportDepth } from '../../reports';
import { scroller } from '../../scroller';
import { calculateTotalPrice } from '../pieces';
import { BoxGrid } from './BoxGrid';
import { minimumOf, singleUnits } from './boxRules';
import { handleCheckout } from './buyBox';
import { CategoryProductsSelectComp, HowToShopComp } from './strips';
import { useBoxEntries, useBoxProducts, useStoredAddresses } from './useBox';

const GREY_FACE = [LINE, LINE];

type BoxBarProps = { boxConfig: BoxConfig; entries: CartItem[]; onRemove: (unit: CartItem) => void };

function BoxBar({ boxConfig, entries, onRemove }: BoxBarProps) {
  const page = usePage();
  const isOut = usePageState(({ stock }) => stock.isOut);
  // Gets the entries, not the units, since handleCheckout splits them itself and also sends them
  // on with their quantities.
  const buy = useAction(() => handleCheckout(page, entries, boxConfig));
  // An empty box needs no bar, unless it is sold out: "Notify Me" must be reachable without
  // choosing anything.
  if (!entries.length && !isOut) return null;

  const units = singleUnits(entries);
  const { finalPrice, finalMrp } = calculateTotalPrice(units);
  // Looks at the number of products only. Without a min_prod, one unit greys the button and two
  // enable it, even if their value is too low; handleCheckout then rejects with the missing
  // amount. A sold-out box is never short, as a notice needs no products.
  const isShort = !isOut && units.length < minimumOf(boxConfig);
  return (
    <CheckoutActionButton
      isByob
      boxConfig={boxConfig}
      selectedProds={units}
      removeProduct={onRemove}
      total={finalPrice}
      mrp={finalMrp}
      isOutOfStock={isOut}
      showViewDetails={false}
      showIcon={false}
      title={isOut ? 'Notify Me' : 'Buy Now'}
      isBuyNowDisable={isShort}
      gradientColors={isShort ? GREY_FACE : undefined}
      loading={buy.isBusy}
      onPress={() => buy.run()}
    />
  );
}

/** Replaces the sections of a product's page if the product is a box that the shopper fills. */
export function BuildYourBoxPage({ boxConfig }: { boxConfig: BoxConfig }) {
  const page = usePage();
  const product = usePageState((state) => state.product);
  const details = usePageState((state) => state.details);
  const { entries, handleAddToBox, removeUnit } = useBoxEntries(boxConfig);
  const { products, category, choose } = useBoxProducts(boxConfig);
  // The initializer runs once, so later renders keep the same scroller. Its callback calls
  // page.get() at the time of scrolling, as the state of the first render would be out of date by
  // then.
  const [scroll] = useState(() => scroller({ keys: [], render: () => undefined, onDepth: (percent) => reportDepth(page.get(), percent) }));
  useStoredAddresses();

  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => scroll.onScroll(nativeEvent)}
        {...scroll.drags}
        contentContainerStyle={styles.content}>
        <ProductCarousel isBoxConfig images={details.images} videos={details.videos} basicDetails={product} />
        <HowToShopComp config={boxConfig} />
        <CategoryProductsSelectComp config={boxConfig} chosen={category} onChoose={choose} />
        <BoxGrid products={products} units={singleUnits(entries)} handleAddToBox={handleAddToBox} />
      </ScrollView>
      <BoxBar boxConfig={boxConfig} entries={entries} onRemove={removeUnit} />
    </>
  );
}

// Leaves space for the bar with the box's content, which covers the end of the page.
const styles = StyleSheet.create({ content: { paddingBottom: getDynamicWidth(96) } });
