import { useEffect } from 'react';
import { registerToastFunction } from '@/utils/toast';
import { ToastLayer } from './ToastLayer';
import { handleToastMessage } from './toastState';

/** Shows the app's toasts. Rendered once, above all screens. */
export function CustomToast() {
  useEffect(() => registerToastFunction(handleToastMessage), []);
  return <ToastLayer />;
}
