/*
 * Lays out a loaded order: the header, a card for each line, the notices and buttons that apply,
 * the bill, and the sheets on top. One hook supplies extra data and another holds the state of the
 * actions and their sheets. The list of possible actions is worked out here and handed to both the
 * buttons and the sheets, so the two agree within a render.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { BillDetails } from '@/features/bill/BillDetails';
import { useGo } from '@/navigation/go';
import type { EligibleReturnType, StatusTimeline } from '@/records/orders';
import { getBlockCancellation, getEligibleReturnTypes } from './actions';
import { Band } from './blocks';
import { OrderItemNew } from './card/OrderItemNew';
import { CareTipModal } from './CareTipModal';
import { CompleteTheLook, InvoiceLink } from './footerParts';
import { GoldValueBanner, GoldWeightNotice } from './gold/banners';
import { getCashBackAmount, refundOf } from './lines';
import type { ShownOrder } from './loadOrder';
import { billOf, savingOf } from './orderBill';
import { OrderCancelActionButtons } from './OrderCancelActionButtons';
import { OrderHeader } from './OrderHeader';
import { OrderSheets } from './OrderSheets';
import { useExtras } from './useExtras';
import { useOrderActions } from './useOrderActions';

type OrderPageProps = {
  shown: ShownOrder;
  reload: () => void;
  mtoTimeline?: StatusTimeline;
  /**
   * A line is marked as blocked if its SKU is in this list. A line without an SKU, or a missing
   * list, blocks nothing.
   */
  blockedSkus?: string[];
  cancellationReasons: EligibleReturnType[];
};

export function OrderPage({ shown, reload, mtoTimeline, blockedSkus, cancellationReasons }: OrderPageProps) {
  const go = useGo();
  const { order, lines } = shown;
  // The MRP counts as 0 while it is undefined. Whatever the hook returns besides it and the
  // similar products is treated as flags for unavailable actions.
  const { mrp = 0, similar, ...unavailable } = useExtras(shown);
  const actions = useOrderActions(shown, reload);
  // Doubles as the open flag of the care dialog: a card sets a URL to open it, and closing clears
  // the URL.
  const [careUrl, setCareUrl] = useState('');

  // The saving in the header and the bill at the bottom both come from this one value, so a change
  // to it reaches both.
  const bill = billOf(order, lines, shown.storedBill, mrp);
  // The cancellation flag comes after the spread, so it wins over one of the same name. The hour
  // for an engraved piece is counted up to the loading time, not the present: an order placed 50
  // minutes before loading can still be cancelled in this view.
  const returnTypes = getEligibleReturnTypes(
    order,
    shown.action,
    { ...unavailable, cancellation: getBlockCancellation(order, shown.loadedAt) },
    shown.warrantyRefusal,
  );
  // The banner needs a visible "Sell" entry and goes away once an estimate has been requested.
  const offersGoldValue = returnTypes.some(({ label, hide }) => label === 'Sell' && !hide) && !actions.gold.wasRequested;
  const track = (url: string) => {
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'ORDER_DETAILS_TRACK_ORDER', {});
    go.push('SimpleWebPage', { data: { name: order.name, url } });
  };

  return (
    <>
      <ScrollView testID="order_details_scroll_container" showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: 32 }}>
        <OrderHeader shown={shown} saving={savingOf(bill)} />
        {lines.map((item, index) => (
          <OrderItemNew
            key={`${item.id} ${index}`}
            {...{ item, index, order, mtoTimeline, setCareUrl }}
            isBlocked={!!item.sku && !!blockedSkus?.includes(item.sku)}
            refundItem={refundOf(item, shown.refunds)}
            cashbackAmount={getCashBackAmount(order, item)}
            onPressAction={track}
            handleAuthenticityButtonPress={(description) => go.push('Authenticity', { data: { orderMini: order.row, item, description } })}
            onCloseRefundModal={go.back}
            onRefusedRefund={reload}
          />
        ))}
        {offersGoldValue && <GoldValueBanner onPress={actions.gold.getExchangeAndBuyBackData} />}
        {order.isGold && <GoldWeightNotice />}
        {order.kind === 'placed' && (
          <OrderCancelActionButtons
            data={returnTypes}
            exchangeAndBuyBackData={actions.gold.estimate}
            isEstimating={actions.gold.isBusy}
            isSheetLoading={actions.isSheetLoading}
            handleAction={actions.handleOption}
            handleCancel={actions.handleCancel}
            handleInfo={actions.handleInfo}
          />
        )}
        {!!similar?.length && <CompleteTheLook products={similar} />}
        <Band />
        <BillDetails data={bill} checkoutMode />
        {order.hasInvoice && <InvoiceLink order={order} />}
      </ScrollView>
      <OrderSheets {...{ shown, actions, returnTypes, cancellationReasons, reload }} />
      <CareTipModal modalVisible={!!careUrl} careUrl={careUrl} close={() => setCareUrl('')} />
    </>
  );
}
