/*
 * Lets the shopper tick wishlist products in a grid of two columns and passes them on with Next.
 * SelectProductsMode owns the selection, as an array in the order of ticking; the cards hold no
 * state and get a flag and a callback. Next hands the array to the parent, or shows a toast if
 * nothing is ticked.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { GenericButton } from '@/components/buttons';
import { CheckComp } from '@/components/choices';
import { ProductCardImageComp, RatingStar2, withAppPrice } from '@/features/cards';
import type { ProductMini } from '@/records';
import { FAINT, PINK } from '@/utils/colors';
import { formatIndianCurrency, rupees } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { CornerClose } from '../pictures';

/**
 * Both the card and its picture use this width. Two cards and the row's side padding take 2 × 42 +
 * 2 × 3.5 = 91 units, and the rest becomes the gap between the columns.
 */
const PICTURE = responsiveWidth(42);

type ShareWishListProductCardProps = { item: ProductMini; isSelected: boolean; onSelect: () => void };

/**
 * A price range takes the place of the single price and also hides the struck-through one, which
 * would have nothing to be compared with.
 */
function ShareWishListProductCard({ item, isSelected, onSelect }: ShareWishListProductCardProps) {
  const { title, price, compare_at_price, price_range, review_count, avg_review } = withAppPrice(item);
  // Going through a string accepts both a number and a numeric text. A missing average becomes
  // NaN, which hides the rating, as does a review count of zero. An average of "4.56" is shown as
  // 4.6.
  const average = Number.parseFloat(String(avg_review));
  return (
    <View style={styles.card}>
      <View style={styles.picture}>
        <ProductCardImageComp item={item} width={PICTURE} showCarousel />
        {!!review_count && !Number.isNaN(average) && (
          <RatingStar2 isProductCard hideViews ratingObj={{ ratings: average.toFixed(1), views: review_count }} style={styles.rating} />
        )}
        <CheckComp label={title} active={isSelected} setActive={onSelect} customStyles={styles.tick} />
      </View>
      <AppText font="demi" size={15}>
        {`${price_range || rupees(price)}  `}
        {!price_range && !!compare_at_price && (
          <Span font="reg" color={FAINT} style={styles.struck}>{`₹ ${formatIndianCurrency(compare_at_price, false)}`}</Span>
        )}
      </AppText>
      <AppText size={13} line={18} numberOfLines={2}>
        {title}
      </AppText>
    </View>
  );
}

type SelectProductsModeProps = {
  wishListProducts: ProductMini[];
  /** Called with the chosen products, in the order in which they were ticked. */
  handleOnPress: (products: ProductMini[]) => void;
  onClose: () => void;
};

/**
 * The list gets the selection as extraData too, because FlatList doesn't render its rows again
 * while its props stay the same, and the data doesn't change with a tick.
 */
export function SelectProductsMode({ wishListProducts, handleOnPress, onClose }: SelectProductsModeProps) {
  const [ticked, setTicked] = useState<ProductMini[]>([]);
  // Compares ids and not objects, so a product stays ticked if the list arrives again with new
  // objects.
  const isTicked = ({ id }: ProductMini) => ticked.some((product) => product.id === id);
  // Builds a new array each time, so that React notices the change. A product ticked again goes to
  // the end: ticking A and B, then unticking and ticking A, gives B, A.
  const toggle = (item: ProductMini) => setTicked(isTicked(item) ? ticked.filter(({ id }) => id !== item.id) : [...ticked, item]);
  // The parent's handler is never called with an empty selection.
  const next = () => (ticked.length ? handleOnPress(ticked) : showNativeAlert('Please select products'));
  return (
    <>
      <CornerClose onPress={onClose} />
      <AppText role="heading" font="demi" size={18} style={styles.title}>
        Select Product
      </AppText>
      <FlatList
        data={wishListProducts}
        extraData={ticked}
        numColumns={2}
        initialNumToRender={3}
        windowSize={5}
        renderItem={({ item }) => <ShareWishListProductCard item={item} isSelected={isTicked(item)} onSelect={() => toggle(item)} />}
        columnWrapperStyle={styles.row}
      />
      <GenericButton title="Next" onPress={next} textColor="white" backgroundColor={PINK} borderRadius={6} customStyles={styles.next} />
    </>
  );
}

const styles = StyleSheet.create({
  title: { padding: 16 },
  row: { justifyContent: 'space-between', paddingHorizontal: responsiveWidth(3.5), paddingBottom: 14 },
  card: { width: PICTURE, gap: 4 },
  picture: { overflow: 'hidden', borderRadius: 8 },
  rating: { position: 'absolute', left: 0, bottom: 0 },
  tick: { position: 'absolute', top: 0, right: 0, paddingVertical: 10, paddingHorizontal: 10, marginBottom: 0 },
  struck: { textDecorationLine: 'line-through' },
  next: { padding: responsiveWidth(3.5) },
});
