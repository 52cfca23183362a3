import { customActionAlert } from '@/components/alerts';
import { go } from '@/navigation/go';
import { logout } from '@/storage/logout';
import { store } from '@/store';
import { MAIN, setSignedAction } from '@/store/actions';
import { texts } from '@/utils/texts';
import { GamesLogin } from './GamesLogin';
import { GuestLoginUI } from './GuestLoginUI';
import { LoginBottomSheetModal } from './LoginBottomSheetModal';
import { LoginUI } from './LoginUI';
import type { LoginScreenProps } from './loginView';
import { useSignIn } from './useSignIn';

const ask = (title: string, message: string, yes: string, onYes: () => void, no: string, onNo: () => void) =>
  customActionAlert(true, false, false, title, message, true, yes, true, no, false, onYes, onNo);

/** Signs a shopper in with a one-time password, in one of four looks. */
export function LoginScreenNew(props: LoginScreenProps) {
  const signIn = useSignIn(props);
  const { bottomSheetMode, gameMode, guestMode } = props;
  const Look = bottomSheetMode ? LoginBottomSheetModal : gameMode ? GamesLogin : guestMode ? GuestLoginUI : LoginUI;

  const goHome = () => {
    signIn.closeSignedIn();
    store.dispatch(setSignedAction(MAIN));
    go.toTop();
  };
  const signOut = () => {
    logout();
    signIn.say(texts.loginscreennew_loggedoutsuccessfully, true);
    signIn.closeSignedIn();
  };
  return (
    <>
      <Look {...signIn.view} />
      {signIn.warning &&
        ask(signIn.warning.title, signIn.warning.message, 'Yes', () => signIn.answerWarning(true), 'No', () => signIn.answerWarning(false))}
      {signIn.isSignedIn &&
        ask(texts.loginscreennew_loggedin, texts.loginscreennew_alreadyloggedin, texts.loginscreennew_go_home, goHome, texts.loginscreennew_logout, signOut)}
    </>
  );
}
