import { Confirm } from '@/components/alerts';
import { constants } from '@/config/constants';

/** Lies over whatever is open, a full list of banks too. Its owner draws it until a button has answered. */
export const PaymentFailed = ({ onCancel, onRetry }: { onCancel: () => void; onRetry: () => void }) => (
  <Confirm title="Payment Failed" message={constants.failedPaymentMethod} yes={['Cancel', onCancel]} no={['Retry', onRetry]} />
);
