/*
 * Lets the shopper pick filter chips and passes the resulting filter to the listing through
 * `handleShowProducts`. Two lists of titles are at work: those the listing is filtered by now
 * (`initialNewFilterState`) and those that are ticked. A chip looks selected if it is in either of
 * them. Ticking waits for the button, whereas removing an applied chip or clearing all takes
 * effect at once.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { GenericButton } from '@/components/buttons';
import { SvgImage } from '@/components/SvgImage';
import { getFilterSvgXml } from '@/icons/library/controls';
import { LinearGradient } from '@/platform/LinearGradient';
import { INK, LINE, PALE_PINK, PAPER, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { filterOf, type StripFilter } from './filterStrip';
import type { SectionHost } from './host';
import { QuickFilter } from './QuickFilter';
import { edgeToEdge } from './SectionFrame';
import { getSectionStyles, optionsOf, records } from './sectionStyles';
import type { DynamicSection } from './types';

type CollectionPageFilterProps = Pick<SectionHost, 'handleShowProducts' | 'initialNewFilterState' | 'stripTicks'> & { data: DynamicSection };

/**
 * One shared array, so the fallback stays the same value from render to render. It must not be
 * changed in place.
 */
const NONE: string[] = [];

/**
 * Filter chips among the products of a listing. "Show Products" applies the selected ones, and they stay selected as long as the listing
 * is filtered by them.
 */
export function CollectionPageFilter({ data, handleShowProducts, initialNewFilterState, stripTicks }: CollectionPageFilterProps) {
  const [ownTicks, setOwnTicks] = useState(NONE);
  // The ticks live in the host if it passes `stripTicks`, otherwise in this component. The own
  // state is created in both cases, as a hook can't be called conditionally.
  const { titles: ticked, change: tick } = stripTicks ?? { titles: ownTicks, change: setOwnTicks };
  const applied = initialNewFilterState ?? NONE;
  // Applied ['Gold'] and ticked ['Gold', 'Rings'] give ['Gold', 'Rings']: the set removes the
  // title that is in both lists.
  const chosen = [...new Set([...applied, ...ticked])];
  const { filters } = optionsOf(data);
  const chips = records<StripFilter>(filters);

  // `isEmpty` tells the host that no filter is left. If the section's filters aren't a list, the
  // host isn't called at all.
  const show = (titles: string[], isEmpty = false) => {
    if (Array.isArray(filters)) handleShowProducts?.(filterOf(chips, titles), titles, isEmpty);
  };
  // Chips are known by their titles alone, so two chips with the same title are selected together.
  const press = (title: string) => {
    const without = (titles: string[]) => titles.filter((other) => other !== title);
    tick(chosen.includes(title) ? without(ticked) : [...ticked, title]);
    // Only the applied titles are sent here; chips that are merely ticked keep waiting for the
    // button. With 'Gold' applied and 'Rings' ticked, pressing 'Gold' sends an empty list with
    // `isEmpty` true, and 'Rings' stays selected.
    if (applied.includes(title)) show(without(applied), applied.length === 1);
  };
  // Both lists have to be emptied: the ticks here, the applied titles by the host. Otherwise the
  // chips in the other list would still look selected.
  const clear = () => {
    tick(NONE);
    show(NONE, true);
  };

  const isAny = chosen.length > 0;
  const spacing = getSectionStyles(data);
  // The strip has the section's padding, and the row of chips gets its styles from the same
  // spacing so that it can scroll through to the edges.
  const { row, content } = edgeToEdge(spacing);
  return (
    <LinearGradient colors={[PALE_PINK, '#FFFFFF']} style={[styles.strip, spacing]}>
      <View style={styles.head}>
        <SvgImage svg={getFilterSvgXml()} width={responsiveWidth(5)} height={responsiveWidth(5)} />
        <Text role="heading" aria-level={2} style={styles.title}>
          {data.title}
        </Text>
        {isAny && (
          <Pressable role="button" onPress={clear} hitSlop={14}>
            <Text style={styles.clear}>Clear all</Text>
          </Pressable>
        )}
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={row}
        contentContainerStyle={[styles.chips, content]}>
        {chips.map(({ title = '' }, index) => (
          <QuickFilter key={index} title={title} enabled={chosen.includes(title)} showClose={false} look="strip" onPress={() => press(title)} />
        ))}
      </ScrollView>
      <GenericButton
        title="Show Products"
        onPress={() => show(chosen)}
        disabled={!isAny}
        backgroundColor={isAny ? PINK : LINE}
        textColor={isAny ? PAPER : '#B5B5B5'}
        borderRadius={8}
        customStyles={styles.action}
        customTextStyles={styles.actionText}
      />
    </LinearGradient>
  );
}

/**
 * The title takes the free width of the head, which pushes "Clear all" to the right end.
 */
const styles = StyleSheet.create({
  strip: { gap: getDynamicWidth(14) },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontFamily: 'demi', fontSize: getDynamicWidth(16), color: INK },
  clear: { fontFamily: 'reg', fontSize: getDynamicWidth(14), textDecorationLine: 'underline', color: INK },
  chips: { gap: responsiveWidth(2) },
  action: { alignSelf: 'center' },
  actionText: { marginHorizontal: getDynamicWidth(28), marginVertical: getDynamicWidth(12), fontSize: getDynamicWidth(14) },
});
