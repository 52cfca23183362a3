/*
 * Picks the sheet that is open by its name and gives it the order data it works on. All but the
 * estimate share a frame with the visibility and the closing handlers, and the claim sheets also
 * get lines prepared for the claim. The claim sheets come in through the actions object, and their
 * cases render nothing until they are there.
 */
import { useGo } from '@/navigation/go';
import type { EligibleReturnType } from '@/records/orders';
import { claimLines } from './actions';
import { OrderReturnAndCancelModal } from './cancel/OrderReturnAndCancelModal';
import { ExchangeBuyBackDataModal } from './gold/ExchangeBuyBackDataModal';
import type { ShownOrder } from './loadOrder';
import { claimOf, type OrderActions } from './useOrderActions';

type OrderSheetsProps = {
  shown: ShownOrder;
  actions: OrderActions;
  returnTypes: EligibleReturnType[];
  cancellationReasons: EligibleReturnType[];
  reload: () => void;
};

/** A sheet is mounted only while it is open, so it always starts at its first step. */
export function OrderSheets({ shown, actions, returnTypes, cancellationReasons, reload }: OrderSheetsProps) {
  const go = useGo();
  const { sheet, close, gold, cancellation, claimSheets } = actions;
  // Closes the sheet before leaving the screen. Despite its name it runs when a claim finishes as
  // well, because the shared frame passes it on.
  const handleCancellation = () => {
    close();
    go.back();
  };
  const frame = { visible: true, onClose: close, onFinish: handleCancellation };
  // The claim of the open sheet decides which lines fit, and without one the order's current
  // action does. For "Return Order" a delivered line keeps its own flag, while an archived one is
  // marked as blacklisted.
  const items = claimLines(shown.lines, claimOf(sheet) ?? shown.action);
  const claim = { ...frame, items, orderMini: shown.order.row, orderDetails: shown.details, onOutdated: reload };

  switch (sheet) {
    case 'cancel':
      return <OrderReturnAndCancelModal {...frame} {...{ cancellation, returnTypes, cancellationReasons }} allItemsImagesData={shown.pictures} />;
    case 'return':
      return claimSheets && <claimSheets.ReturnBottomSheets {...claim} />;
    case 'warranty':
      return claimSheets && <claimSheets.WarrantyBottomSheets {...claim} />;
    case 'replating':
      return (
        claimSheets && <claimSheets.ReplatingBottomSheets {...claim} replatingInfo={shown.replating?.info} replatingPrice={shown.replating?.price} />
      );
    case 'repair':
      return claimSheets && <claimSheets.JewelleryRepairBottomSheet {...claim} />;
    case 'estimate':
      return <ExchangeBuyBackDataModal visible onClose={close} data={gold.estimate} errroData={gold.error} />;
    default:
      return null;
  }
}
