import { accepted } from '@/api/answers';
import { sameLogin } from '@/api/identity';
import { UserApi } from '@/api/user';
import { Confirm } from '@/components/alerts';
import { forgetEntries, payerNow } from '@/features/payments/journal';
import { go } from '@/navigation/go';
import { logout } from '@/shopper/logout';
import { showAlert } from '@/utils/toast';

/** Signs out. The shopper goes on as a guest, and the screens of her account close. */
function leave(message: string) {
  logout();
  showAlert(message, true);
  go.toTop();
  go.to('Home');
}

export const signOut = () => leave('You have been logged out successfully.');

/** If the server refuses, this rejects and the shopper stays signed in. */
export async function handleDeleteAccount(): Promise<void> {
  const [isSameLogin, payer] = [sameLogin(), payerNow()];
  await accepted(UserApi.deleteUserAccount());
  forgetEntries(payer);
  if (isSameLogin()) leave('You account deletion request submitted successfully.');
}

const QUESTIONS = {
  logout: 'Are you sure you want to logout from RUVO app?',
  deletion: 'Are you sure you want to delete you account?',
};

type AreYouSureProps = { about: keyof typeof QUESTIONS; onProceed: () => void; onClose: () => void };

/** "Cancel" is the first button, as it does no harm. */
export function AreYouSure({ about, onProceed, onClose }: AreYouSureProps) {
  const proceed = () => {
    onClose();
    onProceed();
  };
  return <Confirm title="Are you sure?" message={QUESTIONS[about]} yes={['Cancel', onClose]} no={['Proceed', proceed]} />;
}
