import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { HtmlBox } from '@/components/html/HtmlBox';
import { PAPER, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { useFold } from '../folding';
import type { Described } from '../records';

/** The first description in these records, either directly or in their first `content` entry; "" if there is none. */
export function fragmentOf(...records: (Described | null | undefined)[]): string {
  const places = records.flatMap((record) => [record?.body_html, Array.isArray(record?.content) ? record.content[0]?.body_html : null]);
  return places.find((html): html is string => typeof html === 'string' && html !== '') ?? '';
}

type FoldedHtmlProps = {
  fragment: string;
  title: string;
  /** The share of its height that is visible while it is closed. */
  visibleHeight: number;
  isGrey?: boolean;
  color?: string;
  onToggle?: (isOpening: boolean) => void;
};

/** The beginning of a text from the server, with a "Show More" button. */
export function FoldedHtml({ fragment, title, visibleHeight, isGrey = false, color = PINK, onToggle }: FoldedHtmlProps) {
  const { isOpen, toggle } = useFold(onToggle);
  return (
    <>
      <HtmlBox fragment={fragment} title={title} share={isOpen ? 1 : visibleHeight} isGrey={isGrey} />
      <Pressable role="button" aria-expanded={isOpen} onPress={toggle} style={[styles.toggle, isGrey && styles.grey]}>
        <AppText font="demi" color={color}>
          {isOpen ? 'Show Less' : 'Show More'}
        </AppText>
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  toggle: { alignItems: 'center', paddingVertical: getDynamicWidth(12) },
  grey: { backgroundColor: PAPER },
});
