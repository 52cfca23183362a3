import type { ReactNode } from 'react';
import { showShortMessage } from '@/platform/shortMessage';

/** Pale green, pale red, or the plain look of a system message. */
export type ToastLook = 'success' | 'failure' | 'plain';
export type ToastHandler = (message: string, look: ToastLook, extraContent?: ReactNode[]) => void;

/** The host that shows toasts. Until one registers, a toast is dropped. */
let handler: ToastHandler | null = null;

export function registerToastFunction(next: ToastHandler): void {
  handler = next;
}

export const showToast = (message: string, isSuccess: boolean, extraContent?: ReactNode[]): void =>
  handler?.(message, isSuccess ? 'success' : 'failure', extraContent);

/** Not in use. */
export const hideToast = (): void => showToast('', false);

/** Shows a toast. Can be called from anywhere. */
export const showAlert = (message = '', isSuccess = false): void => showToast(message, isSuccess);

/** A short message in the system's own look. */
export function showNativeAlert(message = ''): void {
  if (!showShortMessage(message)) handler?.(message, 'plain');
}
