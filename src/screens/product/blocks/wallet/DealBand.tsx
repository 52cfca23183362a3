/*
 * Draws the green and pink band with a "Get It For" price, either as a pressable strip on the page
 * or as the header of a sheet. Both take a ready `Deal` and share the price and the badge for the
 * extra discount. They differ in the badge: the strip gives it a press handler, the header does
 * not.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AppText } from '@/components/AppText';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { SvgImage } from '@/components/SvgImage';
import { useRemoteConfig } from '@/config/remoteConfig';
import { getGreenOfferXml } from '@/icons/library/offers';
import { getBlackInfoXml } from '@/icons/library/statusMarks';
import { DARK_GREEN, GREEN, PALE_PINK } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { BLOCK, GUTTER, ROW } from '../looks';
import type { Deal } from './walletRules';

const BAND = [PALE_PINK, '#E7FFEF'];

/**
 * Takes all the free width of the row, which pushes the badge and whatever follows it to the right
 * edge.
 */
function DealPrice({ price }: { price: number }) {
  return (
    <View style={styles.price}>
      <SvgImage svg={getGreenOfferXml()} width={22} height={22} />
      <AppText font="demi">Get It For {rupees(price)}</AppText>
    </View>
  );
}

/**
 * The badge needs the remote switch and an amount above 0. A deal that saves nothing, with
 * `extraOff` 0, therefore shows its price alone. Without `onPress` the badge is only a picture of
 * the discount.
 */
function ExtraOff({ amount, onPress }: { amount: number; onPress?: () => void }) {
  const isOn = useRemoteConfig().show_extra_off_button === 'yes';
  if (!isOn || amount <= 0) return null;
  const badge = (
    <BackgroundWrapper gradientColors={[DARK_GREEN, GREEN]} style={styles.badge}>
      <AppText font="demi" color="white">
        Extra {rupees(amount)} Off
      </AppText>
    </BackgroundWrapper>
  );
  // The strip around it is a button already, so the keyboard skips this one.
  return onPress ? (
    <Pressable onPress={onPress} accessible={false} tabIndex={-1}>
      {badge}
    </Pressable>
  ) : (
    badge
  );
}

/** The "Get It For" price as a strip on the page. */
export function DealStrip({ deal, onOpen }: { deal: Deal; onOpen: () => void }) {
  // The badge lies inside the strip's own button and takes the touch for itself, so it has to call
  // `onOpen` as well as report. A press elsewhere on the strip opens the sheet without this event.
  const pressBadge = () => {
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'GrtItforButtonClick');
    onOpen();
  };
  return (
    <Pressable role="button" onPress={onOpen} style={BLOCK}>
      <BackgroundWrapper gradientColors={BAND} style={[styles.band, styles.strip]}>
        <DealPrice price={deal.price} />
        <ExtraOff amount={deal.extraOff} onPress={pressBadge} />
        <SvgImage svg={getBlackInfoXml()} width={16} height={16} />
      </BackgroundWrapper>
    </Pressable>
  );
}

/** The "Get It For" price at the top of its sheet, with `children` on the right. */
export function DealHeader({ deal, children }: { deal: Deal; children: ReactNode }) {
  return (
    <BackgroundWrapper gradientColors={BAND} style={[styles.band, styles.header]}>
      <DealPrice price={deal.price} />
      <ExtraOff amount={deal.extraOff} />
      {children}
    </BackgroundWrapper>
  );
}

const styles = StyleSheet.create({
  band: { ...ROW, gap: getDynamicWidth(10) },
  strip: { minHeight: getDynamicWidth(48), paddingHorizontal: getDynamicWidth(12), borderRadius: 12 },
  header: { padding: GUTTER },
  price: { ...ROW, flex: 1, gap: getDynamicWidth(8) },
  badge: { paddingHorizontal: getDynamicWidth(10), paddingVertical: getDynamicWidth(5), borderRadius: 6 },
});
