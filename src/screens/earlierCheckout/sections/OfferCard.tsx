/*
 * Draws the bordered box in which an offer is shown: a pressable head with icon, title and state
 * picture, then whatever the caller passes as children. The components hold no state, so what is
 * applied or open comes in as props and presses go back through callbacks. The frame and row
 * styles are exported, so a change to them also reaches other boxes built on them.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { ChevronDownIcon, RingTickDarkIcon } from '@/icons/features/navigation';
import { LINE } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

export const card = StyleSheet.create({
  frame: {
    marginHorizontal: getDynamicWidth(20),
    marginVertical: getDynamicWidth(12),
    paddingHorizontal: getDynamicWidth(14),
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 8,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 52 },
  grown: { flex: 1 },
});

type OfferCardProps = {
  testID: string;
  icon: string;
  title: string;
  isApplied: boolean;
  /**
   * If a caller leaves this out, the arrow is turned by 270 degrees, as for a closed box, and no
   * expanded state is passed on.
   */
  isOpen?: boolean;
  onPress?: () => void;
  children?: ReactNode;
};

/** The frame and head of the coupon's and the gift card's box. */
export const OfferCard = ({ icon, title, isApplied, isOpen, children, ...button }: OfferCardProps) => (
  <View style={card.frame}>
    <Pressable {...button} role="button" aria-expanded={isOpen} style={card.row}>
      <SvgImage svg={icon} width={25} height={25} />
      <AppText font="demi" style={card.grown}>
        {title}
      </AppText>
      {isApplied ? <RingTickDarkIcon /> : <ChevronDownIcon style={isOpen ? undefined : styles.turned} />}
    </Pressable>
    {children}
  </View>
);

/** What is applied, with a link that removes it. */
export const AppliedLine = ({ text, action, onRemove }: { text: string; action: string; onRemove?: () => void }) => (
  <View style={styles.applied}>
    <AppText size={13} style={styles.text}>
      {text}
    </AppText>
    <Pressable role="button" hitSlop={12} onPress={onRemove}>
      <AppText size={13} style={styles.link}>
        {action}
      </AppText>
    </Pressable>
  </View>
);

/**
 * The components above read these styles only when they render, after the module has run, so the
 * later declaration does no harm.
 */
const styles = StyleSheet.create({
  turned: { transform: [{ rotate: '270deg' }] },
  applied: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingBottom: getDynamicWidth(14) },
  text: { maxWidth: '60%' },
  link: { textDecorationLine: 'underline' },
});
