import { useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { accepted, isResultUnknown, messageOf, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { useAction } from '@/components/async';
import { refreshBalances } from '@/shopper/account';
import { showNativeAlert } from '@/utils/toast';
import type { ShownOrder } from '../loadOrder';

export type Cancellation = { send: (reason: string, reasonInput: string) => void; isBusy: boolean; isDone: boolean };

function report({ order, details }: ShownOrder, reason: string) {
  const billing = details.billing_address;
  sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'cancel_order', {
    'payment type': order.isPaid ? 'paid online' : 'cash on delivery',
    'cancel reason': reason,
    'number of items': details.items?.length ?? 0,
    'order id': order.id,
    'address city': billing?.city ?? '',
    'address pincode': billing?.zip || billing?.zipcode || '',
  });
}

/** Call it in the screen, not in the sheet: the state must survive when the sheet is closed, or the order could be cancelled twice. */
export function useCancellation(shown: ShownOrder, reload: () => void): Cancellation {
  const [isTaken, setTaken] = useState(false);
  const { run, isBusy } = useAction(
    async (reason: string, reasonInput: string) => {
      report(shown, reason);
      const { message } = await accepted(OrderApi.cancelOrder({ id: shown.order.id, reason, reasonInput })).finally(() => void refreshBalances());
      if (message) showNativeAlert(message);
      setTaken(true);
      reload();
    },
    (error) => {
      showNativeAlert(messageOf(error));
      // The order may be cancelled although the answer was lost, or shipped in the meantime.
      if (error instanceof Refusal || isResultUnknown(error)) reload();
    },
  );
  return { send: run, isBusy, isDone: isTaken || shown.order.status === 'cancelled' };
}
