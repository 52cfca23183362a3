/** The sheets of the claims that are free of charge. */
import type { Outcome, Progress } from '../claim';
import { claimRequestService } from '../claimRequestService';
import { useReturnTypes } from '../returnTypes';
import { ClaimSheet } from './ClaimSheet';
import { useClaimSheet, type ClaimSheetProps } from './useClaimSheet';

function FreeClaimSheet({ firstMode, ...props }: ClaimSheetProps & { firstMode: 'Return' | 'Warranty' | 'Repair' }) {
  const sheet = useClaimSheet(firstMode, props);
  const { mode } = sheet.draft;
  const type = useReturnTypes()[mode === 'Repair' ? 'Warranty' : mode];
  const file = (progress: Progress): Promise<Outcome> => {
    switch (mode) {
      case 'Return':
        return claimRequestService.returnOrder(sheet.claim);
      case 'Exchange':
      case 'Replacement':
        return claimRequestService.exchangeOrReplaceOrder(sheet.claim, progress, mode);
      case 'Warranty':
      case 'Repair':
        return claimRequestService.initiateWarranty(sheet.claim, progress);
      // It is paid for in a sheet of its own.
      case 'Replating':
        throw new Error('This claim is not free');
    }
  };
  return <ClaimSheet {...props} sheet={sheet} terms={type?.points} reasons={type?.reasons} onSend={() => sheet.send(file)} />;
}

/** For returns, exchanges and replacements. The shopper chooses one in the first step. */
export const ReturnBottomSheets = (props: ClaimSheetProps) => <FreeClaimSheet {...props} firstMode="Return" />;

export const WarrantyBottomSheets = (props: ClaimSheetProps) => <FreeClaimSheet {...props} firstMode="Warranty" />;

/** Not in use. No order offers a repair; the backend would get it as a warranty claim. */
export const JewelleryRepairBottomSheet = (props: ClaimSheetProps) => <FreeClaimSheet {...props} firstMode="Repair" />;
