import { Suspense, useState } from 'react';
import { ModalWindow } from '@/components/windows';
import { getCurrentRemoteConfig } from '../config/remoteConfig';
import type { GameCoupon } from './gameMessage';
import { LoginScreenNew } from './signIn';
import type { GenericWebViewProps } from './useGenericWebView';
import { WinningCouponComp } from './WinningCouponComp';

type LoginModalProps = Pick<GenericWebViewProps, 'navigation' | 'route'> & {
  visible?: boolean;
  couponData: GameCoupon;
  userLoggedIn?: boolean;
  onClose: () => void;
};

/** Shows a won coupon, after a sign-in unless the shopper is signed in or the server asks for none. */
export function LoginModal({ visible = false, couponData, userLoggedIn = false, onClose, navigation, route }: LoginModalProps) {
  const [needsSignIn, setNeedsSignIn] = useState(() => getCurrentRemoteConfig().disable_game_login !== 'yes');
  return (
    <ModalWindow visible={visible} onClose={onClose} animationType="none">
      {userLoggedIn || !needsSignIn ? (
        <WinningCouponComp couponData={couponData} onClose={onClose} />
      ) : (
        <Suspense>
          <LoginScreenNew gameMode couponData={couponData} onLoggedIn={() => setNeedsSignIn(false)} navigation={navigation} route={route} />
        </Suspense>
      )}
    </ModalWindow>
  );
}
