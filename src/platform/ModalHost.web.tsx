import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Modal } from 'react-native';
import { browserHistory } from './browserHistory';
import type * as Phone from './ModalHost';
import { dropSecondTap } from './secondTap';

/**
 * Lets Escape and the browser's Back button, which counts as Escape, close a modal that is still fading in. The library
 * listens for the key only afterwards. Returns the modal's `onShow`.
 */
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
  // The library adds its own listener with the next render.
  return () => requestAnimationFrame(() => setFadedIn(true));
}

export const ModalHost: typeof Phone.ModalHost = function ModalHost({ visible, label, animationType, onClose, children }) {
  // Read before the content is rendered, as a field in it may take the focus at once.
  const [opener] = useState(() => document.activeElement as HTMLElement | null);
  useEffect(() => {
    // Even on the first screen, the browser's Back button must close the modal and not leave the shop.
    browserHistory.keep();
    return () =>
      queueMicrotask(() => {
        if (document.activeElement === document.body) opener?.focus({ preventScroll: true });
      });
  }, [opener]);
  useLayoutEffect(() => {
    if (!visible) return undefined;
    dropSecondTap();
    return dropSecondTap;
  }, [visible]);
  const onShow = useEarlyEscape(visible, onClose);

  return (
    <Modal visible={visible} aria-label={label} transparent animationType={animationType} onShow={onShow} onRequestClose={onClose}>
      {children}
    </Modal>
  );
};
