import { useEffect, useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { useOpenedCode } from '@/components/async/useOpenedCode';

const SLIDE_MS = 200;

const loadMenu = () => import('@/features/menu/DrawerModal');
const report = (action: 'open' | 'close') => sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'MenuAction', { action });

/** Whether the side menu is open, and its code once it has been. Any change of `inFocus` closes it. */
export function useSideMenu(inFocus?: boolean) {
  const [isOpen, setOpen] = useState(false);
  const [focusBefore, setFocusBefore] = useState(inFocus);
  if (focusBefore !== inFocus) {
    setFocusBefore(inFocus);
    setOpen(false);
  }
  // The reports count a "close" whenever the menu rests out of sight, also under a bar that has just been drawn.
  useEffect(() => {
    if (isOpen) return;
    const timer = setTimeout(() => report('close'), SLIDE_MS);
    return () => clearTimeout(timer);
  }, [isOpen]);

  const hide = () => setOpen(false);
  const code = useOpenedCode(loadMenu, isOpen, hide);
  const show = (open: boolean) => {
    report(open ? 'open' : 'close');
    setOpen(open);
  };
  return { isOpen, Drawer: code?.DrawerModal, toggle: () => show(!isOpen), close: () => show(false), hide };
}
