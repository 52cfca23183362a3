import { LoginScreenNew } from './LoginScreenNew';
import type { LoginScreenProps } from './loginView';

export default function GuestLoginScreen({ navigation, route }: LoginScreenProps) {
  return <LoginScreenNew navigation={navigation} route={route} guestMode />;
}
