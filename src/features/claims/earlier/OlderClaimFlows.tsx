/*
 * Runs two flows on an order: cancelling it, and claiming a warranty, replating, return or
 * exchange for some of its lines. The cancel flow sends its request itself. The claim flow files
 * nothing here: it collects lines, a mode and, except for replating, an address, and passes them
 * to another screen. Its `step` decides which sheet is open, so only one shows at a time. Both
 * flows report their end through `onClose`, on which the parent has to unmount them.
 */
import { useState } from 'react';
import { accepted, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { Confirm } from '@/components/alerts';
import { useAction } from '@/components/async';
import { ProgressBar } from '@/components/spinners';
import { ModalWindow } from '@/components/windows';
import { useGo } from '@/navigation/go';
import type { ClaimFormParams } from '@/navigation/routeParams';
import type { UserAddress } from '@/records';
import type { OrderDetail, OrderLineItem, OrderMini } from '@/records/orders';
import { showAlert } from '@/utils/toast';
import { refreshAddresses } from '../../addresses/refreshAddresses';
import { withZip } from '../claimAddress';
import { CancelOptions } from './CancelOptions';
import { FREE_GIFT, losesFreeGift, refusalOf, countUnits, validateCancel, type ClaimKind } from './flowRules';
import { OrderDetailsAddressListModal } from './OrderDetailsAddressListModal';
import { ExchangeAlertModal, FreeGiftModal } from './returnAlerts';
import { ReturnItemsModal } from './ReturnItemsModal';

type FlowProps = { orderMini: OrderMini; orderDetails: OrderDetail; onClose: () => void };

/**
 * Only a Refusal's message is shown to the shopper; any other error, or a Refusal with an empty
 * message, gives the general text.
 */
const showFailure = (error: unknown) => showAlert((error instanceof Refusal && error.message) || 'Oops! Something went wrong');

/** Cancels an order in its first hour. It is open as long as it is mounted. */
export function OlderCancelFlow({ orderMini, orderDetails, onClose }: FlowProps) {
  const go = useGo();
  // Judged once, at mount: an order 59 minutes old (3,540,000 ms) passes, one of exactly an hour
  // doesn't, and one without a creation time counts as too late.
  const [isInTime] = useState(() => validateCancel(orderMini.created_at, Date.now()));
  const cancel = useAction(async (reason: string) => {
    const { message } = await accepted(OrderApi.cancelOrder({ id: orderMini.id, reason }));
    showAlert(message, true);
    go.back();
  }, showFailure);
  if (!isInTime)
    return <Confirm title="Cancel Order" message="Sorry, cancellation period for this order has already crossed." yes={['Ok', onClose]} />;
  // The reasons are hidden while the request runs, and the progress window ignores attempts to
  // close it. CancelOptions stays mounted meanwhile, which keeps the chosen reason in case the
  // sheet comes back.
  return (
    <>
      <CancelOptions
        modalVisible={!cancel.isBusy}
        close={onClose}
        cancelOrder={(reason) => cancel.run(reason).then(onClose)}
        items={orderDetails.items ?? []}
        paymentType={orderMini.payment_status === 'paid' ? 'paid online' : 'cash on delivery'}
        city={orderDetails.billing_address?.city}
        pincode={orderDetails.billing_address?.zip}
      />
      <ModalWindow visible={cancel.isBusy} label="Cancel Order" backdropColor="white" onClose={() => undefined}>
        <ProgressBar />
      </ModalWindow>
    </>
  );
}

type ClaimFlowProps = FlowProps & {
  kind: ClaimKind;
  /** With `blackListed` set for this kind of claim. */
  lines: OrderLineItem[];
  /** The price is for one piece. */
  replating?: Pick<ClaimFormParams, 'price' | 'info'>;
};

/** Lets the shopper choose lines and an address, then opens the policy page of the one-page form. It is open as long as it is mounted. */
export function OlderClaimFlow({ kind, orderMini, orderDetails, replating, onClose, ...props }: ClaimFlowProps) {
  const go = useGo();
  // A copy that holds the selection; later changes to the prop aren't taken over.
  const [lines, setLines] = useState(props.lines);
  const [step, setStep] = useState<'items' | 'exchange' | 'gift' | 'address'>('items');
  // Warranty goes from the lines straight to the address without setting a mode, so this start
  // value is the one it uses.
  const [mode, setMode] = useState('Warranty');
  const orderItems = lines.filter((line) => line.selected);

  const openPolicy = (data: ClaimFormParams) => {
    onClose();
    go.to('WarrantyWebViewScreen', { data: { orderItems, orderDetails, orderMini, ...data } });
  };
  const goToWarranty = (address: UserAddress) => {
    refreshAddresses();
    openPolicy({ mode, custom_address: withZip(address) });
  };
  // With a price of 200 and two lines, one with quantity 2 and one without a quantity, the price
  // sent is 200 × 3 = 600. Replating skips the address step.
  const goToReplating = () =>
    openPolicy({ mode: 'Replating', custom_address: null, price: (replating?.price ?? 0) * countUnits(orderItems), info: replating?.info });
  const askForAddress = (chosenMode: string) => {
    setMode(chosenMode);
    setStep('address');
  };
  // A blacklisted line already says in the list that it isn't eligible, so a tap on it does
  // nothing. Otherwise the status decides: 'archived' for warranty, 'closed' for replating,
  // anything containing 'delivered' for a return.
  const toggle = (index: number) => {
    if (lines[index].blackListed) return;
    const refusal = refusalOf(kind, lines[index]);
    if (refusal) return showAlert(refusal);
    setLines(lines.map((line, place) => (place === index ? { ...line, selected: !line.selected } : line)));
  };
  const proceedReturn = () => {
    if (!orderItems.length) return showAlert('Select Item(s) first to continue.');
    if (kind === 'replating') return goToReplating();
    setStep(kind === 'warranty' ? 'address' : 'exchange');
  };
  // The first call may stop at the gift alert, whose confirmation calls this again with true. The
  // gift line gets selected on either path, and before the address step, since `orderItems` is
  // derived from the selection and is what gets passed on.
  const handleReturn = (isConfirmed: boolean) => {
    if (!isConfirmed && losesFreeGift(lines)) return setStep('gift');
    setLines(lines.map((line) => (line.sku === FREE_GIFT ? { ...line, selected: true } : line)));
    askForAddress('Return');
  };
  // An alert calls this before or after its choice sets the next step. Without a choice, the lines are shown again.
  const leave = (alert: typeof step) => () => setStep((now) => (now === alert ? 'items' : now));

  return (
    <>
      <ReturnItemsModal
        modalVisible={step === 'items'}
        orderItems={lines}
        warrantyMode={kind === 'warranty'}
        replatingMode={kind === 'replating'}
        onPress={toggle}
        proceedReturn={proceedReturn}
        close={onClose}
      />
      <ExchangeAlertModal
        visible={step === 'exchange'}
        onClose={leave('exchange')}
        onExchange={() => askForAddress('Exchange')}
        onReplacement={() => askForAddress('Replacement')}
        onReturn={() => handleReturn(false)}
      />
      <FreeGiftModal visible={step === 'gift'} onClose={leave('gift')} onProceed={() => handleReturn(true)} />
      <OrderDetailsAddressListModal
        visible={step === 'address'}
        currentAddress={orderDetails.shipping_address}
        onAddress={goToWarranty}
        onClose={onClose}
      />
    </>
  );
}
