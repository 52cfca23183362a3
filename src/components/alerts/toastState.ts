import { useSyncExternalStore, type ReactNode } from 'react';
import type { ToastHandler, ToastLook } from '@/utils/toast';

type Toast = { message: string; look: ToastLook; extraContent: ReactNode[]; shownAt: number };
type ToastState = { toast: Toast | null; layers: readonly symbol[] };

let state: ToastState = { toast: null, layers: [] };
const listeners = new Set<() => void>();

function change(part: Partial<ToastState>) {
  state = { ...state, ...part };
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** A newer toast takes the place of the one that shows. */
export const handleToastMessage: ToastHandler = (message, look, extraContent = []) =>
  change({ toast: { message, look, extraContent, shownAt: Date.now() } });

/** Unless a newer toast has taken over. */
export function endToast(toast: Toast) {
  if (state.toast === toast) change({ toast: null });
}

/** Every open window brings a layer for toasts; the newest one draws them. */
export function addLayer(layer: symbol) {
  change({ layers: [...state.layers, layer] });
  return () => change({ layers: state.layers.filter((each) => each !== layer) });
}

/** The toast that this layer is to draw now. */
export const useToastOf = (layer: symbol): Toast | null => {
  const { toast, layers } = useSyncExternalStore(subscribe, () => state, () => state);
  return layers.at(-1) === layer ? toast : null;
};
