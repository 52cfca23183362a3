import { useEffect, useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { useOpenedCode } from '@/components/async/useOpenedCode';
import { onceInSight } from '@/utils/appInSight';

const SLIDE_MS = 200;

const loadMenu = () => import('@/features/menu/DrawerModal');
const report = (action: 'open' | 'close') => sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'MenuAction', { action });

/** The state of the side menu, and its code once it was opened. Any change of `inFocus` closes it. */
export function useSideMenu(inFocus?: boolean) {
  const [isOpen, setOpen] = useState(false);
  const [focusBefore, setFocusBefore] = useState(inFocus);
  if (focusBefore !== inFocus) {
    setFocusBefore(inFocus);
    setOpen(false);
  }
  // Analytics expects a "close" whenever the menu is closed, also when the bar was just mounted.
  useEffect(() => {
    if (isOpen) return;
    const timer = setTimeout(() => onceInSight(() => report('close')), SLIDE_MS);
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
