import { useEffect, useLayoutEffect, useState } from 'react';
import { Modal } from 'react-native';
import { browserBack } from './browserBack';
import type * as Phone from './ModalHost';

/** The first tap of two has closed the modal: the second was meant for it too, not for what lay below. */
function dropSecondTap(event: MouseEvent): void {
  if (event.detail < 2) return;
  event.stopPropagation();
  event.preventDefault();
}

export const ModalHost: typeof Phone.ModalHost = function ModalHost({ visible, label, animationType, onClose, children }) {
  // Read before the content is drawn: a field in it may take the focus at once.
  const [opener] = useState(() => document.activeElement as HTMLElement | null);
  useEffect(() => {
    // Also over the first screen, the browser's back button closes the modal and stays in the shop.
    browserBack.keep(true);
    return () =>
      queueMicrotask(() => {
        if (document.activeElement === document.body) opener?.focus({ preventScroll: true });
      });
  }, [opener]);
  useLayoutEffect(() => (visible ? () => addEventListener('click', dropSecondTap, { capture: true, once: true }) : undefined), [visible]);

  return (
    <Modal visible={visible} aria-label={label} transparent animationType={animationType} onRequestClose={onClose}>
      {children}
    </Modal>
  );
};
