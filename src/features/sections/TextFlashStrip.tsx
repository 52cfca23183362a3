/*
 * Shows a bar of announcements that take turns, each fading in and staying for its own time.
 * `useShown` keeps the current index and a timer for the next one; `Strip` draws that item, as
 * styled runs or as one plain line depending on the section's type, and opens and reports its
 * target on a press. The timer stops while another screen covers this one. `TextFlashStrip` is the
 * entrance and draws nothing unless the section has a list of items.
 */
import { Fragment, useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { useScreenFocus } from '@/components/useScreenFocus';
import { openTarget } from '@/navigation/openTarget';
import { FadeInView } from '@/platform/FadeInView';
import { getGradientColors } from '@/utils/lists';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { showingTimes, nextShown } from './announcements';
import { reportTarget } from './openAndReport';
import { getSectionStyles, optionsOf, records, wholeNumber } from './sectionStyles';
import type { DynamicSection, DynamicSectionItem, RichRun } from './types';

const FADE_MS = 250;

/**
 * In unscaled units, so that `ProComp` can add 4 for its line height before scaling.
 */
const textSize = ({ font_size }: DynamicSectionItem) => wholeNumber(font_size, 14);

/** An announcement whose parts have their own styles. */
export function ProComp({ item }: { item?: DynamicSectionItem | null }) {
  if (!item) return null;
  const size = textSize(item);
  return (
    <View style={[styles.line, { backgroundColor: item.background_color || 'transparent' }]}>
      <Text style={[styles.text, { fontSize: getDynamicWidth(size), lineHeight: getDynamicWidth(size + 4) }]}>
        {records<RichRun>(item.content).map(({ text, bold, italic, underline, color, textBg }, index) => (
          <Fragment key={index}>
            {index > 0 && ' '}
            <Text
              style={{
                fontFamily: italic ? (bold ? 'demiItalic' : 'italic') : bold ? 'demi' : 'reg',
                textDecorationLine: underline ? 'underline' : 'none',
                color: color || 'black',
                backgroundColor: textBg || 'transparent',
              }}>
              {text || ''}
            </Text>
          </Fragment>
        ))}
      </Text>
    </View>
  );
}

/**
 * Limited to one line, so a long title is cut off instead of making the bar higher.
 */
function PlainLine({ item }: { item: DynamicSectionItem }) {
  return (
    <Text numberOfLines={1} style={[styles.text, { fontSize: getDynamicWidth(textSize(item)), color: item.color || 'black' }]}>
      {item.title || ''}
    </Text>
  );
}

/** The index of the current announcement. It doesn't change while another screen covers this one. */
function useShown(section: DynamicSection): number {
  const times = showingTimes(records(section.items));
  const isSeen = useScreenFocus();
  // The section is stored along with the index, which is how a replaced section is noticed below.
  const [shown, setShown] = useState({ section, index: nextShown(times, 0) });
  const isNew = shown.section !== section;
  // Setting state during rendering makes React render again at once, so an index from the former
  // section never reaches the screen.
  if (isNew) setShown({ section, index: nextShown(times, 0) });

  const { index } = shown;
  // `?? 0` covers an empty list, and also the render in which a shorter new section still meets
  // the old index.
  const wait = times[index] ?? 0;
  // For the times 3000, 0 and 2000, index 0 is followed by 2, as 1 has no time, and 2 is followed
  // by 0.
  const next = nextShown(times, index + 1);
  useEffect(() => {
    // `next` equals `index` when no other item has a time, so a single announcement stays without
    // a timer. After the screen has been covered, the current item gets its full time again.
    if (!isSeen || next === index) return undefined;
    const timer = setTimeout(() => setShown({ section, index: next }), wait);
    return () => clearTimeout(timer);
  }, [isSeen, section, index, next, wait]);
  return index;
}

/** An announcement bar: its items one after another, each for its own time. */
function Strip({ section, minHeight }: { section: DynamicSection; minHeight?: number }) {
  const options = optionsOf(section);
  const index = useShown(section);
  // Undefined for an empty list; the bar is then drawn without text.
  const item = records(section.items)[index];

  // An item without `pageToOpen` ignores the press, and the bar isn't announced as a link for it
  // either.
  const press = () => {
    if (!item?.pageToOpen) return;
    openTarget(item);
    reportTarget('AnnouncementBarClick', item, { item_index: index });
  };

  // The index is the key of `FadeInView`, so a change of item mounts it anew and the fade runs
  // again.
  return (
    <Pressable role={item?.pageToOpen ? 'link' : undefined} onPress={press} style={({ pressed }) => pressed && styles.pressed}>
      <BackgroundWrapper
        imageSource={options.backgroundImage}
        gradientColors={getGradientColors(options.gradient, section.background_color || '#FFF')}
        style={[styles.bar, getSectionStyles(section), { minHeight }]}>
        {item && (
          <FadeInView key={index} duration={FADE_MS} style={styles.fade}>
            {section.type === 'changable_text_pro' ? <ProComp item={item} /> : <PlainLine item={item} />}
          </FadeInView>
        )}
      </BackgroundWrapper>
    </Pressable>
  );
}

/**
 * Checked outside `Strip`, whose hooks must run in the same order at each render.
 */
export function TextFlashStrip({ item, minHeight }: { item?: DynamicSection | null; minHeight?: number }) {
  return item && Array.isArray(item.items) ? <Strip section={item} minHeight={minHeight} /> : null;
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', justifyContent: 'center' },
  fade: { width: '100%' },
  line: { width: '100%', alignItems: 'center', paddingVertical: responsiveWidth(1.25) },
  text: { fontFamily: 'reg', textAlign: 'center' },
  pressed: { opacity: 0.85 },
});
