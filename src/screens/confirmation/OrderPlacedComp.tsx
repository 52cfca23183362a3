/*
 * Shows that the order is placed, with its name and, once known, the estimated delivery date. The
 * date comes from useEstimate, which waits before it asks for the order, so the block first
 * renders without it and grows when it arrives.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dataOf } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { AppText, Span } from '@/components/AppText';
import { useLoaded } from '@/components/async';
import { getGreenTickXml } from '@/icons/library/statusMarks';
import { SvgText } from '@/platform/SvgText';
import { GREY, PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

/** How long the backend takes to estimate the delivery date of a new order. */
const ESTIMATE_AFTER_MS = 5000;

function useEstimate(orderName: string) {
  const [isDue, setDue] = useState(false);
  // Starts once per mount. Clearing the timer keeps it from setting state after the page is left.
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), ESTIMATE_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  // The key stays null until the wait is over, and for an empty name. The request uses the name
  // without its first '#': '#1234' is fetched as '1234'.
  const order = useLoaded(isDue && orderName ? orderName : null, () => dataOf(OrderApi.fetchOrderByName(orderName.replace('#', ''))));
  const estimate = order.data?.estimated_delivery;
  // Passes on text only. Anything else, such as undefined while loading, becomes '', which hides
  // the line.
  return typeof estimate === 'string' ? estimate : '';
}

export function OrderPlacedComp({ orderName, hasLoveLetter }: { orderName: string; hasLoveLetter: boolean }) {
  const estimate = useEstimate(orderName);
  return (
    <View style={styles.block}>
      <SvgText xml={getGreenTickXml()} width={responsiveWidth(16)} height={responsiveWidth(16)} />
      <AppText role="heading" aria-level={1} font="demi" size={24}>
        Order Placed!
      </AppText>
      {!!estimate && (
        <AppText color={GREY}>
          Estimated Delivery by <Span font="demi">{estimate}</Span>
        </AppText>
      )}
      {hasLoveLetter && (
        <AppText size={12} color={GREY} align="center">
          Your digital <Span color={PINK}>love letter </Span>will be delivered after your product arrives.
        </AppText>
      )}
      <AppText size={18} color={GREY} selectable>
        {orderName}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({ block: { alignItems: 'center', gap: 10, paddingVertical: 32, paddingHorizontal: responsiveWidth(5) } });
