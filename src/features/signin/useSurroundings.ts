import { useEffect, useEffectEvent, useState } from 'react';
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
export function useSurroundings({ navigation, bottomSheetMode, gameMode }: LoginScreenProps, events: Events) {
  const [keyboardActive, setKeyboardActive] = useState(false);
  const isSeen = useScreenFocus();
  // A window takes the back button itself.
  const takesBack = isSeen && !bottomSheetMode && !gameMode;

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
  useEffect(() => navigation?.addListener('focus', () => focused()), [navigation]);

  return { keyboardActive };
}
