import { StyleSheet, View } from 'react-native';
import { useRemoteConfig } from '@/config/remoteConfig';
import { LoopingView } from '@/platform/LoopingView';
import { getDynamicWidth, width as windowWidth } from '@/utils/sizing';

const ROUND_MS = 3600;
/** The light crosses the button in the first quarter of each round, then stays out of sight. */
const PATH = [0, windowWidth, windowWidth, windowWidth, windowWidth];

/** A strip of light that sweeps over a button, unless remote configuration turns it off. */
export function Shine({ disabledBy }: { disabledBy: 'disable_checkout_animation' | 'disable_cart_shine_animation' }) {
  const moves = useRemoteConfig()[disabledBy] !== 'true';
  if (!moves) return null;
  return (
    <LoopingView translateX={PATH} duration={ROUND_MS} style={styles.path}>
      <View style={styles.strip} />
    </LoopingView>
  );
}

const styles = StyleSheet.create({
  path: { position: 'absolute', top: -20, left: -20, height: '200%', pointerEvents: 'none' },
  strip: { width: getDynamicWidth(8), height: '100%', backgroundColor: 'rgba(255,255,255,0.5)', transform: [{ rotate: '340deg' }] },
});
