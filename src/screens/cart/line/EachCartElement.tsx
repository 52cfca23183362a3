/*
 * Lays out one row of the cart and decides which parts it gets. The state of the line is computed
 * once by `useLine` and handed to the parts, so that the stock text, the card, the promises and
 * the gift wrap agree with each other. A gift box takes a separate layout without stock text or
 * promise chips. A loyalty gift gets a tinted background and a delivery box in place of the gift
 * wrap.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { useRemoteConfig } from '@/config/remoteConfig';
import { DeliverTimeBox } from '@/features/delivery/DeliverTimeBox';
import { GREY, MIST, RED } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { BoxLine } from './BoxLine';
import { LineCard } from './LineCard';
import { LineGift } from './LineGift';
import type { LineProps } from './lineProps';
import { testId } from './pieces';
import { PromiseChips } from './PromiseChips';
import { useLine, type Line } from './useLine';

function StockLine({ line: { inStock, activeQuantity, hurryUpCount }, index, is_loyalty_gift }: LineProps & { line: Line }) {
  // This comes before the loyalty check below, so a prize that has run out is still marked.
  if (!inStock && activeQuantity <= 0) {
    return (
      <AppText font="demi" size={13} color={RED} {...testId('cart_item_oos_text_', index)}>
        Out of Stock
      </AppText>
    );
  }
  // With a `hurryUpCount` of 5, a stock of 5 shows nothing and a stock of 3 shows "Hurry Up! Only
  // 3 Item(s) left in stock". When `inStock` is false but some pieces remain, the same text
  // appears without "Hurry Up!".
  if (activeQuantity >= hurryUpCount || is_loyalty_gift) return null;
  return (
    <AppText size={13} color={GREY} {...testId('cart_item_hurry_up_text_', index)}>
      {inStock && 'Hurry Up! '}Only <Span font="demi" color={RED}>{`${activeQuantity} Item(s)`}</Span> left in stock
    </AppText>
  );
}

/** One line of the cart, the referral gift, or a prize. */
export function EachCartElement(props: LineProps) {
  const { item, index, is_loyalty_gift } = props;
  const line = useLine(props);
  const hidesPromises = useRemoteConfig().cart_hide_product_promise === 'yes';
  return (
    <View style={[styles.row, is_loyalty_gift && styles.prize]} {...testId('cart_item_', index)}>
      {item.isByob ? (
        <BoxLine {...props} line={line} />
      ) : (
        <>
          <StockLine {...props} line={line} />
          <LineCard {...props} line={line} />
          {!hidesPromises && <PromiseChips texts={line.promises} index={index} isPrize={is_loyalty_gift} inStock={line.inStock} />}
        </>
      )}
      {!props.hideGiftWrap && !is_loyalty_gift && <LineGift {...props} isUnavailable={line.isUnavailable} />}
      {is_loyalty_gift && <DeliverTimeBox isLoyalty sku={item.variant?.sku} containerStyle={styles.delivery} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: getDynamicWidth(10), padding: getDynamicWidth(16), borderBottomWidth: 1, borderBottomColor: MIST },
  delivery: { paddingHorizontal: 0 },
  prize: { backgroundColor: '#FFFAF0' },
});
