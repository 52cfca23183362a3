/*
 * Shows a product's name, a description that can be unfolded, and a panel with a row of chips for
 * each specification. The description comes from the server as HTML and goes through `fragmentOf`
 * to `FoldedHtml`; the specifications are drawn directly. Either may be missing, and the spacing
 * adapts so that the name still stands clear of what follows.
 */
import { StyleSheet, View } from 'react-native';
import type { Specification } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import { GREY, MIST, PAPER } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { GUTTER } from '../looks';
import { listOf, type Described } from '../records';
import { FoldedHtml, fragmentOf } from './FoldedHtml';

type NewProductDetailsCompProps = { prodTitle?: string; specsData?: Specification[] | null; newDetails?: Described | null };

/** A gold piece's name, its description, and its facts as chips. */
export function NewProductDetailsComp({ prodTitle, specsData, newDetails }: NewProductDetailsCompProps) {
  // Only one record is searched, so there is no fallback to another description.
  const fragment = fragmentOf(newDetails);
  const specs = listOf(specsData);
  // Without a description the title takes the `alone` margin, as the padding of the "Show More"
  // button is then not there to separate it from the panel. The length test avoids an empty
  // bordered box. While closed, 13.6% of the description's height is visible.
  return (
    <View>
      <AppText role="heading" font="demi" style={[styles.title, !fragment && styles.alone]}>
        {prodTitle}
      </AppText>
      {!!fragment && <FoldedHtml fragment={fragment} title="Product Details" visibleHeight={0.136} color="#755B14" />}
      {specs.length > 0 && (
        <View style={styles.panel}>
          {specs.map((spec, index) => (
            <View key={index} style={styles.line}>
              <AppText font="demi" size={12} color={GREY} style={styles.name}>
                {spec?.title}
              </AppText>
              <View style={styles.chips}>
                {listOf(spec?.values).map((value, place) => (
                  <View key={place} style={styles.chip}>
                    <AppText size={12}>{value}</AppText>
                  </View>
                ))}
              </View>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Shared by the chips and the names: the name's top padding equals a chip's vertical padding, so
 * the name sits level with the text in the first row of chips.
 */
const CHIP_PADDING = getDynamicWidth(5);

/**
 * `panel` has no top margin because the part above supplies the space. The fixed width of `name`
 * lets all chip columns start at the same left edge, while `chips` fills the rest and wraps.
 */
const styles = StyleSheet.create({
  title: { paddingHorizontal: GUTTER },
  alone: { marginBottom: GUTTER },
  panel: {
    gap: getDynamicWidth(10),
    margin: GUTTER,
    marginTop: 0,
    padding: getDynamicWidth(12),
    borderWidth: 1,
    borderColor: MIST,
    borderRadius: 10,
  },
  line: { flexDirection: 'row', gap: 4 },
  name: { width: responsiveWidth(16), paddingTop: CHIP_PADDING },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { paddingHorizontal: 2 * CHIP_PADDING, paddingVertical: CHIP_PADDING, borderRadius: 14, backgroundColor: PAPER },
});
