/*
 * Renders the shared login screen in guest mode, passing its route through.
 */
import { LoginScreenNew } from '@/features/signin/LoginScreenNew';
import type { LoginScreenProps } from '@/features/signin/loginView';

export default function GuestLoginScreen({ route }: LoginScreenProps) {
  return <LoginScreenNew route={route} guestMode />;
}
