import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TransButton } from '@/components/buttons';
import { useCtaStyle } from '@/config/ctaStatics';
import { useRemoteConfig } from '@/config/remoteConfig';
import { CartIcon, ShoppingBagIcon } from '@/icons/features/header';
import { useSkipLink } from '@/platform/skipLink';
import { useAppSelector } from '@/store';
import { isSameId } from '@/utils/ids';
import { responsiveWidth } from '@/utils/sizing';
import { lineInCart, mustBeMade, usePage, usePageState } from '../page';
import { report } from '../reports';
import { useJumps } from '../useJumps';
import { buttonLook } from './buttonLook';
import { GiftWrapRow, LowStockTab } from './footerNotes';
import { useAdded } from './useAdded';

const AFTER_ADD_MS = 300;

/**
 * All pieces of a cart line are wrapped, or none. So if this piece is in the cart, the box shows that line's state. While there
 * is no such line, only the shopper unticks it.
 */
function useGiftWrap() {
  const product = usePageState((state) => state.product);
  const variant = usePageState((state) => state.variant);
  const photo = usePageState((state) => state.photo);
  const line = useAppSelector(({ cart }) => lineInCart(cart.items, { ...product, variant, photo_booth_image: photo, quantity: 1 }));
  const isWrapped = !!(line?.gift_card ?? line?.gift_wrap);
  // For a variant that can't be wrapped the box is hidden, and its tick doesn't count. Before that is known it does, as "+" would
  // otherwise unwrap the line in the cart.
  const takesNone = usePageState(({ showGiftWrap }) => showGiftWrap === false);
  // The line of such a variant is never wrapped, which unticks nothing for the others.
  const isOwn = !takesNone && isSameId(line?.variant?.id, variant.id);
  const seen = `${variant.id} ${isOwn} ${isWrapped}`;
  const [tick, setTick] = useState({ seen, isOn: isWrapped });
  if (tick.seen !== seen) setTick({ seen, isOn: isWrapped || (tick.isOn && !isOwn) });
  const set = (isOn: boolean) => {
    report('DetailsGiftWrap', { product_id: product.id, selected: isOn ? 'yes' : 'no' });
    setTick({ seen, isOn });
  };
  return [tick.isOn && !takesNone, set] as const;
}

/** The bar under the page: buy now, add to the cart, or ask to be notified when the product is back in stock. */
export function FooterButtonsNew() {
  const page = usePage();
  const config = useRemoteConfig();
  const bar = useSkipLink('Skip to buying');
  const { scrollToYouMayLike } = useJumps();
  const { isKnown, isOut } = usePageState(({ stock }) => stock);
  const isToBeMade = usePageState(mustBeMade);
  const buying = usePageState((state) => state.buying);
  const offersWrap = usePageState(({ showGiftWrap, stock }) => !!showGiftWrap && !stock.isOut);
  const { units, addToCartTitle } = useAdded();
  const [giftWrap, setGiftWrap] = useGiftWrap();
  // Buttons elsewhere on the page buy with the same gift wrap.
  useEffect(() => page.change({ giftWrap }), [page, giftWrap]);

  const buyLook = buttonLook('buy_now', config, useCtaStyle('pdp_buy_now'), isKnown);
  const addLook = buttonLook('add_to_cart', config, useCtaStyle('pdp_add_to_cart'), isKnown);
  const hasIcons = config.show_pdp_button_icons === 'yes';
  const add = async () => {
    if (await page.addToCart(giftWrap)) setTimeout(scrollToYouMayLike, AFTER_ADD_MS);
  };

  return (
    <View ref={bar} style={styles.bar}>
      <LowStockTab />
      {offersWrap && <GiftWrapRow active={giftWrap} setActive={setGiftWrap} />}
      <View style={[styles.buttons, !offersWrap && styles.gap]}>
        {!isOut && (
          <TransButton
            {...buyLook}
            title="Buy Now"
            testID="product_buy_now_button"
            icon={hasIcons && <ShoppingBagIcon width={20} height={20} color={buyLook.colorFlavor} style={styles.icon} />}
            loading={buying.includes('buyNow')}
            onPress={() => page.buyNow({ giftWrap })}
          />
        )}
        <TransButton
          {...addLook}
          title={isOut ? (isToBeMade ? 'Buy Now' : 'Notify Me') : addToCartTitle}
          testID="product_add_to_cart_button"
          icon={hasIcons && <CartIcon width={20} height={20} color={addLook.colorFlavor} style={styles.icon} />}
          isNewTransButton={config.show_plus_minus_on_pdp_add_to_cart === 'yes' && !isOut && units > 0}
          loading={buying.includes('cart')}
          onPress={add}
          onRemove={page.onRemoveFromCart}
        />
      </View>
    </View>
  );
}

const GAP = responsiveWidth(2.5);

const styles = StyleSheet.create({
  bar: { backgroundColor: 'white', boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.08)' },
  buttons: { flexDirection: 'row', gap: GAP, paddingHorizontal: 1.5 * GAP, paddingBottom: GAP },
  gap: { paddingTop: GAP },
  icon: { marginRight: 8 },
});
