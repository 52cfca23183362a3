/*
 * Horizontal and vertical lists of other products, built on one shared block with the page's
 * settings. The lists come from the page's state, except in `Recommended`, whose component gets
 * the product's id and the shopper's profile and reports back if it has nothing to show. The event
 * names tell the rails apart in what is tracked.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BestSellerBlockSecond, RetailSimilarProdsComp, type BestSellerBlockSecondProps } from '@/features/sections';
import { useAppSelector } from '@/store';
import { responsiveWidth } from '@/utils/sizing';
import { usePageState } from '../page';

/**
 * The caller's props are spread last, so they win over the defaults written before them.
 */
const Rail = (props: BestSellerBlockSecondProps) => (
  <BestSellerBlockSecond page="ProductPage" sectionIndex={0} hideMore handleOnPressOutside {...props} />
);

/**
 * The props come last here too: a caller can replace the data or the event names, while `Similar`
 * sets just a title and the direction.
 */
export function YouMayLike(props: BestSellerBlockSecondProps) {
  const products = usePageState(({ youMayLike }) => youMayLike);
  return <Rail data={products} customA2CEvent="YouMayLikeA2C" customWishEvent="YouMayLikeWish" {...props} />;
}

export const Similar = () => <YouMayLike title="Similar Products" isVertical />;

export function NextDay() {
  // The default covers a missing title. The list may be missing as well, so the section table
  // shows this rail only if it has products.
  const { title = '', products } = usePageState(({ nextDay }) => nextDay);
  return <Rail title={title} data={products} customA2CEvent="NearbyProductA2C" />;
}

export function RecentlyViewed() {
  const products = usePageState(({ recentlyViewed }) => recentlyViewed);
  return (
    <View style={styles.band}>
      <Rail title="Recently Viewed" data={products} customA2CEvent="RecentlyViewedA2C" customWishEvent="RecentlyViewedWish" />
    </View>
  );
}

export function Recommended() {
  const productId = usePageState(({ product }) => product.id);
  const userProfile = useAppSelector(({ settings }) => settings.userProfile);
  // Whether there is anything to show is known only after the component has been rendered, so the
  // band appears first and is removed when `onEmpty` is called. The flag lasts as long as this
  // section stays mounted.
  const [isEmpty, setEmpty] = useState(false);
  if (isEmpty) return null;
  return (
    <View style={styles.band}>
      <RetailSimilarProdsComp productId={productId} userProfile={userProfile} title="You May Also Like" onEmpty={() => setEmpty(true)} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { marginTop: responsiveWidth(2.5), paddingTop: responsiveWidth(2.5), boxShadow: 'inset 0 8px 8px -8px rgba(0, 0, 0, 0.14)' },
});
