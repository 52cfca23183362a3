import { useEffect } from 'react';
import { onceInSight } from '@/utils/appInSight';
import { registerToastFunction } from '@/utils/toast';
import { ToastLayer } from './ToastLayer';
import { handleToastMessage } from './toastState';

/** Shows the app's toasts. Rendered once, above all screens. */
export function CustomToast() {
  useEffect(() => registerToastFunction((...toast) => void onceInSight(() => handleToastMessage(...toast))), []);
  return <ToastLayer />;
}
