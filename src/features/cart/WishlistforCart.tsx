/*
 * Offers products in a sideways list and lets the shopper add one without leaving the cart. A tap
 * on a card opens the product's page; a tap on its button fetches a plain line for the product,
 * puts it in the cart, reports the event, then calls updateCart and shows a message. The button's
 * text is read from the cart in the store, so it reflects additions made elsewhere too.
 */
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { addButtonAction } from '@/analytics/reports';
import { retail } from '@/analytics/retail';
import { messageOf } from '@/api/answers';
import { AppText, Span } from '@/components/AppText';
import { useAction } from '@/components/async';
import { CachedImage } from '@/components/pictures';
import { addAwayFromPage } from '@/features/cards/personalPieces';
import { useGo } from '@/navigation/go';
import type { Id, ProductMini } from '@/records';
import { useAppSelector } from '@/store';
import { FAINT, PINK } from '@/utils/colors';
import { isSameId } from '@/utils/ids';
import { responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { texts } from '@/utils/texts';
import { showAlert } from '@/utils/toast';
import { fetchPlainLine } from './freshLines';
import { amountOf } from './lineValues';

const WIDTH = responsiveWidth(40);
/**
 * The width of a card plus the gap after it. getItemLayout and the card's margin both use it; if
 * they differed, the list would calculate wrong positions.
 */
const STEP = WIDTH + 12;

/** Adds the product's first variant to the cart, and reports it. */
async function fetchProductComplete(id: Id, stripTitle: string): Promise<void> {
  // The list holds short product records, so the variant, price and title for the cart line have
  // to be fetched first.
  const line = await fetchPlainLine(id);
  // Awaited before the reports, so that a failed addition rejects here and is not counted as an
  // item added.
  await addAwayFromPage(line);
  const { variant } = line;
  // Both reports below use this fallback, so a variant without a sku appears as "NA" in each.
  const sku = variant.sku || 'NA';
  retail.addToCart({ sku, product_id: id, quantity: 1 });
  const values = { id, name: line.title, sku, variant_id: variant.id || 'NA', currency: 'inr', price: line.price, quantity: 1, actions: 'add' };
  sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'AddToCart', { ...values, page: `CartPage-${stripTitle}` });
}

/**
 * Cuts off the paise and then prints two zeros: an amount of 1299.9 appears as "₹ 1299.00".
 */
const priceText = (price: unknown) => `₹ ${Math.trunc(amountOf(price)).toFixed(2)}`;

type WishlisttoCartProps = { item: ProductMini; index: number; title: string; updateCart?: () => void };

function WishlisttoCart({ item, index, title, updateCart }: WishlisttoCartProps) {
  const go = useGo();
  // Finds the first cart line of this product, whichever variant it has. If the product is in the
  // cart as several lines, the button shows the quantity of that first line alone.
  const line = useAppSelector(({ cart }) => cart.items.find(({ id }) => isSameId(id, item.id)));
  const add = useAction(
    async () => {
      // The order matters: updateCart and the success message are reached only once the product
      // has been added. A failure skips both and shows the error's message or the general text.
      await fetchProductComplete(item.id, title);
      updateCart?.();
      showAlert(texts.wishlisttocart_product_successfully_added, true);
    },
    (error) => showAlert(messageOf(error, texts.wishlisttocart_error)),
  );
  const open = () => {
    addButtonAction('new_arrival', 'home_page', { name: item.title });
    go.push('ProductPage', { data: item });
  };
  return (
    <View style={styles.card}>
      <Pressable role="link" onPress={open} testID={testProps(`CartPage_${title}_${index}`).testID} style={styles.piece}>
        <CachedImage uri={item.image_url} style={styles.picture} />
        <AppText size={13} line={18} numberOfLines={2}>
          {item.title}
        </AppText>
        <AppText font="demi" size={13}>
          {`${priceText(item.price)}  `}
          {!!item.compare_at_price && (
            <Span font="reg" color={FAINT} style={styles.struck}>
              {priceText(item.compare_at_price)}
            </Span>
          )}
        </AppText>
      </Pressable>
      <Pressable
        role="button"
        aria-busy={add.isBusy}
        onPress={() => add.run()}
        testID={testProps(`${title}_add_to_cart_${index}`).testID}
        style={styles.button}>
        <AppText font="demi" color={PINK}>
          {line ? `Added (${line.quantity || 1})` : 'Add To Cart'}
        </AppText>
      </Pressable>
    </View>
  );
}

type WishlistforCartProps = { data: ProductMini[]; title?: string; updateCart?: () => void };

/** Not in use. A horizontal list of wishlist products, each with a button that adds it to the cart. */
export function WishlistforCart({ data, title, updateCart }: WishlistforCartProps) {
  // An empty title falls back as well. The name is more than a heading: it is also part of the
  // test ids and of the page name in the AddToCart event, so changing it changes those too.
  const name = title || texts.wishlistforcart_add_from_wishlist;
  return (
    <View>
      <AppText role="heading" font="demi" style={styles.title}>
        {name}
      </AppText>
      <FlatList
        horizontal
        data={data}
        renderItem={({ item, index }) => <WishlisttoCart item={item} index={index} title={name} updateCart={updateCart} />}
        getItemLayout={(_, index) => ({ length: STEP, offset: STEP * index, index })}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

/**
 * The margin is what STEP adds to WIDTH, 12. The picture is 8 narrower than the card because of
 * the padding of 4 on either side.
 */
const styles = StyleSheet.create({
  title: { padding: 16, textTransform: 'uppercase' },
  list: { paddingLeft: 16 },
  card: { width: WIDTH, marginRight: STEP - WIDTH, gap: 8, padding: 4 },
  piece: { flex: 1, gap: 6 },
  picture: { width: WIDTH - 8, height: WIDTH - 8, borderRadius: 6 },
  struck: { textDecorationLine: 'line-through' },
  button: { alignItems: 'center', paddingVertical: 10, borderWidth: 1, borderColor: PINK, borderRadius: 6 },
});
