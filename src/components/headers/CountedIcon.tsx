/*
 * Draws a header icon in a button and, while the count is above zero, a badge over its top right
 * corner. The caller supplies the icon and the count. A wishlist badge is a still disc, while for
 * a cart the remote config chooses between that and an animated circle.
 */
import { type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useRemoteConfig } from '@/config/remoteConfig';
import { isTablet } from '@/platform/device';
import { LIGHT_PINK } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { AnimatedCircle, COUNT_SIZE } from '../timers/AnimatedCircle';
import { HeaderButton } from './HeaderButton';

/**
 * Never below 14: a scaled height of 12 gives 14, one of 18 stays 18.
 */
const SIZE = Math.max(14, getDynamicHeight(16));

function CartCount({ count }: { count: number }) {
  // The setting is compared as text, so a missing value or a boolean false gives the still disc.
  const moves = useRemoteConfig().disable_cart_animation === 'false';
  return moves ? <AnimatedCircle size={SIZE} fill={LIGHT_PINK} count={count} /> : <Count count={count} />;
}

const Count = ({ count }: { count: number }) => (
  <View style={styles.disc}>
    <Text style={styles.count} maxFontSizeMultiplier={1.2}>
      {count}
    </Text>
  </View>
);

type CountedIconProps = { kind: 'Wishlist' | 'Cart'; count: number; testID: string; onPress: () => void; children: ReactNode };

/** An icon of the header with the number of things behind it. */
export function CountedIcon({ kind, count, testID, onPress, children }: CountedIconProps) {
  // A count of 3 is read as "Cart, 3", a count of 0 as "Cart". The test `count > 0` yields a
  // boolean, so no bare 0 lands outside a `Text`.
  return (
    <HeaderButton label={count > 0 ? `${kind}, ${count}` : kind} onPress={onPress} testID={testID} style={styles.button}>
      <View>
        {children}
        {count > 0 && <View style={styles.badge}>{kind === 'Cart' ? <CartCount count={count} /> : <Count count={count} />}</View>}
      </View>
    </HeaderButton>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    padding: isTablet ? responsiveWidth(2.5) : 0,
  },
  badge: { position: 'absolute', top: -5, right: -5, zIndex: 1 },
  disc: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, alignItems: 'center', justifyContent: 'center', backgroundColor: LIGHT_PINK },
  count: { fontFamily: 'demi', fontSize: COUNT_SIZE, lineHeight: getDynamicWidth(13), color: 'white' },
});
