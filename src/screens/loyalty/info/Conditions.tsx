/*
 * Lists a reward's conditions as titled sections with numbered or bulleted points. Sections with
 * "Terms" in their title fold, and one shared flag opens and closes them together, while the
 * others stay open. Sections and points both pass through `withoutGaps` before they are mapped.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { getArrowDownXml, getArrowUpXml } from '@/icons/library/controls';
import type { RewardCondition } from '@/records/rewards';
import { CHARCOAL } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { withoutGaps } from '../rules';

/**
 * Numbers follow the position in the list that `withoutGaps` returns, starting from 1.
 */
const Points = ({ detailsPoints, numbered }: RewardCondition) =>
  withoutGaps(detailsPoints).map((point, index) => (
    <View key={index} style={styles.point}>
      <AppText size={16} line={22} color={CHARCOAL}>
        {numbered ? `${index + 1}.  ` : '•  '}
      </AppText>
      <AppText size={16} line={22} color={CHARCOAL} style={styles.fill}>
        {point}
      </AppText>
    </View>
  ));

/** How a reward is used. The terms are hidden at first, and all open together. */
export function Conditions({ sections }: { sections?: RewardCondition[] | null }) {
  const [areTermsOpen, setTermsOpen] = useState(false);
  return withoutGaps(sections).map((section, index) => {
    // `String` turns a missing title into "undefined", which doesn't match, so such a section
    // stays open instead of throwing. The match is case-sensitive: "Terms of use" folds, "terms of
    // use" does not.
    const isTerms = String(section.title).includes('Terms');
    // In a fold the surrounding Pressable has the button role, so the title gives up its heading
    // role. Filling the row moves the arrow to the far end.
    const title = (
      <AppText role={isTerms ? undefined : 'heading'} font="demi" size={18} color="black" style={isTerms && styles.fill}>
        {section.title}
      </AppText>
    );
    return (
      <View key={index} style={styles.section}>
        {isTerms ? (
          <Pressable role="button" aria-expanded={areTermsOpen} onPress={() => setTermsOpen(!areTermsOpen)} hitSlop={8} style={styles.fold}>
            {title}
            <SvgImage svg={(areTermsOpen ? getArrowUpXml : getArrowDownXml)()} width={25} height={25} />
          </Pressable>
        ) : (
          title
        )}
        {(!isTerms || areTermsOpen) && <Points {...section} />}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  section: { gap: getDynamicWidth(8) },
  fold: { flexDirection: 'row', alignItems: 'center' },
  point: { flexDirection: 'row' },
  fill: { flex: 1 },
});
