import { useState, type ReactNode } from 'react';
import { ModalWindow } from '@/components/windows';
import type { FullList } from './list/PaymentGateways';
import { PaymentPage, type FullListProps } from './PaymentPage';

type AllBanksModalProps = FullListProps & {
  /** Null while it is closed. */
  kind: FullList | null;
  onClose: () => void;
  /** The checkout's banner and payment bar. */
  footer: ReactNode;
};

/** The full list of banks or wallets, above the checkout. */
export function AllBanksModal({ kind, onClose, ...page }: AllBanksModalProps) {
  // The last list stays visible while the modal fades out.
  const [shown, setShown] = useState(kind);
  if (kind && kind !== shown) setShown(kind);
  return (
    <ModalWindow visible={!!kind} label="Payment" backdropColor="white" onClose={onClose}>
      <PaymentPage {...page} kind={shown} onBack={onClose} />
    </ModalWindow>
  );
}
