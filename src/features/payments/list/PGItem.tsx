/*
 * Draws a payment method that has nothing to unfold, as a row with a radio button, and the small
 * note below a row, which `PaymentAccordion` uses too. The row holds no state: the caller says
 * whether it is `active`, and a press only calls `setActive`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { RadioPicture } from '@/components/choices/RadioButton';
import { FAINT, GREY, INK, MIST } from '@/utils/colors';
import { GAP, GUTTER, list } from './styles';

/** The grey label below a row. */
export const DeliveryNote = ({ text }: { text?: string }) =>
  text ? (
    <AppText size={12} color={GREY} style={styles.note}>
      {text}
    </AppText>
  ) : null;

type PGItemProps = {
  icon: ReactNode;
  title: string;
  active: boolean;
  setActive: () => void;
  /**
   * Presses are ignored, and the title, icon and radio button turn pale. `description` keeps its
   * colour, so a reason given there stays readable.
   */
  disabled?: boolean;
  description?: string;
  /**
   * Goes to `DeliveryNote`, which draws nothing for a missing or empty text.
   */
  deliverySpeed?: string;
  /** Shown before the radio button. */
  tag?: ReactNode;
};

/** A payment method that is one row of the list. */
export function PGItem({ icon, title, active, setActive, disabled = false, description, deliverySpeed, tag }: PGItemProps) {
  return (
    <View style={list.ruled}>
      <Pressable
        role="radio"
        aria-checked={active}
        disabled={disabled}
        onPress={setActive}
        style={({ pressed }) => [list.row, pressed && list.pressed]}>
        <View style={disabled && styles.off}>{icon}</View>
        <View style={[list.texts, styles.texts]}>
          <AppText size={16} color={disabled ? FAINT : INK}>
            {title}
          </AppText>
          {!!description && (
            <AppText size={12} color={GREY}>
              {description}
            </AppText>
          )}
        </View>
        {tag}
        <View style={disabled && styles.off}>
          <RadioPicture active={active} />
        </View>
      </Pressable>
      <DeliveryNote text={deliverySpeed} />
    </View>
  );
}

/**
 * `alignSelf` keeps the grey note as wide as its text instead of the whole row.
 */
const styles = StyleSheet.create({
  texts: { paddingVertical: GAP },
  off: { opacity: 0.35 },
  note: {
    alignSelf: 'flex-start',
    marginHorizontal: GUTTER,
    marginBottom: GAP,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: MIST,
  },
});
