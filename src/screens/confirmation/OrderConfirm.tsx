import { useEffect } from 'react';
import { useLeaveGuard } from '@/components/useLeaveGuard';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { arrive } from './arrival';
import { OrderConfirmUi } from './OrderConfirmUi';

/** The order confirmation. Back leads to the home page, as the checkout is done. */
export default function OrderConfirm({ route }: ScreenProps<'OrderConfirm'>) {
  const go = useGo();
  useEffect(arrive, []);

  const goHome = () => go.to('Home');
  useLeaveGuard(true, goHome);

  return <OrderConfirmUi route={route} onContinue={goHome} />;
}
