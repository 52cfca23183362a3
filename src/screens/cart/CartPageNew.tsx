/*
 * Builds the cart screen around a single `cart` record, which `useCart` makes from the route's
 * parameters and a variant. `CartOfRoute` decides which parameters count and remounts `CartScreen`
 * when they change, so the hooks in there start with fresh state. `CartScreen` shares `cart` with
 * the list, the bar and the sheets, and `checkout` with the last two. `useRenderedRows` supplies
 * the number of rows that may be mounted, and the parts below the lines wait for it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { SectionTitle } from '@/components/display';
import { NewHeader } from '@/components/headers';
import { ListSkeleton } from '@/components/spinners';
import type { CartParams } from '@/navigation/routeParams';
import type { ScreenProps } from '@/navigation/routes';
import { FieldScroll } from '@/platform/keyboard';
import { MIST } from '@/utils/colors';
import { buyNowLinesOf } from './basket';
import { CartBar } from './CartBar';
import { CartLines } from './CartLines';
import { LIVE_CART, type CartVariant } from './cartVariant';
import { EmptyCart } from './EmptyCart';
import { ByobFooter } from './parts/ByobFooter';
import { CartListFooterComp, MorePieces } from './parts/CartListFooterComp';
import { CartListHeaderComp } from './parts/CartListHeaderComp';
import { LoveLetter } from './parts/LoveLetter';
import { CartSheets } from './sheets/CartSheets';
import { useCart, type Cart } from './useCart';
import { useCheckoutButton } from './useCheckoutButton';
import { useRenderedRows } from './useRenderedRows';
import { useWayToBill } from './useWayToBill';

/**
 * One object for the life of the module. `CartOfRoute` compares parameters by identity, so a new
 * `{}` in each render would count as a change each time and the rendering would never settle.
 */
const OWN_CART: CartParams = {};

function Content({ cart, rendered }: { cart: Cart; rendered: number }) {
  // This has to come before the check on `lines.length`, or a cart that is still blank would be
  // shown as an empty one.
  if (cart.stage === 'blank') return <ListSkeleton />;
  if (!cart.lines.length) {
    return (
      <>
        <EmptyCart />
        <MorePieces cart={cart} pageName="empty_cart_page" />
      </>
    );
  }
  // With 4 lines, the letter and the footer need `rendered` to be at least 5, one more than the
  // lines. Otherwise they would appear early and be pushed down by each further row.
  return (
    <>
      {cart.isLoyalty && <SectionTitle isLoyalty title="Congrats on Winning the Jackpot!" />}
      <CartListHeaderComp cart={cart} />
      <CartLines cart={cart} rendered={rendered} />
      {cart.isByob && <ByobFooter billData={cart.billData} />}
      {rendered > cart.lines.length && (
        <>
          <LoveLetter cart={cart} />
          <CartListFooterComp cart={cart} />
        </>
      )}
    </>
  );
}

function CartScreen({ params, variant }: { params: CartParams; variant: CartVariant }) {
  const cart = useCart(params, variant);
  const checkout = useCheckoutButton(cart);
  const { rendered, renderAll } = useRenderedRows(cart.lines.length);
  const { goToBill, listProps } = useWayToBill();
  const hasLines = cart.lines.length > 0;
  // `renderAll` goes first, because the lower rows and the parts below them may not be mounted yet
  // when the shopper asks for the bill.
  const showBill = () => {
    renderAll();
    goToBill();
  };
  // No lines in the `blank` stage doesn't mean an empty cart, so the header offers no search while
  // the skeleton is shown.
  const offersSearch = variant.searchesWhenEmpty && cart.stage !== 'blank' && !hasLines;
  // The veil comes after the list inside the inner view, so it lies over the rows and takes their
  // touches, while the header and `CartBar` stay uncovered.
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader
        page="CartPage"
        showBack
        backStyle={styles.back}
        titleText={cart.isBuyNow && !cart.isLoyalty ? 'Buy Now' : 'Cart'}
        showSearch={offersSearch}
        isCollection={offersSearch}
      />
      <View style={styles.screen}>
        <FieldScroll {...listProps} clearance={96} bounces={false} showsVerticalScrollIndicator={false}>
          <Content cart={cart} rendered={rendered} />
        </FieldScroll>
        {hasLines && (cart.stage === 'covered' || checkout.isChecking) && <View testID="cart_veil" style={styles.veil} />}
      </View>
      {hasLines && <CartBar cart={cart} checkout={checkout} onBillDetailsPress={showBill} />}
      <CartSheets cart={cart} checkout={checkout} />
    </SafeAreaView>
  );
}

/** Shows the shopper's cart, or the product of a "Buy Now". When the route gets new parameters, the screen starts again from scratch. */
export function CartOfRoute({ handed, variant }: { handed?: CartParams; variant: CartVariant }) {
  // `buyNowLinesOf` returns null for parameters that mean the shopper's own cart. They are all
  // replaced by the same object, so going from one such set to another doesn't restart the screen.
  // An empty list is not null: `fromDetails` without `data` still counts as a "Buy Now".
  const params = handed && buyNowLinesOf(handed) ? handed : OWN_CART;
  const [shown, show] = useState({ params, turn: 0 });
  // Setting state while rendering makes React repeat this component at once, before its children
  // render. On the second pass `shown.params` equals `params`, so it stops there, and the raised
  // `turn` gives `CartScreen` a new key.
  if (shown.params !== params) show({ params, turn: shown.turn + 1 });
  return <CartScreen key={shown.turn} params={shown.params} variant={variant} />;
}

export default function CartPageNew({ route }: ScreenProps<'Cart'>) {
  return <CartOfRoute handed={route.params} variant={LIVE_CART} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  back: { backgroundColor: MIST },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: '#FFFFFF80' },
});
