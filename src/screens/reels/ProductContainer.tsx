/*
 * Shows a product with its price, a wishlist heart and a cart button, and carries out what each
 * press asks for. The cart count and the wished state are read from the store, so the label and
 * the heart follow changes made elsewhere. Adding fetches a cart line by product id, adds it and
 * then asks whether to go on shopping or see the cart. Where the card sits in a sheet, the sheet
 * is closed before any navigation.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { messageOf } from '@/api/answers';
import { basicCallToActionAlert } from '@/components/alerts';
import { AppText, Span } from '@/components/AppText';
import { useAction } from '@/components/async';
import { TransButton } from '@/components/buttons';
import { CachedImage } from '@/components/pictures';
import { addAwayFromPage } from '@/features/cards/personalPieces';
import { fetchPlainLine } from '@/features/cart/freshLines';
import { WishlistHeartIcon } from '@/icons/features/header';
import { FilledHeartIcon } from '@/icons/features/reels';
import { useGo } from '@/navigation/go';
import type { Id, ProductMini } from '@/records';
import { processAddToWishlist1 } from '@/shopper/wishlistToggle';
import { useCartQuantity, useIsWished } from '@/store/selectors';
import { GREY, INK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { texts } from '@/utils/texts';
import { showAlert } from '@/utils/toast';

/**
 * The line is fetched anew for the id and not built from the item on the card. If either step
 * rejects, the promise rejects, and the caller shows no confirmation.
 */
const handleAddToCart = (id: Id): Promise<void> => fetchPlainLine(id).then(addAwayFromPage);

type ProductContainerProps = {
  item: ProductMini;
  collectionName?: string;
  /** Closes the sheet that holds the card. */
  onClose?: () => void;
};

/** The card of a product that is worn in a reel. */
export function ProductContainer({ item, collectionName, onClose }: ProductContainerProps) {
  const go = useGo();
  const quantity = useCartQuantity(item.id);
  const isWished = useIsWished(item.id);
  // Runs when a card mounts, so a sheet with four mounted cards makes this call four times.
  useEffect(() => addPageOpenAnalytics('ProductContainer'), []);

  // Runs only after the add has resolved.
  const showConfirmation = () =>
    basicCallToActionAlert('Successfully Added ', 'Product successfully added to cart.', 'Continue Shopping', 'Go to Cart', undefined, () => {
      // The sheet goes first, so that it isn't left lying over the cart. The call is optional
      // because the card is also used on a screen that has no sheet to close.
      onClose?.();
      go.to('Cart');
    });
  // A refusal, such as a cart that already holds 7 of the piece, ends in the error handler, which
  // shows the error's own message or else the general text.
  const add = useAction(
    () => handleAddToCart(item.id).then(showConfirmation),
    (error) => showAlert(messageOf(error, texts.wishlisttocart_error)),
  );
  const addToWish = useAction(() => processAddToWishlist1(item, item.id, true, isWished, collectionName, item.title));
  const open = () => {
    onClose?.();
    go.push('ProductPage', { data: item });
  };
  const Heart = isWished ? FilledHeartIcon : WishlistHeartIcon;

  // The heart and the cart button are siblings of the link and not its children, so pressing them
  // doesn't open the product page as well.
  return (
    <View style={styles.card}>
      <Pressable role="link" onPress={open}>
        <CachedImage uri={item.image_url} contentFit="contain" style={styles.picture} />
        <AppText line={19} numberOfLines={3} style={styles.title}>
          {item.title}
        </AppText>
        <AppText font="demi" size={16} style={styles.price}>
          ₹{item.price}{' '}
          {!!item.compare_at_price && (
            <Span font="reg" color={GREY} style={styles.struck}>
              ₹{item.compare_at_price}
            </Span>
          )}
        </AppText>
      </Pressable>
      <Pressable
        role="button"
        aria-label={isWished ? 'Remove from wishlist' : 'Add to wishlist'}
        onPress={() => addToWish.run()}
        style={styles.heart}>
        <Heart width={17.24} height={15.04} />
      </Pressable>
      <TransButton
        title={quantity ? `Added (${quantity})` : 'Add to Cart'}
        onPress={() => add.run()}
        loading={add.isBusy}
        isBorder
        colorFlavor={INK}
        borderRadius={6}
        marginHorizontal={INSET}
        marginVertical={INSET}
      />
    </View>
  );
}

/**
 * Both sizes are used in the styles below and INSET also in the render, which runs only after the
 * module has been evaluated, so declaring them after the component is fine.
 */
const INSET = getDynamicWidth(10);
const PICTURE = getDynamicWidth(150);

/**
 * The heart is placed from PICTURE and so moves with the picture's height. It is 44 wide, and the
 * title's right padding of 44 keeps the text from running under it.
 */
const styles = StyleSheet.create({
  card: { width: getDynamicWidth(182), borderRadius: 6, backgroundColor: 'white', boxShadow: '0 1px 6px rgba(30, 31, 32, 0.14)' },
  picture: { height: PICTURE, borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  title: { height: getDynamicWidth(65), paddingTop: 8, paddingLeft: INSET, paddingRight: 44 },
  heart: { position: 'absolute', top: PICTURE - 4, right: 0, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  price: { paddingHorizontal: INSET },
  struck: { fontSize: getDynamicWidth(10), textDecorationLine: 'line-through' },
});
