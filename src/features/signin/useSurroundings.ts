import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import { useScreenFocus } from '@/components/useScreenFocus';
import { backButton } from '@/platform/backButton';
import type { LoginScreenProps } from './loginView';
import { enterShop } from './onward';

type Events = {
  onKeyboardHidden: () => void;
  /** Called whenever the screen gets the focus. */
  onFocus: () => void;
};

/** Follows the keyboard, the back button and the focus of the screen. */
export function useSurroundings({ bottomSheetMode, gameMode, guestMode }: LoginScreenProps, events: Events) {
  const [keyboardActive, setKeyboardActive] = useState(false);
  const isSeen = useScreenFocus();
  // A modal handles the back button itself. A guest is already in the shop and goes back as on any other screen.
  const handlesBack = isSeen && !bottomSheetMode && !gameMode && !guestMode;

  useEffect(() => {
    if (!handlesBack) return;
    return backButton.on(() => {
      enterShop();
      return true;
    });
  }, [handlesBack]);

  const hidden = useEffectEvent(events.onKeyboardHidden);
  useEffect(() => {
    if (!isSeen) return;
    const show = Keyboard.addListener('keyboardDidShow', () => setKeyboardActive(true));
    const hide = Keyboard.addListener('keyboardDidHide', () => {
      setKeyboardActive(false);
      hidden();
    });
    return () => {
      show.remove();
      hide.remove();
    };
  }, [isSeen]);

  const focused = useEffectEvent(events.onFocus);
  const screen = useContext(NavigationContext);
  useEffect(() => screen?.addListener('focus', () => focused()), [screen]);

  return { keyboardActive, isSeen };
}
