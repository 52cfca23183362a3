/*
 * Builds the top of the order page: the payment or status block, the addresses, the coupon, the
 * offer to order again and the title of the item list. A pending order gets a description of its
 * open payment in place of the status block. The address block keeps its own expanded state, while
 * everything else follows from the loaded order and the saving passed in.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import type { Order } from '@/features/orders/order';
import { orderHeadline } from '@/features/orders/statuses';
import { ZennoPaymentPendingDescription } from '@/features/payments/ZennoPaymentPendingDescription';
import { getArrowDownXml, getArrowUpXml } from '@/icons/library/controls';
import { PALE_GREEN } from '@/utils/colors';
import { texts } from '@/utils/texts';
import { AddressCompNew, Band, OrderSuccessNew, SingleTextWithTitleNew, TitleWithPointsNew } from './blocks';
import type { ShownOrder } from './loadOrder';
import { SIDE } from './look';
import { OrderAgainComp } from './OrderAgainComp';

/**
 * Gives an empty string for a placed order that is neither paid nor has a pending payment, and the
 * caller then leaves out the whole line.
 */
function paymentMethodOf({ kind, isPaid, row }: Order) {
  // An order of another kind gets this answer before its payment fields are looked at.
  if (kind !== 'placed') return 'Online';
  if (isPaid) return texts.orderdetails_paid_online;
  return row.payment_status === 'pending' ? texts.orderdetails_cash_on_delivery : '';
}

function Addresses({ order, details }: Pick<ShownOrder, 'order' | 'details'>) {
  // Starts collapsed, with the delivery address in view. The billing address and the payment
  // method appear only after expanding.
  const [isExpanded, setExpanded] = useState(false);
  const method = paymentMethodOf(order);
  return (
    <View style={styles.addresses}>
      <Pressable role="button" aria-expanded={isExpanded} onPress={() => setExpanded(!isExpanded)} style={styles.opener}>
        <AppText font="demi" size={15} testID="address_title_text">
          ORDER DETAILS
        </AppText>
        <SvgImage svg={isExpanded ? getArrowUpXml() : getArrowDownXml()} width={24} height={24} />
      </Pressable>
      <AddressCompNew title="Delivery Address" item={details.shipping_address} />
      {isExpanded && <AddressCompNew title="Billing Address" item={details.billing_address} />}
      {isExpanded && !!method && (
        <AppText style={styles.method}>
          Payment Method: <Span font="demi">{method}</Span>
        </AppText>
      )}
    </View>
  );
}

/** Everything above the order's lines. */
export function OrderHeader({ shown: { order, details, lines }, saving }: { shown: ShownOrder; saving: number }) {
  // Only the look "cancelled" leads to the orange block with the cross. Each other look is passed
  // on as a success, and the title tells them apart.
  const { look, title } = orderHeadline(order.status);
  // Only the first code is shown. A code SAVE10 with an amount of 100 reads "SAVE10 ( ₹100 OFF)".
  const coupon = details.discount_codes?.[0];
  return (
    <>
      {order.kind === 'pending' ? (
        <>
          <ZennoPaymentPendingDescription orderMode time={order.row.updated_at} />
          <Band />
        </>
      ) : (
        <OrderSuccessNew title={title} status={look === 'cancelled' ? 'cancel' : 'success'} saving={saving} />
      )}
      <Addresses order={order} details={details} />
      <Band />
      {!!coupon && <SingleTextWithTitleNew title="DISCOUNT CODE" desc={`${coupon.code} ( ₹${coupon.amount} OFF)`} />}
      {!order.isBox && <OrderAgainComp order={order} items={lines} />}
      <TitleWithPointsNew title="Items" length={lines.length} disableMenu />
    </>
  );
}

const styles = StyleSheet.create({
  addresses: { paddingBottom: 4 },
  opener: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: SIDE, paddingVertical: 12 },
  method: { marginHorizontal: SIDE, marginBottom: 12, padding: 10, borderRadius: 6, backgroundColor: PALE_GREEN },
});
