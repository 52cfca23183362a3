import { useEffect } from 'react';
import { onceInSight } from '@/utils/appInSight';
import { registerToastFunction, type ToastHandler } from '@/utils/toast';
import { ToastLayer } from './ToastLayer';
import { handleToastMessage } from './toastState';

/** Toasts that come while the loader covers the first screen appear after it. */
const showOnceInSight: ToastHandler = (...toast) => void onceInSight(() => handleToastMessage(...toast));

/** Shows the app's toasts. Rendered once, above all screens. */
export function CustomToast() {
  useEffect(() => registerToastFunction(showOnceInSight), []);
  return <ToastLayer />;
}
