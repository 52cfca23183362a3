/** Shared by the steps of a claim. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { GenericButton, type GenericButtonProps } from '@/components/buttons';
import { SimpleHeader } from '@/components/headers';
import { CachedImage } from '@/components/pictures/CachedImage';
import { OrderedVariant } from '@/features/orders/OrderedVariant';
import { FieldScroll } from '@/platform/keyboard';
import { PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import type { ClaimLine } from '../claim';

/**
 * Measured once, when the module loads, so a later change of the window's width doesn't reach it.
 * StepBody also uses it as the clearance of its FieldScroll, so a change here moves more than the
 * side padding.
 */
export const SIDE = getDynamicWidth(20);
export const GAP = getDynamicWidth(14);

/**
 * The back button depends on `onBack` alone: a step that leaves it out gets a header that can only
 * be closed.
 */
export const StepHeader = ({ title, onBack, onClose }: { title?: string; onBack?: () => void; onClose: () => void }) => (
  <View style={styles.header}>
    <SimpleHeader title={title} showBack={!!onBack} onPress={onBack} showClose close={onClose} />
  </View>
);

/** The part between the header and the button, which scrolls. */
export const StepBody = ({ children }: { children: ReactNode }) => (
  <FieldScroll clearance={SIDE} style={styles.scroll} contentContainerStyle={styles.body}>
    {children}
  </FieldScroll>
);

/**
 * The test ID, colours and style come after the spread, so a caller can't replace them. `disabled`
 * is taken out by name because it also picks the background: the appended 80 is a hex alpha of 128
 * out of 255, about half opaque, which needs PINK to be a six-digit hex colour.
 */
export const StepButton = ({ title = 'Next', disabled, ...button }: GenericButtonProps) => (
  <GenericButton
    {...{ title, disabled, ...button }}
    testID="claim_next_button"
    textColor="white"
    backgroundColor={disabled ? `${PINK}80` : PINK}
    borderRadius={6}
    customStyles={styles.button}
  />
);

/** The piece that a step is about. */
export const LineSummary = ({ item, children }: { item: ClaimLine; children?: ReactNode }) => (
  <View style={styles.line}>
    <CachedImage uri={item.src} style={styles.picture} />
    <View style={styles.words}>
      <AppText size={15} line={20} numberOfLines={2}>
        {item.title}
      </AppText>
      <OrderedVariant {...item} productId={item.id} />
      <AppText font="demi" size={16}>{`₹ ${item.price ?? ''}`}</AppText>
      {children}
    </View>
  </View>
);

const PICTURE = getDynamicWidth(76);

/**
 * SIDE, GAP and PICTURE are read as soon as this runs, so they have to be declared above it; the
 * components read `styles` only when they render. With `flexGrow: 0` the scrolling part is no
 * taller than its content, and `flexShrink: 1` lets it give way to the button when space is short.
 */
const styles = StyleSheet.create({
  header: { paddingBottom: GAP },
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { gap: GAP, paddingHorizontal: SIDE, paddingVertical: 4 },
  button: { paddingHorizontal: SIDE, paddingVertical: GAP },
  line: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: GAP },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 8 },
  words: { flexShrink: 1, gap: 4 },
});
