/*
 * Draws a pressable card for one balance: an icon, a title, the value and an arrow on the first
 * line, then a subtitle and, if coins are about to expire, a warning. The caller formats the value
 * and decides what a press does.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { ChevronDownIcon } from '@/icons/features/navigation';
import { MUTED } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import type { PromoExpiry } from '../balances';
import { AMBER, ExpiryLine } from './ExpiryLine';

/**
 * `rightText` is finished text, so a currency sign or unit has to be part of it already.
 */
type WalletActionItemProps = PromoExpiry & { title: string; subTitle: string; rightText: string; leftIcon: ReactNode; onPress: () => void };

/** One balance on the wallet's summary. */
export const WalletActionItem = ({ title, subTitle, rightText, leftIcon, onPress, ...expiry }: WalletActionItemProps) => (
  <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.card, pressed && styles.pressed]}>
    <View style={styles.line}>
      {leftIcon}
      <AppText size={18} color="black" style={styles.title}>
        {title}
      </AppText>
      <AppText font="bold" size={16}>
        {rightText}
      </AppText>
      <View style={styles.turned}>
        <ChevronDownIcon clr="black" width={14} height={7} />
      </View>
    </View>
    <AppText line={19} color={MUTED}>
      {subTitle}
    </AppText>
    <ExpiryLine {...expiry} size={12} color={AMBER} />
  </Pressable>
);

/**
 * The title takes up the free width, which pushes the value and the arrow to the right edge. The
 * arrow is the downward chevron turned by 270 degrees clockwise, so it points to the right.
 */
const styles = StyleSheet.create({
  card: {
    gap: responsiveWidth(2),
    marginHorizontal: responsiveWidth(5),
    marginBottom: responsiveWidth(3),
    padding: responsiveWidth(4),
    borderRadius: 10,
    backgroundColor: 'white',
    boxShadow: '0 1px 8px rgba(0, 0, 0, 0.12)',
  },
  pressed: { opacity: 0.6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(2) },
  title: { flex: 1 },
  turned: { transform: [{ rotate: '270deg' }] },
});
