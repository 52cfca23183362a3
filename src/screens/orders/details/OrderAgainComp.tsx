/*
 * Offers to buy the lines of a cancelled order again. A press runs one asynchronous action that
 * turns the lines into cart data and then opens the cart, or shows an alert if nothing can be
 * bought or the work fails. While the action runs, a spinner replaces the button's title. The look
 * of the button comes from a shared style entry, with defaults here for some of its values.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAction } from '@/components/async';
import { PressableFace } from '@/components/buttons/PressableFace';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import { useCtaStyle } from '@/config/ctaStatics';
import type { Order } from '@/features/orders/order';
import { getReorderXml } from '@/icons/library/statusMarks';
import { useGo } from '@/navigation/go';
import type { OrderLineItem } from '@/records/orders';
import { GREY, PALE_PINK, PINK } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import { getDynamicWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import { SIDE } from './look';
import { linesToOrderAgain } from './orderAgain';

/** Puts the pieces of a cancelled order into a new "Buy Now" cart. */
export function OrderAgainComp({ order, items }: { order: Order; items: OrderLineItem[] }) {
  const go = useGo();
  // The empty object lets the destructuring work when there is no style entry. The defaults
  // replace only undefined values, so an empty title in the entry stays empty.
  const { title = 'Order Again', fontSize = 16, fontColor = 'white', linearGradient, start, end, ctaImage } = useCtaStyle('order_again') ?? {};
  const again = useAction(
    async () => {
      // An empty result is not a failure: no line could go into the cart, so the shopper stays on
      // this screen and gets the first alert.
      const data = await linesToOrderAgain(items);
      if (data.length > 0) go.push('Cart', { data, fromDetails: true });
      else showAlert('Oops! Items are out of stock or are not eligible for quick checkout. please try later');
    },
    () => showAlert('Oops! Something went wrong...'),
  );
  // This return has to follow the hooks above, because React needs the same hooks in the same
  // order on each render, also when the status later changes to cancelled.
  if (order.status !== 'cancelled') return null;

  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <View style={styles.question}>
          <SvgImage svg={getReorderXml()} width={20} height={20} />
          <AppText font="demi">CANCELLED BY MISTAKE?</AppText>
        </View>
        <AppText size={12} color={GREY}>
          Re-order the same items without any hassle
        </AppText>
      </View>
      <PressableFace
        {...{ start, end, ctaImage }}
        gradientColors={getGradientColors(linearGradient, PINK)}
        label={title}
        busy={again.isBusy}
        onPress={() => again.run()}
        style={styles.button}>
        {again.isBusy ? (
          <Spinner size="small" color="white" />
        ) : (
          <AppText font="demi" size={fontSize} color={fontColor}>
            {title}
          </AppText>
        )}
      </PressableFace>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: SIDE, backgroundColor: PALE_PINK },
  texts: { flex: 1, gap: 6 },
  question: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  button: { minWidth: getDynamicWidth(116), height: 40, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
});
