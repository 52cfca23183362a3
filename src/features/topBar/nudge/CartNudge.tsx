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

const markShown = () => CommonStateData.updateKey('cartNudgeClosed', true);

/** Hangs below the cart button for a while, once it knows what to say. */
export function CartNudge({ top, isHidden }: { top: number; isHidden: boolean }) {
  const [nudge, setNudge] = useState<Nudge | null>(null);
  useEffect(() => {
    let isMounted = true;
    const show = (chosen: Nudge | null) => {
      if (!isMounted || !chosen) return;
      setNudge(chosen);
      // Not called off with the bar: a nudge that was seen has had its turn.
      setTimeout(() => {
        markShown();
        setNudge(null);
      }, SHOWN_MS);
    };
    chooseNudge(store.getState().cart.items).then(show, () => undefined);
    return () => void (isMounted = false);
  }, []);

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
