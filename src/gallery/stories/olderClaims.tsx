/*
 * Shows the earlier claim and cancel flows together with the modals and address lists they use.
 * Nearly everything runs on a fixed order and saved addresses, and handlers report what was chosen
 * in a toast. The exception is CancelNewestOrder, which fetches an order through OrderApi and
 * therefore needs a signed-in shopper who has one. Stories that open something are wrapped in
 * Shopper by the local opened.
 */
import { useState } from 'react';
import { dataOf, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { useAction } from '@/components/async';
import { AddressItems } from '@/features/claims/AddressItems';
import type { ClaimKind } from '@/features/claims/earlier/flowRules';
import { NewAddressModal } from '@/features/claims/earlier/NewAddressModal';
import { OlderCancelFlow, OlderClaimFlow } from '@/features/claims/earlier/OlderClaimFlows';
import { OrderDetailsAddressListModal } from '@/features/claims/earlier/OrderDetailsAddressListModal';
import { RepairPaymentModal } from '@/features/claims/earlier/RepairPaymentModal';
import { ExchangeAlertModal, FreeGiftModal } from '@/features/claims/earlier/returnAlerts';
import { ReturnReasonsModal } from '@/features/claims/earlier/ReturnReasonsModal';
import { ReturnSuccessComp } from '@/features/claims/ReturnSuccessComp';
import type { UserAddress } from '@/records';
import type { OrderDetail, OrderLineItem, OrderMini } from '@/records/orders';
import { ReturnReasonComp } from '@/screens/claims/form/ReturnReasonComp';
import { PLAIN_REASONS } from '@/screens/claims/policies';
import { showAlert } from '@/utils/toast';
import { SAVED } from '../savedAddresses';
import { Stateful, opened as openedAlone, Opener, Shopper, type Stories } from '../story';

/**
 * Kept apart from the list because the repair and reason stories need a single line.
 */
const RING: OrderLineItem = { order_item_id: 1, id: 1, title: 'Silver Chandni Halo Ring', price: 2499, quantity: 1 };
/**
 * The lines differ on purpose: a plain one, one with a colour, a custom name and the blackListed
 * flag, and one priced 0 with the FREEGIFT sku. Their ids must stay distinct, since they belong to
 * one order.
 */
const LINES: OrderLineItem[] = [
  RING,
  { order_item_id: 2, id: 2, title: 'Golden Name Necklace', price: 1899, color: 'goldenrod', userTitle: 'Asha', blackListed: true },
  { order_item_id: 3, id: 3, title: 'Silver Polishing Cloth', price: 0, sku: 'FREEGIFT' },
];

/**
 * Takes over the name of the imported helper, so the stories below get the Shopper wrapper without
 * asking for it. Borrowing the helper's type keeps the arguments identical.
 */
const opened: typeof openedAlone = (title, render) => <Shopper>{openedAlone(title, render)}</Shopper>;
/**
 * Takes unknown because the handlers pass different things: a string such as a city is shown as it
 * is, and anything else as JSON.
 */
const toast = (what: unknown) => showAlert(typeof what === 'string' ? what : JSON.stringify(what), true);
/**
 * Only the creation time varies, since the cancel stories differ by the order's age. It is in
 * milliseconds, as the call with Date.now() shows, so 0 and 1 both mean 1970.
 */
const order = (created_at: number) => ({ orderMini: { id: 1, name: '#ZX1001', created_at }, orderDetails: { items: LINES } });

/**
 * Every line is copied with the given status, which leaves the shared LINES untouched for the
 * other stories. The replating price is passed for each kind, not just for replating.
 */
const flow = (kind: ClaimKind, item_status: string) =>
  opened(`Claim: ${kind}`, (close) => (
    <OlderClaimFlow {...order(0)} kind={kind} lines={LINES.map((line) => ({ ...line, item_status }))} replating={{ price: 99 }} onClose={close} />
  ));

/** Cancels the newest order of the shopper who is signed in to the app on this device. */
function CancelNewestOrder() {
  // Summary and details share one state value, so the flow can't be rendered with one and not the
  // other. Undefined means that the flow is closed.
  const [newest, setNewest] = useState<{ orderMini: OrderMini; orderDetails: OrderDetail }>();
  // Both requests run inside useAction, so a failure of either one, or the refusal below, rejects
  // the action instead of escaping from the press handler.
  const open = useAction(async () => {
    // Takes the first order on the requested page whose status is 'received' and passes over those
    // in other states. Later pages aren't searched.
    const orderMini = (await dataOf(OrderApi.fetchOrdersItem({ page: 1 }))).find(({ order_status }) => order_status === 'received');
    // Stops before the details request, which needs an order id, and leaves the state as it was.
    if (!orderMini) throw new Refusal('Place an order first');
    // The details are awaited before the setter is called, so a failed request never opens a
    // half-filled flow.
    setNewest({ orderMini, orderDetails: await dataOf(OrderApi.orderDetails({ id: orderMini.id })) });
  });
  // Closing clears the state and unmounts the flow, so the next press fetches the order afresh and
  // starts from the first step.
  return (
    <Shopper>
      <Opener title="Cancel my newest order" onPress={() => open.run()} />
      {newest && <OlderCancelFlow {...newest} onClose={() => setNewest(undefined)} />}
    </Shopper>
  );
}

/**
 * Both address stories differ only in returnMode. A pressed address goes straight into the state
 * and comes back as shippingAddress, starting from the first saved one.
 */
const list = (returnMode: boolean) => (
  <Stateful<UserAddress> initial={SAVED[0]}>
    {(chosen, choose) => (
      <AddressItems list={SAVED} shippingAddress={chosen} onPress={choose} switchNewAddress={() => toast('New address')} returnMode={returnMode} />
    )}
  </Stateful>
);

/**
 * Each claim kind is paired with its own line status: return with delivered, warranty with
 * archived, replating with closed. The in-time cancel story reads the clock inside its callback
 * and not at module load; otherwise its order would age while the gallery stays open. The reason
 * story adds PLAIN_REASONS to a copy of the ring.
 */
export const olderClaims: Stories = {
  OlderClaimFlow: { return: flow('return', 'delivered'), warranty: flow('warranty', 'archived'), replating: flow('replating', 'closed') },
  OlderCancelFlow: {
    'in the first hour': opened('Cancel in time', (close) => <OlderCancelFlow {...order(Date.now())} onClose={close} />),
    'of a real order': <CancelNewestOrder />,
    later: opened('Cancel too late', (close) => <OlderCancelFlow {...order(1)} onClose={close} />),
  },
  ExchangeAlertModal: { plain: opened('Exchange instead', (close) => <ExchangeAlertModal visible onClose={close} />) },
  FreeGiftModal: { plain: opened('Free gift', (close) => <FreeGiftModal visible onClose={close} />) },
  ReturnReasonsModal: {
    plain: opened('Return reasons', (close) => <ReturnReasonsModal visible title="Returning" onClose={close} onSubmit={toast} />),
  },
  RepairPaymentModal: {
    plain: opened('Approve a repair', (close) => (
      <RepairPaymentModal visible item={RING} repairingAmount={349} onClose={close} onAccept={({ option }) => toast(option)} />
    )),
  },
  OrderDetailsAddressListModal: {
    plain: opened('Pickup address', (close) => (
      <OrderDetailsAddressListModal visible addressList={SAVED} currentAddress={SAVED[1]} onAddress={({ city }) => toast(city)} onClose={close} />
    )),
  },
  NewAddressModal: { plain: opened('New pickup address', (close) => <NewAddressModal visible close={close} onSave={({ city }) => toast(city)} />) },
  AddressItems: { plain: list(false), 'of a claim sheet': list(true) },
  ReturnSuccessComp: {
    repair: <ReturnSuccessComp returnMode="Repair" title="Repairing Requested" subText="We will keep you updated about your product." />,
  },
  ReturnReasonComp: { plain: <ReturnReasonComp items={[{ ...RING, reasons: PLAIN_REASONS }]} onReasonSelect={(_, { label }) => toast(label)} /> },
};
