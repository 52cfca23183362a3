import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Modal } from 'react-native';
import { browserHistory } from './browserHistory';
import type * as Phone from './ModalHost';

/** The first tap of two has closed the modal: the second was meant for it too, not for what lay below. */
function dropSecondTap(event: MouseEvent): void {
  if (event.detail < 2) return;
  event.stopPropagation();
  event.preventDefault();
}

/** The modal itself hears Escape, for which the browser's back button stands too, only once it has faded in. Gives what is told of that. */
function useEarlyEscape(visible: boolean, onClose: () => void): () => void {
  const [hasFadedIn, setFadedIn] = useState(false);
  if (hasFadedIn && !visible) setFadedIn(false);
  const close = useEffectEvent(onClose);
  useLayoutEffect(() => {
    if (!visible || hasFadedIn) return;
    const onRelease = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      event.stopImmediatePropagation();
      close();
    };
    addEventListener('keyup', onRelease, true);
    return () => removeEventListener('keyup', onRelease, true);
  }, [visible, hasFadedIn]);
  // The modal's own listener comes with its next drawing.
  return () => requestAnimationFrame(() => setFadedIn(true));
}

export const ModalHost: typeof Phone.ModalHost = function ModalHost({ visible, label, animationType, onClose, children }) {
  // Read before the content is drawn: a field in it may take the focus at once.
  const [opener] = useState(() => document.activeElement as HTMLElement | null);
  useEffect(() => {
    // Also over the first screen, the browser's back button closes the modal and stays in the shop.
    browserHistory.keep();
    return () =>
      queueMicrotask(() => {
        if (document.activeElement === document.body) opener?.focus({ preventScroll: true });
      });
  }, [opener]);
  useLayoutEffect(() => (visible ? () => addEventListener('click', dropSecondTap, { capture: true, once: true }) : undefined), [visible]);
  const onShow = useEarlyEscape(visible, onClose);

  return (
    <Modal visible={visible} aria-label={label} transparent animationType={animationType} onShow={onShow} onRequestClose={onClose}>
      {children}
    </Modal>
  );
};
