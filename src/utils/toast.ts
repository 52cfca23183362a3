import type { ReactNode } from 'react';

export type ToastHandler = (message: string, isSuccess: boolean, extraContent?: ReactNode[]) => void;

/** The host that shows toasts now. Until one registers, a toast is dropped. */
let handler: ToastHandler | null = null;

export function registerToastFunction(next: ToastHandler): void {
  handler = next;
}

export const showToast: ToastHandler = (message, isSuccess, extraContent) => handler?.(message, isSuccess, extraContent);

export const hideToast = (): void => handler?.('', false);

/** The way to tell the shopper something in passing, from anywhere. */
export const showAlert = (message = '', isSuccess = false): void => showToast(message, isSuccess);
