/*
 * Chooses the layout of the sign-in and puts its dialogs on top. useSignIn holds the state above
 * the layouts, so whichever is shown gets the same `view`. The warning and the notice for a
 * shopper who is already signed in depend on separate flags of that hook, and their answers go
 * back to it.
 */
import { Confirm } from '@/components/alerts/Confirm';
import { go } from '@/navigation/go';
import { logout } from '@/shopper/logout';
import { store } from '@/store';
import { MAIN, setSignedAction } from '@/store/actions';
import { texts } from '@/utils/texts';
import { GamesLogin } from './GamesLogin';
import { GuestLoginUI } from './GuestLoginUI';
import { LoginBottomSheetModal } from './LoginBottomSheetModal';
import { LoginUI } from './LoginUI';
import type { LoginScreenProps } from './loginView';
import { useSignIn } from './useSignIn';

/** Signs a shopper in with a one-time password, in one of four variants. */
export function LoginScreenNew(props: LoginScreenProps) {
  const signIn = useSignIn(props);
  const { bottomSheetMode, gameMode, guestMode } = props;
  // The order settles conflicts: bottomSheetMode wins over gameMode, and gameMode over guestMode.
  // With none of them set, the full page is shown.
  const Variant = bottomSheetMode ? LoginBottomSheetModal : gameMode ? GamesLogin : guestMode ? GuestLoginUI : LoginUI;

  // Closes the notice before the store and the navigation change.
  const goHome = () => {
    signIn.closeSignedIn();
    store.dispatch(setSignedAction(MAIN));
    go.toTop();
  };
  // Logs out, reports it, then closes the notice. Unlike goHome, it doesn't navigate.
  const signOut = () => {
    logout();
    signIn.showMessage(texts.loginscreennew_loggedoutsuccessfully, true);
    signIn.closeSignedIn();
  };
  return (
    <>
      <Variant {...signIn.view} />
      {signIn.warning && (
        <Confirm
          title={signIn.warning.title}
          message={signIn.warning.message}
          yes={['Yes', () => signIn.answerWarning(true)]}
          no={['No', () => signIn.answerWarning(false)]}
        />
      )}
      {signIn.isSignedIn && (
        <Confirm
          title={texts.loginscreennew_loggedin}
          message={texts.loginscreennew_alreadyloggedin}
          yes={[texts.loginscreennew_go_home, goHome]}
          no={[texts.loginscreennew_logout, signOut]}
        />
      )}
    </>
  );
}
