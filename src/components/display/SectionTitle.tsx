/*
 * Draws a section's title as a level 2 heading on a coloured band, gold for loyalty and pink
 * otherwise.
 */
import { StyleSheet, Text } from 'react-native';
import { LinearGradient } from '@/platform/LinearGradient';
import { SOFT_PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

/**
 * An opacity of 0.7 lets the background behind the band show through.
 */
const GOLD = ['rgba(255, 211, 133, 0.7)', 'rgba(203, 160, 90, 0.7)'] as const;
/**
 * Two equal stops give a flat colour, so both variants can share the same gradient component.
 */
const PINK = [SOFT_PINK, SOFT_PINK] as const;

/** The heading band of a section of the cart, the checkout or a sheet. */
export function SectionTitle({ title = '', isLoyalty = false }: { title?: string; isLoyalty?: boolean }) {
  return (
    <LinearGradient colors={isLoyalty ? GOLD : PINK} style={styles.band}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  band: { paddingHorizontal: responsiveWidth(5), paddingVertical: responsiveWidth(3) },
  title: { fontFamily: 'demi', fontSize: getDynamicWidth(16), color: 'black' },
});
