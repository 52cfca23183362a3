import { useAction } from '@/components/async';
import { showAtRoot } from '@/components/windows/RootLayer';
import { showNativeAlert } from '@/utils/toast';
import { InAppPaymentModal } from './InAppPaymentModal';
import { invalidPaymentValues } from './invalidPaymentValues';
import type { PaymentDetails } from './options';
import { getActiveGateways, PLAIN_METHODS, razorpayMethods, type PaymentSwitches } from './switches';

type MethodSheetProps = { amount: number; methods: PaymentSwitches; onEnd: (details?: PaymentDetails) => void };

/** Stays open until the typed details are valid or the shopper goes back. */
function MethodSheet({ amount, methods, onEnd }: MethodSheetProps) {
  const { run, isBusy } = useAction(async (details: PaymentDetails) => {
    const fault = details.option ? await invalidPaymentValues(details) : 'Please select the payment option';
    if (fault) showNativeAlert(fault);
    else onEnd(details);
  });
  return <InAppPaymentModal {...methods} visible isUrgent amount={amount} loading={isBusy} handlePayNow={run} onClose={() => onEnd()} />;
}

/** Shows Razorpay's payment methods for an `amount` in rupees. Resolves with valid details, or with nothing when the shopper goes back. */
export async function askForMethod(amount: number): Promise<PaymentDetails | undefined> {
  const ways = await getActiveGateways().then(razorpayMethods, () => PLAIN_METHODS);
  return new Promise((resolve) => {
    const end = (details?: PaymentDetails) => {
      hide();
      resolve(details);
    };
    const hide = showAtRoot(<MethodSheet amount={amount} methods={ways} onEnd={end} />);
  });
}
