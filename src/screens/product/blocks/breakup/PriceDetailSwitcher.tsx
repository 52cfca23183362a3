/*
 * Switches between the price breakup and the details of a piece, with only the active one mounted.
 * The tab last pressed is kept as state, but what is shown is worked out on each render from that
 * choice and the data present. This way the view stays right when one of the two arrives later or
 * goes away.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { PriceBreakupData, Specification } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { getDynamicWidth } from '@/utils/sizing';
import { NewProductDetailsComp } from '../details/NewProductDetailsComp';
import { CARD, GOLD_BAND, GUTTER } from '../looks';
import type { Described } from '../records';
import { NewPriceBreakup } from './NewPriceBreakup';

function Tab({ title, isActive, onPress }: { title: string; isActive: boolean; onPress: () => void }) {
  return (
    <Pressable role="tab" aria-selected={isActive} onPress={onPress} style={styles.tab}>
      <BackgroundWrapper gradientColors={isActive ? GOLD_BAND : ['white']} style={styles.face}>
        <AppText font={isActive ? 'demi' : 'reg'} size={16}>
          {title}
        </AppText>
      </BackgroundWrapper>
    </Pressable>
  );
}

type PriceDetailTab = 'price' | 'product';

/**
 * Either `productSpecDetailData` or `newDetails` is enough for the details tab. With neither of
 * them and no price data, nothing is rendered.
 */
type PriceDetailSwitcherProps = {
  priceBreakupData?: PriceBreakupData | null;
  productSpecDetailData?: Specification[] | null;
  prodTitle?: string;
  newDetails?: Described | null;
};

/** A gold piece's price breakup and its details, a tab each. A tab without content is not offered. */
export function PriceDetailSwitcher({ priceBreakupData, productSpecDetailData, prodTitle, newDetails }: PriceDetailSwitcherProps) {
  // The details are shown first if there are any, although the price tab stands to their left.
  const [chosen, choose] = useState<PriceDetailTab>('product');
  const hasDetails = !!(productSpecDetailData || newDetails);
  if (!priceBreakupData && !hasDetails) return null;
  // The data can overrule the choice. With price data but no details the price shows even though
  // `chosen` is still "product", and without price data the details show even after "price" was
  // pressed. As one of the two is present here, there is always something to show.
  const showsPrice = !!priceBreakupData && (chosen === 'price' || !hasDetails);
  return (
    <View style={CARD}>
      <View role="tablist" style={styles.tabs}>
        {!!priceBreakupData && <Tab title="Price Breakup" isActive={showsPrice} onPress={() => choose('price')} />}
        {hasDetails && <Tab title="Product Details" isActive={!showsPrice} onPress={() => choose('product')} />}
      </View>
      {showsPrice ? (
        <NewPriceBreakup data={priceBreakupData} prodTitle={prodTitle} />
      ) : (
        <NewProductDetailsComp prodTitle={prodTitle} specsData={productSpecDetailData} newDetails={newDetails} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', margin: GUTTER, overflow: 'hidden', borderWidth: 1, borderColor: GOLD_BAND[1], borderRadius: 10 },
  tab: { flex: 1 },
  face: { alignItems: 'center', paddingVertical: getDynamicWidth(11) },
});
