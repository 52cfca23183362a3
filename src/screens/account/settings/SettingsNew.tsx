/*
 * Keeps the state behind the account menu: who is signed in, which dialog is open and whether a
 * deletion is running. The menu reports presses through callbacks that set the open dialog, and
 * the dialog's confirmation starts signOut or the deletion.
 */
import { useEffect, useState } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { messageOf } from '@/api/answers';
import { useAction } from '@/components/async';
import { ProgressBar } from '@/components/spinners/ProgressBar';
import { AddressListModal } from '@/features/addresses/AddressListModal';
import { useGo } from '@/navigation/go';
import { showAlert } from '@/utils/toast';
import { AreYouSure, handleDeleteAccount, signOut } from '../leaving';
import { renewSecondaryProfile, useAccount } from '../useAccount';
import { NewProfileUI } from './NewProfileUI';

const showNotDeleted = (error: unknown) => showAlert(messageOf(error, 'We couldn’t delete your account. Please try again.'));

/** The account screen, opened by the "Profile" tab. */
export default function SettingsNew() {
  const go = useGo();
  // On each focus the balances are renewed after the token check, so the wallet tag in the menu
  // catches up with changes made on other screens.
  const loggedIn = useAccount(renewSecondaryProfile);
  const [open, setOpen] = useState<'addresses' | 'logout' | 'deletion'>();
  // The dialog gets deletion.run to start with, isBusy drives the progress bar below, and a
  // failure is shown through showNotDeleted.
  const deletion = useAction(handleDeleteAccount, showNotDeleted);
  useEffect(() => addPageOpenAnalytics('Settings'), []);

  const close = () => setOpen(undefined);
  const openNewAddress = () => {
    close();
    go.to('NewAddress');
  };

  // Stands after the hooks, which must run on each render. While the deletion runs, the bar
  // replaces menu and dialogs, so nothing can be pressed twice.
  if (deletion.isBusy) return <ProgressBar />;
  return (
    <>
      <NewProfileUI openAddress={() => setOpen('addresses')} logout={() => setOpen('logout')} deleteAccount={() => setOpen('deletion')} />
      <AddressListModal modalVisible={open === 'addresses'} {...{ loggedIn, close, openNewAddress }} />
      {open === 'logout' && <AreYouSure about="logout" onProceed={signOut} onClose={close} />}
      {open === 'deletion' && <AreYouSure about="deletion" onProceed={deletion.run} onClose={close} />}
    </>
  );
}
