/*
 * Two banners about gold that share their look. One only passes a press on to its caller, while
 * the other keeps its own open state and explains the weight difference in a floating note beside
 * its icon.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { PressableFace } from '@/components/buttons/PressableFace';
import { SvgImage } from '@/components/SvgImage';
import { FloatingComp } from '@/components/tooltip/FloatingComp';
import { InfoIcon } from '@/components/tooltip/InfoIcon';
import { WEIGHT_NOTE } from '@/features/cards/weightNotes';
import { GREY, LIGHT_GOLD, PALE_ORANGE, PALE_PINK, SOFT_PINK, WINE } from '@/utils/colors';
import { SIDE } from '../look';
import { GOLD_COIN, SCALES } from '../pictures';

/**
 * The margins go to `outerStyle` and the row's layout to `style`, as the pressable face has an
 * outer and an inner part.
 */
export function GoldValueBanner({ onPress }: { onPress: () => void }) {
  return (
    <PressableFace gradientColors={[SOFT_PINK, PALE_PINK]} onPress={onPress} outerStyle={styles.place} style={styles.banner}>
      <SvgImage svg={GOLD_COIN} width={28} height={28} />
      <AppText font="demi" color={WINE}>
        Click to Know Your Gold Value
      </AppText>
    </PressableFace>
  );
}

/**
 * A press on any part of the notice opens the note, and a second press doesn't toggle it: only the
 * note's `onClose` sets the state back. The note is mounted just while it is open, so `visible`
 * can be constant. It finds its place through the ref on the icon, whose view has `collapsable`
 * off because Android may otherwise drop a plain wrapper from the native tree.
 */
export function GoldWeightNotice() {
  const icon = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable role="button" aria-expanded={isOpen} onPress={() => setOpen(true)} style={[styles.place, styles.banner, styles.notice]}>
        <SvgImage svg={SCALES} width={32} height={32} />
        <View>
          <View style={styles.title}>
            <AppText font="demi">Gold Weight Difference</AppText>
            <View ref={icon} collapsable={false} style={styles.upsideDown}>
              <InfoIcon width={16} height={16} />
            </View>
          </View>
          <AppText size={12} color={GREY}>
            Final Weight may Differ
          </AppText>
        </View>
      </Pressable>
      {isOpen && <FloatingComp visible icon={icon} text={WEIGHT_NOTE} bottomRight onClose={() => setOpen(false)} />}
    </>
  );
}

/**
 * `place` and `banner` are used by both banners, so a change to them moves both; `notice` adds
 * what only the second one has.
 */
const styles = StyleSheet.create({
  place: { marginHorizontal: SIDE, marginBottom: 12 },
  banner: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', gap: 10, padding: 10, borderRadius: 8 },
  notice: { borderWidth: 1, borderColor: LIGHT_GOLD, backgroundColor: PALE_ORANGE },
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  upsideDown: { transform: [{ rotate: '180deg' }] },
});
