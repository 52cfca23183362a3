/*
 * Draws one card of the wishlist and handles its taps: opening the product, adding it to the cart
 * and removing it after a question. Adding runs through `addToCart`, whose outcome is kept in
 * `added` and decides whether the card goes on to show the size picker or the sold-out text.
 * Opening and adding are separate actions with their own busy flags, and either one shows the
 * spinner. The removal itself is left to the caller.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { messageOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { Confirm } from '@/components/alerts';
import { AppText, Span } from '@/components/AppText';
import { useAction } from '@/components/async';
import { CachedImage } from '@/components/pictures';
import { Spinner } from '@/components/spinners/Spinner';
import { Badge, VariantModal, WishModeIcon, withAppPrice } from '@/features/cards';
import { loadPiece } from '@/features/cards/cartLine';
import { addAwayFromPage } from '@/features/cards/personalPieces';
import { fetchStock } from '@/features/cards/productRequests';
import { useGo } from '@/navigation/go';
import type { Id, ProductMini } from '@/records';
import { FAINT, LINE, PINK, RED } from '@/utils/colors';
import { testProps } from '@/utils/testProps';
import { texts } from '@/utils/texts';
import { showAlert } from '@/utils/toast';

/**
 * The order is the priority, as the card shows only the first match: a piece tagged both
 * `best_seller` and `new_arrival` gets "BestSeller".
 */
const BADGES = [
  ['flash_sale', 'FlashSale'],
  ['best_seller', 'BestSeller'],
  ['new_arrival', 'NewArrival'],
] as const;

/**
 * Outcomes that the card reacts to. Failures aren't among them: they reject and end in an alert.
 */
type Added = 'added' | 'sold out' | 'needs a size';

/**
 * Adds one piece. The size is settled first, because the stock is asked for a single variant, and
 * the cart is changed last, so the two early returns leave it untouched.
 */
async function addToCart(id: Id, variantId?: Id): Promise<Added> {
  const { line, needsSize } = await loadPiece(id, variantId);
  if (needsSize) return 'needs a size';
  // Anything but an explicit true counts as sold out, an answer without `success` included.
  if ((await fetchStock(id, line.variant.id)).success !== true) return 'sold out';
  await addAwayFromPage(line);
  showAlert('Selected product successfully added to  cart', true);
  return 'added';
}

type EachWishElementProps = { item: ProductMini; index: number; isOutOfStock?: boolean; removeFromWish: () => void };

export function EachWishElement({ item, index, isOutOfStock = false, removeFromWish }: EachWishElementProps) {
  // The card shows the values that come out of `withAppPrice`, while the size picker below is
  // given the plain `item`.
  const { id, title, image_url, price, compare_at_price, tags, isPersonalised } = withAppPrice(item);
  const go = useGo();
  // Undefined until an attempt has finished. "sold out" stays while the card is mounted, because
  // it takes away the button that could start another attempt.
  const [added, setAdded] = useState<Added>();
  const [isAsking, setAsking] = useState(false);
  // Either the list knows it already, or this card has learnt it from the stock request.
  const isSoldOut = isOutOfStock || added === 'sold out';

  const open = useAction(
    async () => {
      // A piece marked as personalised opens without a request. For the others the shop is asked
      // first, and its answer can still lead to the personalised page.
      if (isPersonalised) return go.to('PersonalizedPage', { data: { id } });
      const { data: answer } = await ProductApi.checkItemIsPersonalised(id);
      if (answer.data === true) go.to('PersonalizedPage', { data: { id, fetchMini: true, fromSearch: true } });
      else go.push('ProductPage', { data: { id } });
    },
    () => showAlert('Oops! cant get product details. Please try again'),
  );
  // Without a variant this is the first try from the button. With one, it is the second try after
  // the size was picked. When it fails, `added` keeps its value.
  const add = useAction(
    async (variantId?: Id) => setAdded(await addToCart(id, variantId)),
    (error) => showAlert(messageOf(error, 'There is some error. Please try again.')),
  );
  // Clearing the outcome takes the size picker away before the request starts. Should the answer
  // be "needs a size" again, the picker is mounted anew.
  const choose = (variantId?: Id) => {
    setAdded(undefined);
    add.run(variantId);
  };
  // The question is closed first, since the removal may take this card off the list.
  const proceed = () => {
    setAsking(false);
    removeFromWish();
  };

  // A sold-out piece loses its price and cart button but can still be opened and removed. A
  // personalised one has no cart button either, so it is reached through its own page.
  return (
    <View style={styles.card}>
      <Pressable
        role="link"
        disabled={open.isBusy}
        onPress={() => open.run()}
        {...testProps(`wishlist_item_${index}`)}
        accessibilityLabel={title}
        style={styles.piece}>
        <CachedImage uri={image_url} style={styles.picture} />
        <AppText size={15} line={20} numberOfLines={2} style={styles.text}>
          {title}
        </AppText>
        {!isSoldOut && (
          <AppText font="demi" size={15} style={styles.text}>
            {`₹ ${price}  `}
            {!!compare_at_price && <Span font="reg" color={FAINT} style={styles.struck}>{`₹ ${compare_at_price}`}</Span>}
          </AppText>
        )}
      </Pressable>
      <View style={styles.badge}>
        <Badge category={BADGES.find(([tag]) => tags?.includes(tag))?.[1]} />
      </View>
      <View style={styles.actions}>
        {isSoldOut && (
          <AppText font="demi" color={RED} style={styles.soldOut}>
            Out of Stock
          </AppText>
        )}
        {!isSoldOut && !isPersonalised && (
          <Pressable role="button" disabled={open.isBusy} aria-busy={add.isBusy} onPress={() => add.run()} style={styles.add}>
            <AppText font="demi" color="white">
              Add to Cart
            </AppText>
          </Pressable>
        )}
        <Pressable role="button" aria-label="Remove from wishlist" disabled={open.isBusy} onPress={() => setAsking(true)}>
          <WishModeIcon width={42} height={42} />
        </Pressable>
      </View>
      {(open.isBusy || add.isBusy) && <Spinner size="small" color={PINK} style={styles.spinner} />}
      {added === 'needs a size' && <VariantModal visible item={item} onSelect={choose} onClose={() => setAdded(undefined)} />}
      {isAsking && (
        <Confirm
          title="Are you sure?"
          message={texts.eachwishelement_are_you_sure_to_remove}
          yes={['Proceed', proceed]}
          no={['Cancel', () => setAsking(false)]}
        />
      )}
    </View>
  );
}

/**
 * The badge lies over the corner of the picture and takes no touches, so a tap on it still opens
 * the piece.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderWidth: 1, borderColor: LINE, borderRadius: 10 },
  piece: { gap: 6 },
  picture: { width: '100%', aspectRatio: 1, marginBottom: 4 },
  text: { paddingHorizontal: 12 },
  struck: { textDecorationLine: 'line-through' },
  badge: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 10, padding: 12 },
  soldOut: { flex: 1 },
  add: { flex: 1, height: 42, alignItems: 'center', justifyContent: 'center', borderRadius: 6, backgroundColor: PINK },
  spinner: { position: 'absolute', top: 12, right: 12 },
});
