import { useState } from 'react';
import { ModalWindow } from '@/components/windows';
import type { BankConfig, EnabledGateways } from '@/records/purchase';
import { PINK } from '@/utils/colors';
import { CheckoutActionButton } from '../cart/CheckoutActionButton';
import { usePaymentChoice } from './choice';
import { PaymentGateways, type FullList } from './list/PaymentGateways';
import type { PaymentDetails } from './options';
import { PaymentPage } from './PaymentPage';

type InAppPaymentModalProps = {
  visible: boolean;
  onClose: () => void;
  /** Lies over whatever is open. */
  isUrgent?: boolean;
  /** In rupees. */
  amount?: number;
  enabledGateways?: EnabledGateways;
  bankConfig?: BankConfig | null;
  loading?: boolean;
  /** "Pay Now" was pressed, perhaps with nothing chosen, or a bank, a wallet or a lender. */
  handlePayNow: (details: PaymentDetails) => void;
};

/** Lives only while the modal shows, and a typed card with it. */
function Choosing({ onClose, amount = 0, enabledGateways, bankConfig, loading, handlePayNow }: InAppPaymentModalProps) {
  const choice = usePaymentChoice();
  const [kind, setKind] = useState<FullList | null>(null);
  const onPay = () => handlePayNow(choice.get());
  const shared = { choice, bankConfig, loading, onPay };
  return (
    <PaymentPage
      {...shared}
      kind={kind}
      onBack={kind ? () => setKind(null) : onClose}
      footer={
        <CheckoutActionButton total={amount} title="Pay Now" gradientColors={[PINK, PINK]} showIcon={false} showViewDetails={false} loading={loading} onPress={onPay} />
      }>
      <PaymentGateways {...shared} activeGateways={enabledGateways} onShowAll={setKind} isWalletOrReplating />
    </PaymentPage>
  );
}

/** The ways to pay outside the checkout. Its host pays and closes it; the host's `PaymentFailed` lies over it. */
export const InAppPaymentModal = (props: InAppPaymentModalProps) => (
  <ModalWindow visible={props.visible} isUrgent={props.isUrgent} label="Payment" backdropColor="white" onClose={props.onClose}>
    <Choosing {...props} />
  </ModalWindow>
);
