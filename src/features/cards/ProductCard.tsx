/*
 * Draws a product card from top to bottom: picture block, title and price with their extra lines,
 * then the buttons. `ProductCard` gets one `card` object from `useProductActions` and hands it to
 * the parts, which read the product, props and state from it and report taps through it. The parts
 * keep no state of their own, so a change such as running work or a sold-out product shows up in
 * several of them at once. Dialogs and other layers are mounted beside the card only while
 * something is open.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { BOSLoader } from '@/components/spinners';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import { getShareButtonSvgXml } from '@/icons/library/contact';
import { EDGE, INK } from '@/utils/colors';
import { exactWidth, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { DiscountSealIcon, WishModeIcon } from './cardIcons';
import { CardLayers } from './CardLayers';
import { useCardLook, type CardLook } from './cardLook';
import { STANDARD_CARD } from './cardPolicy';
import type { ProductCardProps } from './cardProps';
import { cardTestId, cardWidth } from './cardSize';
import { CartButton } from './CartButton';
import { CornerButton, HeartButton } from './CornerButton';
import { MemberPrice } from './MemberPrice';
import { DeliveryLine, OfferLine, SaleEndLine, SecondaryTags } from './OfferLines';
import { PriceRow } from './PriceRow';
import { hasPrice } from './prices';
import { addToWish, handlePress, handleShare, type Card } from './productActions';
import { ProductCardImageComp } from './ProductCardImageComp';
import { ProductFlag } from './ProductFlag';
import { RatingStar2 } from './RatingStar2';
import { StockLeft } from './StockLeft';
import { useProductActions } from './useProductActions';

/**
 * `width` is the result of `cardWidth`, not the width that the caller allotted.
 */
type PartProps = { card: Card; look: CardLook; width: number };

/**
 * The first matching mode wins: a product offered after a sale gets the discount seal or nothing,
 * the wishlist gets the share button, the box builder gets nothing, and other cards get the heart.
 */
function Corner({ card }: { card: Card }) {
  const { product, props, state, isWished } = card;
  if (props.afterSellItem) {
    const off = Math.trunc(Number(product.offPerc));
    // Written as a negation so that NaN, from a missing or unreadable `offPerc`, also gives no
    // seal. A value of 0.5 is cut to 0 and gives none either.
    if (!(off > 0)) return null;
    return (
      <View style={styles.seal}>
        <DiscountSealIcon width={SEAL} height={SEAL} style={styles.sealFace} />
        <Text style={styles.sealNumber}>{String(product.offPerc)}%</Text>
        <Text style={styles.sealOff}>OFF</Text>
      </View>
    );
  }
  if (props.wishMode) {
    return (
      <CornerButton label="Share" isBusy={state.isSharing} onPress={() => handleShare(card)} testID={`product_card_share_${props.index}`}>
        <SvgImage svg={getShareButtonSvgXml()} width={ICON} height={ICON} />
      </CornerButton>
    );
  }
  if (props.buildBoxMode) return null;
  return <HeartButton isWished={isWished} isBusy={state.isWishing} onPress={() => addToWish(card)} index={props.index} />;
}

function PictureBlock({ card, width }: PartProps) {
  const { product, props, state } = card;
  const { product_left_text, review_count, avg_review } = product;
  // While loading, only the placeholder is drawn. Rating, flag, stock and corner button are left
  // out, as they would read a product that isn't there yet.
  if (props.isLoading)
    return (
      <View style={styles.pictureBar}>
        <BOSLoader width={width - 8} height={width - 8} radius={8} />
      </View>
    );
  // Later children lie over earlier ones: the white overlay of a sold-out product dims picture and
  // rating but not the flag or the corner button. It takes no touches, so the picture below still
  // reacts. With `hideImage` an empty box keeps the height, which the absolutely placed parts rely
  // on.
  return (
    <View>
      {props.hideImage ? (
        <View style={{ height: width }} />
      ) : (
        <ProductCardImageComp
          item={product}
          width={width}
          showCarousel={props.showCarousel}
          autoScroll={props.autoScroll}
          scrollLoops={props.scrollLoops}
          scrollTimeOut={props.scrollTimeOut}
        />
      )}
      {!props.hideRating && !!review_count && (
        <RatingStar2 isProductCard hideViews ratingObj={{ ratings: Number(avg_review).toFixed(1), views: review_count }} style={styles.rating} />
      )}
      {state.isOutOfStock && <View style={styles.overlay} />}
      {!state.isOutOfStock && <StockLeft text={product_left_text} />}
      <ProductFlag item={product} />
      <Corner card={card} />
    </View>
  );
}

function Title({ card, width }: Omit<PartProps, 'look'>) {
  const { product, props } = card;
  if (props.isLoading) {
    return (
      <View style={styles.titleBars}>
        <BOSLoader width={width - 20} height={16} />
        <BOSLoader width={width - 40} height={14} />
      </View>
    );
  }
  // Secondary tags cost the title its second line, which keeps the height of the card's text in
  // check.
  return (
    <Text numberOfLines={product.new_secondary_tag?.length ? 1 : 2} style={[styles.title, props.hideCartButton && styles.narrowTitle]}>
      {product.title}
    </Text>
  );
}

function Information({ card, look, width }: PartProps) {
  const { product, props, state } = card;
  // `hideSaleEnd` is true by default, so the sale and delivery lines appear only if the caller
  // passes false.
  const { wishMode, afterSellItem, hideSaleEnd = true, isLoading } = props;
  // A sold-out product has its title and price faded and loses the sale, delivery and tag lines.
  // The offer line and the members' price don't depend on this.
  const isForSale = !state.isOutOfStock;
  const price = isLoading ? <BOSLoader width={width - 80} height={12} /> : <PriceRow product={product} look={look} cardWidth={width} />;
  const title = <Title card={card} width={width} />;
  // `price` and `title` are built once above and only change places with `look.priceFirst`. The
  // offer's type is checked as well, because a plain string would pass the first test but has no
  // fields for `OfferLine` to read.
  return (
    <View style={styles.information}>
      <View style={[styles.names, !isForSale && styles.faded]}>
        {look.priceFirst ? price : title}
        {look.priceFirst ? title : price}
      </View>
      {wishMode && !afterSellItem && !!product.offer && typeof product.offer === 'object' && <OfferLine offer={product.offer} />}
      {isForSale && !hideSaleEnd && <SaleEndLine product={product} look={look} />}
      {isForSale && !hideSaleEnd && <DeliveryLine estimate={product.get_it_by_data} />}
      {isForSale && <SecondaryTags tags={product.new_secondary_tag} />}
      <MemberPrice card={card} />
    </View>
  );
}

function RemoveButton({ card }: { card: Card }) {
  const { props, state, change } = card;
  // During loading the card's spinner occupies this corner.
  if (state.work === 'loading') return null;
  return (
    <Pressable
      role="button"
      onPress={() => change({ open: 'removal' })}
      hitSlop={6}
      {...testProps(`product_card_wishlist_${props.index}`)}
      accessibilityLabel="Remove from wishlist">
      <WishModeIcon width={BIN} height={BIN} />
    </Pressable>
  );
}

/**
 * Returns null if there is neither button, because the empty row would still take up its bottom
 * padding. Products of the type "custom" have no cart button, whatever the props say.
 */
function Buttons({ card, look }: Omit<PartProps, 'width'>) {
  const { product, props } = card;
  const hasCartButton = !props.hideCartButton && product.jewellery_type !== 'custom';
  const canRemove = props.wishMode && !props.afterSellItem;
  if (!hasCartButton && !canRemove) return null;
  return (
    <View style={styles.buttons}>
      {hasCartButton && <CartButton card={card} look={look} />}
      {canRemove && <RemoveButton card={card} />}
    </View>
  );
}

/** The usual product card. */
export function ProductCard(props: ProductCardProps) {
  const { item, index = 0, width: allotted = exactWidth(45), leftMargin, smallMargin, additionalMargin, enableCollectionStyles, fullWidth } = props;
  // Both hooks must stay above the early return below, since React needs the same hooks in the
  // same order on each render.
  const card = useProductActions(item, STANDARD_CARD, props);
  const look = useCardLook();
  // From here on the card's own product counts, not `item`, as the two can differ once details
  // have been fetched.
  const { product, state } = card;
  if (!hasPrice(product) || state.isHidden) return null;

  const width = cardWidth(allotted);
  // A `smallMargin` of 0 counts as not given. Then cards with an even index (0, 2, 4) get
  // `additionalMargin` and odd ones get no right margin, which leaves a gap between two columns.
  const marginRight = smallMargin || (index % 2 === 0 ? additionalMargin : undefined);
  // The layers are siblings of the card, so its hidden overflow can't clip them. Presses on the
  // card are ignored while its work is "loading". `accessible={false}` keeps the card from
  // becoming one single element for screen readers, which would make the buttons inside it
  // unreachable.
  return (
    <>
      <Pressable
        role="link"
        onPress={() => state.work !== 'loading' && handlePress(card)}
        onLayout={props.onLayout}
        style={[
          styles.card,
          enableCollectionStyles && styles.inListing,
          fullWidth ? [styles.fullWidth, enableCollectionStyles && { maxWidth: width }] : { width },
          { marginLeft: leftMargin, marginRight },
        ]}
        {...testProps(cardTestId(props))}
        accessible={false}
        accessibilityLabel={undefined}>
        <PictureBlock card={card} look={look} width={width} />
        <Information card={card} look={look} width={width} />
        <Buttons card={card} look={look} />
        {state.work !== 'none' && <Spinner size="small" color="white" style={styles.spinner} />}
      </Pressable>
      {state.open !== 'nothing' && <CardLayers card={card} />}
    </>
  );
}

/**
 * These sizes are calculated once, when the module loads. The components above may use them
 * because they read them only when rendering.
 */
const ICON = responsiveWidth(5);
const BIN = responsiveWidth(8);
const SEAL = responsiveWidth(12);
const PADDING = getDynamicWidth(8);

/**
 * `flexGrow` on `information` takes up spare height, so the buttons sit at the bottom when a row
 * stretches its cards. The spinner's `zIndex` of 3 is above the seal's 2.
 */
const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: EDGE,
    borderRadius: 10,
    backgroundColor: 'white',
  },
  inListing: { marginTop: 10 },
  fullWidth: { width: '100%', marginBottom: responsiveWidth(5) },
  faded: { opacity: 0.5 },
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none', backgroundColor: 'rgba(255,255,255,0.5)' },
  pictureBar: { alignSelf: 'center', paddingTop: 3 },
  rating: { position: 'absolute', left: 0, bottom: 0 },
  seal: { position: 'absolute', top: 4, right: 4, zIndex: 2, width: SEAL, height: SEAL, alignItems: 'center', justifyContent: 'center' },
  // Without edges it is centred, as the texts are.
  sealFace: { position: 'absolute' },
  sealNumber: { fontFamily: 'demi', fontSize: getDynamicWidth(12), color: '#06492C' },
  sealOff: { fontFamily: 'reg', fontSize: getDynamicWidth(10), color: '#06492C' },
  information: { flexGrow: 1, justifyContent: 'space-between', gap: 5, padding: PADDING },
  names: { gap: 3 },
  title: { fontFamily: 'reg', fontSize: getDynamicWidth(14), lineHeight: getDynamicWidth(19), color: INK },
  narrowTitle: { maxWidth: '80%' },
  titleBars: { gap: 6, minHeight: 40 },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 6, paddingHorizontal: PADDING, paddingBottom: PADDING },
  spinner: { position: 'absolute', right: 14, bottom: 16, zIndex: 3 },
});
