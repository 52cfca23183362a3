/*
 * Chooses a reminder for the cart on mount, shows it for ten seconds and then records that it was
 * shown. The cart is read from the store once, so later changes to it don't alter the text.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { CommonStateData } from '@/config/commonState';
import { FadeInView } from '@/platform/FadeInView';
import { store } from '@/store';
import { responsiveWidth } from '@/utils/sizing';
import { chooseNudge, type Nudge } from './chooseNudge';
import { NudgeBubble } from './NudgeBubble';

const SHOWN_MS = 10_000;

/**
 * chooseNudge and HeaderNudge look at this flag before they offer a reminder.
 */
const markShown = () => CommonStateData.updateKey('cartNudgeClosed', true);

/** A reminder below the cart button, shown for ten seconds once its text is chosen. */
export function CartNudge({ top, isHidden }: { top: number; isHidden: boolean }) {
  const [nudge, setNudge] = useState<Nudge | null>(null);
  useEffect(() => {
    let isMounted = true;
    const show = (chosen: Nudge | null) => {
      if (!isMounted || !chosen) return;
      setNudge(chosen);
      // Not cleared on unmount: a reminder that was seen isn't shown again.
      setTimeout(() => {
        // Also runs after a press has closed the reminder; both calls then repeat what is already
        // so.
        markShown();
        setNudge(null);
      }, SHOWN_MS);
    };
    // A failed stock check shows nothing and leaves the flag unset.
    chooseNudge(store.getState().cart.items).then(show, () => undefined);
    return () => void (isMounted = false);
  }, []);

  // Being hidden stops the drawing alone: the ten seconds run on meanwhile.
  if (!nudge || isHidden) return null;
  const close = () => {
    setNudge(null);
    markShown();
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'CartNudgeClosed');
  };
  return (
    <FadeInView duration={250} style={[styles.place, { top }]}>
      <NudgeBubble nudge={nudge} onPress={close} />
    </FadeInView>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: responsiveWidth(2), zIndex: 1 },
});
