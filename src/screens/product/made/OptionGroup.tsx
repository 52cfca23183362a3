/*
 * Renders one group of options as a heading over a horizontal row of radio buttons. It keeps no
 * record of the selection: the parent passes in the chosen value and a function that gives each
 * option's status, and a press only reports the value back. Each option's face combines that
 * status with the page's stock figures to decide on its colour, a low-stock warning and a badge.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { MtoGroup, MtoGroupOption } from '@/api/personalisation';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { useRemoteConfig } from '@/config/remoteConfig';
import { getTopPickBgSvg } from '@/icons/library/offers';
import { LinearGradient } from '@/platform/LinearGradient';
import { DARK_GREEN, LINE, MUTED, PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { chooser } from '../choosers/chooserStyles';
import { usePageState } from '../page';
import { RingSizeGuideNewModal } from '../ringSize/RingSizeGuideNewModal';

/**
 * `chosen` is compared with each option's `value`, not its label. If it is undefined or matches
 * none, no option is marked.
 */
type OptionGroupProps = { group: MtoGroup; chosen?: string; statusOf: (option: MtoGroupOption) => string; onSelect: (value: string) => void };

/**
 * Both states are gradients, the plain one with two equal colours, so the same component stays
 * mounted when an option is selected and only its colours change.
 */
const CHOSEN = ['#FFE9EE', '#FFF7E8'] as const;
const PLAIN = ['white', 'white'] as const;
/**
 * Shared by the picture and the box around it, so the two keep the same size.
 */
const BADGE = { width: 56, height: 16 };

function OptionFace({ type, label, status, isChosen }: { type: string; label: string; status: string; isChosen: boolean }) {
  // The count is 0 unless stock is strictly below the threshold. With a threshold of 5, a quantity
  // of 3 gives 3 and a quantity of 5 gives 0, which turns off both the warning and the badge.
  const hurryUpCount = usePageState(({ stock }) => (stock.activeQuantity < stock.hurryUpThreshold ? stock.activeQuantity : 0));
  const showsTopPick = useRemoteConfig().show_mto_top_pick_tag === 'yes';
  // This matches the exact text that `getStatusText` returns. If the wording changes there, it
  // must change here too, or the green colour, the warning and the badge all disappear.
  const isInStock = status === 'In Stock';
  const isScarce = isInStock && hurryUpCount > 0;
  // Scarce stock is shown once per kind of group: as "Only 3 left" on a colour, and as the badge
  // on a metal. Sizes show neither.
  const warns = isScarce && type === 'color';
  return (
    <>
      <LinearGradient colors={isChosen ? CHOSEN : PLAIN} style={[styles.option, isChosen && styles.chosen]}>
        <AppText font="demi" size={type === 'color' ? 13 : 16} line={20}>
          {label}
        </AppText>
        <AppText size={11} color={warns ? PINK : isInStock ? DARK_GREEN : MUTED}>
          {warns ? `Only ${hurryUpCount} left` : status}
        </AppText>
      </LinearGradient>
      {isScarce && type === 'metal' && showsTopPick && (
        <View style={styles.badge}>
          <SvgImage svg={getTopPickBgSvg()} {...BADGE} style={StyleSheet.absoluteFill} />
          <AppText font="demi" size={9} color="white" style={styles.badgeText}>
            Top Pick
          </AppText>
        </View>
      )}
    </>
  );
}

function SizeGuide() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable role="button" hitSlop={12} onPress={() => setOpen(true)}>
        <AppText style={chooser.link}>Size Guide</AppText>
      </Pressable>
      <RingSizeGuideNewModal isVisible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

/** The options of one kind, such as the metals. The row is scrolled to the default option at first. */
export function OptionGroup({ group: { type, title, options = [] }, chosen, statusOf, onSelect }: OptionGroupProps) {
  const row = useRef<ScrollView>(null);
  // Leaves a margin before the option so that part of its neighbour can show. With a margin of 30,
  // an option at 300 scrolls to 270 and one at 10 stays at 0. It is called from the default
  // option's layout event, because the position isn't known before then.
  const initiateScroll = (x: number) => row.current?.scrollTo({ x: Math.max(0, x - responsiveWidth(8)), animated: false });
  return (
    <View role="radiogroup" aria-label={title}>
      <View style={[chooser.heading, styles.heading]}>
        <AppText role="heading" font="demi" size={15}>
          {title}
        </AppText>
        {type === 'size' && <SizeGuide />}
      </View>
      <ScrollView ref={row} horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={chooser.row}>
        {options.map((option) => (
          <Pressable
            key={option.value}
            role="radio"
            aria-checked={option.value === chosen}
            onPress={() => onSelect(option.value)}
            onLayout={option.is_default ? ({ nativeEvent }) => initiateScroll(nativeEvent.layout.x) : undefined}>
            <OptionFace type={type} label={option.label} status={statusOf(option)} isChosen={option.value === chosen} />
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The badge is placed outside the option's top left corner by negative offsets, so it takes no
 * room in the row.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  option: { minWidth: responsiveWidth(24), alignItems: 'center', gap: 2, padding: 9, borderWidth: 1, borderColor: LINE, borderRadius: 10 },
  chosen: { borderColor: PINK },
  badge: { ...BADGE, position: 'absolute', top: -7, left: -3, alignItems: 'center', justifyContent: 'center' },
  badgeText: { zIndex: 1, paddingRight: 8 },
});
