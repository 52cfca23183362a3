import { useEffect } from 'react';
import { registerToastFunction } from '@/utils/toast';
import { ToastLayer } from './ToastLayer';
import { handleToastMessage } from './toastState';

/** The app's toast host. It stands once, above all screens. */
export function CustomToast() {
  useEffect(() => registerToastFunction(handleToastMessage), []);
  return <ToastLayer />;
}
