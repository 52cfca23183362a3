import { sameLogin } from '@/api/identity';
import { showNativeAlert } from '@/utils/toast';
import { CANNOT_SEND, NOT_PLACED, showLateResult, type ClaimLine, type ClaimMode, type Outcome } from '../claim';
import { FLOWS } from './flows';

/**
 * Call this before a claim is sent. The function that it returns tells the shopper of a result that no sheet shows her, unless somebody has signed
 * in or out since. It names the pieces, as she may be filling in a claim for others by now.
 */
export function tellUnseen(mode: ClaimMode, lines: ClaimLine[]) {
  const isSameLogin = sameLogin();
  return (outcome: Outcome) => {
    if (!isSameLogin()) return;
    const about = (outcome.status === 'filed' && outcome.lines) || lines;
    const names = about.flatMap(({ title }) => title || []).join(', ');
    const forThem = names && ` for ${names}`;
    switch (outcome.status) {
      case 'filed':
        return showNativeAlert(`${FLOWS[mode].done.title}${forThem}. ${FLOWS[mode].done.subText}`);
      case 'refused':
        return showNativeAlert(`${NOT_PLACED}${forThem}: ${outcome.message}`);
      case 'failed':
        // Without a reason from the shop, the claim may have been placed.
        return showNativeAlert(outcome.refusal ? `${NOT_PLACED}${forThem}: ${outcome.refusal}` : [names, CANNOT_SEND].filter(Boolean).join(': '));
      case 'unpaid':
      case 'owed':
      case 'awaited':
        return showLateResult(showNativeAlert, outcome);
      case 'paused':
    }
  };
}
