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
  /** Opens above any other window. */
  isUrgent?: boolean;
  /** In rupees. */
  amount?: number;
  enabledGateways?: EnabledGateways;
  bankConfig?: BankConfig | null;
  loading?: boolean;
  /** Called by "Pay Now", even when nothing is chosen, and when a bank, a wallet or a lender is chosen. */
  handlePayNow: (details: PaymentDetails) => void;
};

/** Mounted only while the modal is open, so that a typed card is forgotten when it closes. */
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
        <CheckoutActionButton
          total={amount}
          title="Pay Now"
          gradientColors={[PINK, PINK]}
          showIcon={false}
          showViewDetails={false}
          loading={loading}
          onPress={onPay}
        />
      }>
      <PaymentGateways {...shared} activeGateways={enabledGateways} onShowAll={setKind} isWalletOrReplating />
    </PaymentPage>
  );
}

/** The payment methods outside the checkout. Whoever renders it takes the payment, closes it and shows `PaymentFailed`. */
export const InAppPaymentModal = (props: InAppPaymentModalProps) => (
  <ModalWindow visible={props.visible} isUrgent={props.isUrgent} label="Payment" backdropColor="white" onClose={props.onClose}>
    <Choosing {...props} />
  </ModalWindow>
);
