import { Suspense, useState } from 'react';
import { ModalWindow } from '@/components/windows';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import type { GameCoupon } from './gameMessage';
import { LoginScreenNew } from './signIn';
import { WinningCouponComp } from './WinningCouponComp';

type LoginModalProps = {
  visible?: boolean;
  couponData: GameCoupon;
  userLoggedIn?: boolean;
  onClose: () => void;
};

/** Shows a coupon that was won in a game. A guest must sign in first, unless the server has turned that off. */
export function LoginModal({ visible = false, couponData, userLoggedIn = false, onClose }: LoginModalProps) {
  const [needsSignIn, setNeedsSignIn] = useState(() => getCurrentRemoteConfig().disable_game_login !== 'yes');
  if (!visible) return null;
  if (needsSignIn && !userLoggedIn) {
    // In game mode the sign-in has a modal of its own.
    return (
      <Suspense>
        <LoginScreenNew gameMode couponData={couponData} onLoggedIn={() => setNeedsSignIn(false)} onModalClose={onClose} />
      </Suspense>
    );
  }
  return (
    <ModalWindow visible label="Your coupon" onClose={onClose} animationType="none">
      <WinningCouponComp couponData={couponData} onClose={onClose} />
    </ModalWindow>
  );
}
