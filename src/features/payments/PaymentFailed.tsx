import { Confirm } from '@/components/alerts';
import { constants } from '@/config/constants';

/** Opens above any other window, also above the full list of banks. Render it until a button was pressed. */
export const PaymentFailed = ({ onCancel, onRetry }: { onCancel: () => void; onRetry: () => void }) => (
  <Confirm title="Payment Failed" message={constants.failedPaymentMethod} yes={['Cancel', onCancel]} no={['Retry', onRetry]} />
);
