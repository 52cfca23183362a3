import type { ReactNode } from 'react';
import { holder, useHeld } from '@/utils/holder';
import type { ToastHandler, ToastLook } from '@/utils/toast';

type Toast = { message: string; look: ToastLook; extraContent: ReactNode[]; shownAt: number };
type ToastState = { toast: Toast | null; layers: readonly symbol[] };

const state = holder<ToastState>({ toast: null, layers: [] });

/** Shows a toast instead of the current one. */
export const handleToastMessage: ToastHandler = (message, look, extraContent = []) =>
  state.change({ toast: { message, look, extraContent, shownAt: Date.now() } });

/** Hides a toast, unless a newer one has replaced it. */
export function endToast(toast: Toast) {
  if (state.get().toast === toast) state.change({ toast: null });
}

/** Each open modal adds a layer for toasts, and only the newest layer shows them. */
export function addLayer(layer: symbol) {
  state.change({ layers: [...state.get().layers, layer] });
  return () => state.change({ layers: state.get().layers.filter((each) => each !== layer) });
}

/** The toast that this layer must show now, if any. */
export const useToastOf = (layer: symbol): Toast | null => {
  const { toast, layers } = useHeld(state);
  return layers.at(-1) === layer ? toast : null;
};
