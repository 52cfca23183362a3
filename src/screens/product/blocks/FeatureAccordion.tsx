/*
 * Provides a section that folds, in two layers. `FeatureAccordion` is only the header and is
 * controlled by its caller, while `Accordion` adds the open state from `useFold` and the content.
 * Use the header alone where the state has to live elsewhere.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { getArrowDownWhiteXml, getArrowUpWhiteXml } from '@/icons/library/controls';
import { PAPER } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { useFold } from './folding';
import { GUTTER, ROW } from './looks';

type FeatureAccordionProps = { title: string; expanded: boolean; toggleExpanded: () => void };

/** The header of a section that can be opened. */
export function FeatureAccordion({ title, expanded, toggleExpanded }: FeatureAccordionProps) {
  // `accessibilityLabel` stands after the spread of `testProps`, so the plain title wins if the
  // spread sets a label too.
  return (
    <Pressable
      role="button"
      aria-expanded={expanded}
      onPress={toggleExpanded}
      {...testProps(`accordian_${title}`)}
      accessibilityLabel={title}
      style={[styles.header, !expanded && styles.ruled]}>
      <AppText size={18} style={styles.title}>
        {title}
      </AppText>
      <SvgImage svg={expanded ? getArrowUpWhiteXml() : getArrowDownWhiteXml()} width={25} height={25} />
    </Pressable>
  );
}

type AccordionProps = { title: string; onToggle?: (isOpening: boolean) => void; children: ReactNode };

/** The header with the content that it opens. */
export function Accordion({ title, onToggle, children }: AccordionProps) {
  const { isOpen, toggle } = useFold(onToggle);
  // The content is mounted only while the section is open, so state kept inside the children is
  // lost when it closes.
  return (
    <View>
      <FeatureAccordion title={title} expanded={isOpen} toggleExpanded={toggle} />
      {isOpen && <View style={styles.body}>{children}</View>}
    </View>
  );
}

/**
 * The header has a border of 1 in both states and only its colour changes. Without the transparent
 * one, the header would change height when it opens.
 */
const styles = StyleSheet.create({
  header: { ...ROW, gap: GUTTER, paddingHorizontal: GUTTER, paddingVertical: getDynamicWidth(14), borderBottomWidth: 1, borderColor: 'transparent' },
  ruled: { borderColor: PAPER },
  title: { flex: 1 },
  body: { gap: getDynamicWidth(12), paddingHorizontal: GUTTER, paddingBottom: GUTTER },
});
