/*
 * Renders one product as a row, with a picture block on the left and names, prices and the cart
 * button on the right. `useProductActions` bundles the product, props and state into one `card`,
 * which the parts read from and pass back to the actions when something is pressed. `state.open`
 * decides whether `CardLayers` is mounted. It is a sibling of the Pressable, not a child, so
 * presses in a layer don't count as presses on the card. The celebrity variant rearranges the same
 * parts: it adds the heart and a review box, and drops the discount label.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Spinner } from '@/components/spinners/Spinner';
import { EDGE, GREEN, INK, MUTED } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { exactWidth, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { CardLayers } from './CardLayers';
import { useCardLook, type CardLook } from './cardLook';
import { WIDE_CARD } from './cardPolicy';
import type { NewProductCardProps } from './cardProps';
import { cardTestId, cardWidth } from './cardSize';
import { CartButton } from './CartButton';
import { HeartButton } from './CornerButton';
import { MemberPrice } from './MemberPrice';
import { hasPrice, percentOff } from './prices';
import { addToWish, handlePress, type Card } from './productActions';
import { ProductCardImageComp } from './ProductCardImageComp';
import { ProductFlag } from './ProductFlag';
import { RatingStar2 } from './RatingStar2';
import { ReviewBox } from './ReviewBox';
import { StockLeft } from './StockLeft';
import { useProductActions } from './useProductActions';

/**
 * `isCelebrity` travels beside the card because `card.props` holds it as `celebProdMode`, without
 * the default.
 */
type PartProps = { card: Card; isCelebrity: boolean };

/**
 * The average becomes text with one decimal: 4 gives "4.0", and a missing or unreadable value
 * gives "0.0".
 */
const rating = ({ product }: Card) => ({ ratings: (Number(product.avg_review) || 0).toFixed(1), views: product.review_count });

/**
 * `width` is that of the whole card. At 300 the block is 300 / 2 - 20 = 130 wide, or about 113 for
 * a celebrity, and at least 135 high. The minimum is needed because the picture is absolutely
 * positioned and adds no height of its own.
 */
function PictureBlock({ card, isCelebrity, width }: PartProps & { width: number }) {
  const { product, props, state, isWished } = card;
  // Out of stock fades the picture and its rating, but not the flag or the heart.
  const isForSale = !state.isOutOfStock;
  return (
    <View style={{ width: width / (isCelebrity ? 2.25 : 2) - 20, minHeight: width / 2 - 15 }}>
      <View style={[StyleSheet.absoluteFill, !isForSale && styles.faded]}>
        <ProductCardImageComp item={product} width="100%" />
        {!props.hideRating && !isCelebrity && <RatingStar2 isProductCard hideViews ratingObj={rating(card)} style={styles.rating} />}
      </View>
      {isForSale && <StockLeft text={product.product_left_text} />}
      <ProductFlag item={product} fontSize={isCelebrity ? 7 : undefined} />
      {isCelebrity && <HeartButton isWished={isWished} isBusy={state.isWishing} onPress={() => addToWish(card)} index={props.index} />}
    </View>
  );
}

function Prices({ card, isCelebrity, look }: PartProps & { look: CardLook }) {
  const { price, compare_at_price, price_range } = card.product;
  // A range replaces both prices, so no struck-out price appears beside it.
  if (price_range) return <Text style={[styles.price, styles.range]}>{price_range}</Text>;
  const now = (
    <Text key="now" style={[styles.price, isCelebrity && styles.largePrice]}>
      {rupees(price)}
    </Text>
  );
  // Without `!!`, a compare price of 0 would land in the View as a bare number, which React Native
  // doesn't allow outside a Text.
  const before = !!compare_at_price && (
    <Text key="before" style={styles.before}>
      {rupees(compare_at_price)}
    </Text>
  );
  return <View style={styles.prices}>{look.mrpFirstWhenWide ? [before, now] : [now, before]}</View>;
}

function Names({ card, isCelebrity, look }: PartProps & { look: CardLook }) {
  const { product, state } = card;
  // A negative discount is shown as 0, and 33.4 as 33. The label stays even at "0% OFF".
  const off = Math.max(0, Math.round(percentOff(product.price, product.compare_at_price)));
  const title = (
    <Text key="title" numberOfLines={isCelebrity ? 2 : 1} style={[styles.title, isCelebrity && styles.largeTitle]}>
      {product.title}
    </Text>
  );
  // Kept as one array so that the prices and the discount label move together when the order
  // changes.
  const prices = [
    <Prices key="prices" card={card} isCelebrity={isCelebrity} look={look} />,
    !isCelebrity && (
      <Text key="off" style={styles.off}>
        {off}% OFF
      </Text>
    ),
  ];
  // The celebrity variant puts the title first whatever the look says.
  const priceFirst = look.priceFirst && !isCelebrity;
  return <View style={[styles.names, state.isOutOfStock && styles.faded]}>{priceFirst ? [prices, title] : [title, prices]}</View>;
}

/** The wide product card: the picture beside the texts. */
export function NewProductCard(props: NewProductCardProps) {
  const { item, width: allotted = exactWidth(68), smallMargin, celebProdMode: isCelebrity = false, hideRating } = props;
  const card = useProductActions(item, WIDE_CARD, props);
  const look = useCardLook();
  const { product, state } = card;
  // Must stay below the hooks, as React needs the same hooks to run on every render.
  if (!hasPrice(product) || state.isHidden) return null;

  const width = cardWidth(allotted);
  // A press is ignored while the card is loading, but not while it is adding to the cart.
  // `accessible={false}` keeps a screen reader from merging the card into one element, which would
  // hide the buttons inside. It and the empty label come after the `testProps` spread so that they
  // override it.
  return (
    <>
      <Pressable
        role="link"
        onPress={() => state.work !== 'loading' && handlePress(card)}
        style={[styles.card, { width, marginRight: smallMargin }]}
        {...testProps(cardTestId(props))}
        accessible={false}
        accessibilityLabel={undefined}>
        <PictureBlock card={card} isCelebrity={isCelebrity} width={width} />
        <View style={styles.texts}>
          <Names card={card} isCelebrity={isCelebrity} look={look} />
          {isCelebrity && !hideRating && <ReviewBox ratingObj={rating(card)} />}
          <MemberPrice card={card} size={isCelebrity ? 12 : 11} />
          {product.jewellery_type !== 'custom' && (
            <View style={styles.buttons}>
              <CartButton card={card} look={look} />
            </View>
          )}
          {state.work !== 'none' && <Spinner size="small" color="white" style={styles.spinner} />}
        </View>
      </Pressable>
      {state.open !== 'nothing' && <CardLayers card={card} />}
    </>
  );
}

const PADDING = getDynamicWidth(9);

/**
 * In `off`, `overflow: 'hidden'` is what makes iOS clip the background of a Text to its rounded
 * corners.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', overflow: 'hidden', borderWidth: 0.5, borderColor: EDGE, borderRadius: 8, backgroundColor: 'white' },
  faded: { opacity: 0.5 },
  rating: { position: 'absolute', left: 0, bottom: 0 },
  texts: { flex: 1, justifyContent: 'space-between', gap: 6, marginLeft: responsiveWidth(2.5), paddingVertical: PADDING, paddingRight: PADDING },
  names: { gap: 4 },
  title: { fontFamily: 'reg', fontSize: getDynamicWidth(13), color: INK },
  largeTitle: { fontSize: getDynamicWidth(15), color: INK },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  price: { fontFamily: 'demi', fontSize: getDynamicWidth(14), color: INK },
  largePrice: { fontSize: getDynamicWidth(18) },
  range: { fontSize: getDynamicWidth(16) },
  before: { fontFamily: 'reg', fontSize: getDynamicWidth(14), color: MUTED, textDecorationLine: 'line-through' },
  off: {
    alignSelf: 'flex-start',
    paddingHorizontal: 5,
    paddingVertical: 2,
    overflow: 'hidden',
    borderRadius: 3,
    backgroundColor: GREEN,
    fontFamily: 'demi',
    fontSize: getDynamicWidth(11),
    color: 'white',
  },
  buttons: { flexDirection: 'row' },
  spinner: { position: 'absolute', right: 12, bottom: 14, zIndex: 3 },
});
