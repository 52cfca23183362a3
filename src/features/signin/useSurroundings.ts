import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import { useScreenFocus } from '@/components/useScreenFocus';
import { backButton } from '@/platform/backButton';
import type { LoginScreenProps } from './loginView';
import { enterShop } from './onward';

type Events = {
  onKeyboardHidden: () => void;
  /** The shopper came to the screen, or back to it. */
  onFocus: () => void;
};

/** The keyboard, the back button and the screens above. */
export function useSurroundings({ bottomSheetMode, gameMode, guestMode }: LoginScreenProps, events: Events) {
  const [keyboardActive, setKeyboardActive] = useState(false);
  const isSeen = useScreenFocus();
  // A window takes the back button itself; a guest is in the shop already, and goes back as on any screen.
  const takesBack = isSeen && !bottomSheetMode && !gameMode && !guestMode;

  useEffect(() => {
    if (!takesBack) return;
    return backButton.on(() => {
      enterShop();
      return true;
    });
  }, [takesBack]);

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

  return { keyboardActive };
}
