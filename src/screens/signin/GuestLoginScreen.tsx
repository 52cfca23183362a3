import { LoginScreenNew } from '@/features/signin/LoginScreenNew';
import type { LoginScreenProps } from '@/features/signin/loginView';

export default function GuestLoginScreen({ navigation, route }: LoginScreenProps) {
  return <LoginScreenNew navigation={navigation} route={route} guestMode />;
}
