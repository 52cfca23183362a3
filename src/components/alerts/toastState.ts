import type { ReactNode } from 'react';
import { holder, useHeld } from '@/utils/holder';
import type { ToastHandler, ToastLook } from '@/utils/toast';

type Toast = { message: string; look: ToastLook; extraContent: ReactNode[]; shownAt: number };
type ToastState = { toast: Toast | null; layers: readonly symbol[] };

const state = holder<ToastState>({ toast: null, layers: [] });

/** A newer toast takes the place of the one that shows. */
export const handleToastMessage: ToastHandler = (message, look, extraContent = []) =>
  state.change({ toast: { message, look, extraContent, shownAt: Date.now() } });

/** Unless a newer toast has taken over. */
export function endToast(toast: Toast) {
  if (state.get().toast === toast) state.change({ toast: null });
}

/** Every open window brings a layer for toasts; the newest one draws them. */
export function addLayer(layer: symbol) {
  state.change({ layers: [...state.get().layers, layer] });
  return () => state.change({ layers: state.get().layers.filter((each) => each !== layer) });
}

/** The toast that this layer is to draw now. */
export const useToastOf = (layer: symbol): Toast | null => {
  const { toast, layers } = useHeld(state);
  return layers.at(-1) === layer ? toast : null;
};
