import { StyleSheet, View } from 'react-native';
import { useCode } from '@/components/async/useCode';
import type { Offer } from './useOfferBar';

const loadStrip = () => import('./NewOfferSectionComp');

/** Covers the bottom of its parent view. Render it after the page's content, in the view above the tab bar. */
export function OfferBar({ offers }: { offers: Offer[] }) {
  const isShown = offers.length > 0;
  const strip = useCode(loadStrip, isShown);
  if (!isShown || !strip) return null;
  return (
    <View style={styles.foot}>
      <strip.NewOfferSectionComp offers={offers} />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 1000, overflow: 'hidden', pointerEvents: 'box-none' },
});
