/*
 * Lays out the payment bar: the amount on the left, the button on the right and, for a box, its
 * product slots above. One set of props is spread to all three parts, and the values that the bar
 * decides itself are placed after the spread so that they win. The remote configuration and the
 * kind of order settle how much price detail is shown.
 */
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { ShiningButton } from '@/components/buttons';
import { useRemoteConfig } from '@/config/remoteConfig';
import { LinearGradient } from '@/platform/LinearGradient';
import type { ProductMini } from '@/records';
import { GREY, MIST, MUTED, PAPER, PINK } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { ProdsPreviewComp, type ProdsPreviewProps } from './ProdsPreviewComp';

type AmountProps = {
  total?: number;
  mrp?: number;
  /**
   * Either this or `isRepair` turns off both the MRP and the details link, whatever the remote
   * configuration says.
   */
  isLoyalty?: boolean;
  isRepair?: boolean;
  /**
   * Hides the total and the MRP, but leaves the details link as it is.
   */
  isOutOfStock?: boolean;
  /**
   * True unless given, so a screen without a bill to open has to pass false.
   */
  showViewDetails?: boolean;
  onBillDetailsPress?: () => void;
  /** Puts the MRP below the amount. */
  isCartItemsModal?: boolean;
  /**
   * Adds a line with the number of selected items above the amount, and makes the bar's background
   * flat.
   */
  isPairItWithModal?: boolean;
  totalSelectedItems?: number;
};

/**
 * `width` is left out because the bar fixes the button at 55% of the screen, which leaves the rest
 * to the amount.
 */
type BarProps<Product extends ProductMini> = AmountProps &
  Omit<ComponentProps<typeof ShiningButton>, 'width'> &
  ProdsPreviewProps<Product> & {
    /** Every line is gift-wrapped. */
    allGift?: boolean;
    /** Shows the slots of the shopper's box above the bar. */
    isByob?: boolean;
  };

/**
 * With a total of 1200 and an MRP of 1500, both are shown if details are on. An MRP of 0, which is
 * also the default, leaves the total alone.
 */
function Amount({ total = 0, mrp = 0, isOutOfStock, showViewDetails = true, totalSelectedItems = 0, ...props }: AmountProps) {
  // Anything but the exact text 'yes' counts as off, including a setting that is absent.
  const hasDetails = useRemoteConfig().show_view_details === 'yes' && !props.isLoyalty && !props.isRepair;
  return (
    <View style={styles.amount}>
      {props.isPairItWithModal && <AppText size={12} color={GREY}>{`Total Price (${totalSelectedItems} items) : `}</AppText>}
      {!isOutOfStock && (
        <View style={!props.isCartItemsModal && styles.sideBySide}>
          <AppText font="demi" size={18} testID="checkout_bar_total">
            {rupees(total)}
          </AppText>
          {hasDetails && mrp > 0 && (
            <AppText size={12} color={MUTED}>
              MRP <Span style={styles.struck}>{rupees(mrp)}</Span>
            </AppText>
          )}
        </View>
      )}
      {hasDetails && showViewDetails && (
        <Pressable role="button" hitSlop={10} onPress={props.onBillDetailsPress}>
          <AppText font="demi" size={12} color={PINK} style={styles.link}>
            View Details
          </AppText>
        </Pressable>
      )}
    </View>
  );
}

const FADING = ['white', PAPER] as const;
/**
 * A gradient between two equal colours is a plain surface, so the same component serves both
 * looks.
 */
const FLAT = [PAPER, PAPER] as const;

/** The bar at the bottom of every screen that leads to a payment: the amount and the button. */
export function CheckoutActionButton<Product extends ProductMini>(props: BarProps<Product>) {
  // The default title has to be passed on after the spread, as `props` itself still lacks it.
  // `isBuyNowDisable` is likewise replaced there: outside a box it becomes false, even if the
  // caller sets it.
  const { title = 'Checkout Securely', isByob = false, isPairItWithModal } = props;
  return (
    <View>
      {isByob && <ProdsPreviewComp {...props} />}
      <LinearGradient colors={isByob || isPairItWithModal ? FLAT : FADING} style={styles.bar}>
        <Amount {...props} />
        <View>
          <ShiningButton {...props} title={title} width={responsiveWidth(55)} isBuyNowDisable={isByob && props.isBuyNowDisable} />
          {props.allGift && (
            <AppText size={11} color={GREY} align="center" style={styles.note}>
              *Print invoice to be removed
            </AppText>
          )}
        </View>
      </LinearGradient>
    </View>
  );
}

/**
 * `sideBySide` wraps, so a long MRP moves below the total instead of being squeezed. `amount`
 * takes the width that the button leaves.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getDynamicWidth(8),
    paddingHorizontal: getDynamicWidth(16),
    paddingVertical: getDynamicWidth(12),
    borderTopWidth: 1,
    borderTopColor: MIST,
  },
  amount: { flex: 1, alignItems: 'flex-start', gap: 2 },
  sideBySide: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: getDynamicWidth(6), maxWidth: '100%' },
  struck: { textDecorationLine: 'line-through' },
  link: { textDecorationLine: 'underline' },
  note: { marginTop: 4 },
});
