/*
 * Lays out an add button and a buy button in a row, with the low stock note attached. Stock,
 * running purchases and the count in the cart come in through hooks, and presses go back to the
 * page's methods.
 */
import { StyleSheet, View } from 'react-native';
import { TransButton } from '@/components/buttons';
import { useRemoteConfig } from '@/config/remoteConfig';
import { responsiveWidth } from '@/utils/sizing';
import { usePage, usePageState } from '../page';
import { olderButtonLook } from './buttonLook';
import { LowStockTab } from './footerNotes';
import { useAdded } from './useAdded';

/** Not in use. A former version of the bar, which no screen shows: two plain buttons, without gift wrap and without "+" and "−". */
export function FooterButtons() {
  const page = usePage();
  const config = useRemoteConfig();
  // Until the stock is known, `olderButtonLook` makes the buttons grey and disabled. Once the
  // product is out of stock, the first button reads "NOTIFY ME" and the second disappears.
  const { isKnown, isOut } = usePageState(({ stock }) => stock);
  // A list of the purchases under way, so each button shows its own loading state.
  const buying = usePageState((state) => state.buying);
  const { addToCartTitle } = useAdded();
  return (
    <View style={styles.bar}>
      <LowStockTab isPlain />
      <TransButton
        {...olderButtonLook('add_to_cart', config, isKnown)}
        title={(isOut ? 'Notify Me' : addToCartTitle).toUpperCase()}
        testID="product_add_to_cart_button"
        loading={buying.includes('cart')}
        onPress={() => page.addToCart(false)}
      />
      {!isOut && (
        <TransButton
          {...olderButtonLook('buy_now', config, isKnown)}
          title="BUY NOW"
          testID="product_buy_now_button"
          loading={buying.includes('buyNow')}
          onPress={() => page.buyNow()}
        />
      )}
    </View>
  );
}

const GAP = responsiveWidth(2.5);

const styles = StyleSheet.create({ bar: { flexDirection: 'row', gap: GAP, padding: GAP, backgroundColor: 'white' } });
