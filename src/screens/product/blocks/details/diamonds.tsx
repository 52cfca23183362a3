/*
 * Gives background on lab-grown diamonds in two independent parts: a link that opens a sheet with
 * up to two pictures, and a list of questions that unfold one by one. `DiamondInfo` holds the
 * sheet's open state and hands it down, while the sheet only reports that it wants to close.
 * Content without its picture or text is left out, heading included.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Question } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import { AdaptiveImage } from '@/components/pictures/AdaptiveImage';
import { SvgImage } from '@/components/SvgImage';
import { icon } from '@/icons/picture';
import { line } from '@/icons/shapes';
import { GOLD } from '@/utils/colors';
import { exactWidth, getDynamicWidth } from '@/utils/sizing';
import { Accordion } from '../FeatureAccordion';
import { InfoSheet } from '../InfoSheet';
import { BLOCK, GUTTER, ROW } from '../looks';
import { listOf } from '../records';

/** The page's information about lab-grown diamonds. */

const PICTURE_WIDTH = exactWidth(90);
/**
 * `icon` returns a function, which is called where the picture is drawn. The path starts with the
 * outline, then adds the horizontal edge and the facets. It runs from 2 to 22 across in a box 24
 * wide, which leaves room for the stroke of 1.2.
 */
const diamond = icon({
  width: 24,
  height: 22,
  body: line('M6.5 2h11L22 8 12 20.5 2 8ZM2 8h20M6.5 2l2 6L12 2l3.5 6 2-6M8.5 8L12 20.5 15.5 8', 1.2, GOLD),
});

/**
 * Either address may be missing; the matching chapter is then skipped.
 */
type Pictures = { infoUrl?: string | null; benefitUrl?: string | null };

function Chapter({ title, url }: { title: string; url?: string | null }) {
  // Returning before the heading avoids a title with no picture below it.
  if (!url) return null;
  return (
    <View style={styles.chapter}>
      <AppText role="heading" font="demi" size={16}>
        {title}
      </AppText>
      <AdaptiveImage image={url} width={PICTURE_WIDTH} accessibilityLabel={title} />
    </View>
  );
}

/**
 * Has no state of its own: `visible` and `onClose` come from `DiamondInfo`.
 */
function DiamondInfoModal({ visible, onClose, infoUrl, benefitUrl }: Pictures & { visible: boolean; onClose: () => void }) {
  return (
    <InfoSheet visible={visible} title="All about Lab grown diamonds" isCentred onClose={onClose}>
      <Chapter title="Why Choose RUVO Lab-Grown Diamonds?" url={infoUrl} />
      <Chapter title="Benefits of Lab-Grown Diamonds" url={benefitUrl} />
    </InfoSheet>
  );
}

/** The link that opens the sheet, and the sheet itself. */
export function DiamondInfo({ infoUrl, benefitUrl }: Pictures) {
  const [isOpen, setIsOpen] = useState(false);
  // Must stay below `useState`, since hooks may not be skipped between renders. One picture is
  // enough to show the link; with none, it would open an empty sheet.
  if (!infoUrl && !benefitUrl) return null;
  return (
    <>
      <Pressable role="button" onPress={() => setIsOpen(true)} style={styles.link}>
        <SvgImage svg={diamond()} width={24} height={22} />
        <AppText style={styles.linkText}>All You Want to Know About the Lab Grown Diamonds</AppText>
      </Pressable>
      <DiamondInfoModal visible={isOpen} onClose={() => setIsOpen(false)} infoUrl={infoUrl} benefitUrl={benefitUrl} />
    </>
  );
}

function LgdFaqQuestionsComp({ title, description }: Question) {
  // A question needs both its title and its answer; an accordion with only one of them would be
  // useless.
  if (!title || !description) return null;
  // The last two digits of the colour are its opacity: BF is 191 of 255, about 75%.
  return (
    <Accordion title={title}>
      <AppText line={20} color="#121212BF">
        {description}
      </AppText>
    </Accordion>
  );
}

export function DiamondQuestions({ questions }: { questions?: Question[] | null }) {
  // Keeps the heading from standing above an empty list.
  if (!listOf(questions).length) return null;
  // Each question's fields are spread into props, so `title` and `description` must keep the names
  // that the server's records use.
  return (
    <View style={styles.questions}>
      <AppText role="heading" font="demi" size={18} style={styles.heading}>
        Frequently Asked Questions
      </AppText>
      {listOf(questions).map((question, index) => (
        <LgdFaqQuestionsComp key={index} {...question} />
      ))}
    </View>
  );
}

/** Not in use. One of the sheet's pictures in an accordion. */
export function LgdImageComp({ title, url }: { title: string; url?: string | null }) {
  if (!url) return null;
  // The title also labels the picture for screen readers, as in `Chapter`.
  return (
    <Accordion title={title}>
      <AdaptiveImage image={url} width={PICTURE_WIDTH} accessibilityLabel={title} />
    </Accordion>
  );
}

/**
 * `questions` takes only the vertical margin of BLOCK, so the accordions keep the full width and
 * the heading brings its own side padding.
 */
const styles = StyleSheet.create({
  chapter: { gap: getDynamicWidth(10), marginBottom: 16 },
  link: { ...BLOCK, ...ROW, gap: getDynamicWidth(8), paddingVertical: getDynamicWidth(8) },
  linkText: { flex: 1, textDecorationLine: 'underline' },
  questions: { marginVertical: BLOCK.marginVertical },
  heading: { paddingHorizontal: GUTTER, paddingVertical: getDynamicWidth(6) },
});
