/*
 * Renders the two bands above the box's product grid: the steps that explain how to shop, and a
 * row of category chips. Both take their texts and pictures from the box's config and fall back to
 * fixed headings. Neither holds state: the chosen category comes in from the parent, and a tap
 * goes back to it through onChoose.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { BoxCategory, BoxConfig } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { CloseIcon } from '@/icons/CloseIcon';
import { GREY, LINE, PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

/**
 * An empty info_title also falls back to the default. Without steps only the heading remains above
 * an empty row. The steps share the width equally through flex, so more steps make each one
 * narrower.
 */
export const HowToShopComp = ({ config: { info_title, steps = [] } }: { config: BoxConfig }) => (
  <View style={styles.howTo}>
    <AppText role="heading" font="demi" size={17} align="center">
      {info_title || 'How to Shop'}
    </AppText>
    <View style={styles.steps}>
      {steps.map(({ title, icon, description }, index) => (
        <View key={index} style={styles.step}>
          <AppText font="demi" size={13} align="center">
            {title}
          </AppText>
          <CachedImage uri={icon} contentFit="contain" style={styles.stepIcon} />
          <AppText size={12} color={GREY} align="center" numberOfLines={2}>
            {description}
          </AppText>
        </View>
      ))}
    </View>
  </View>
);

/**
 * onChoose takes null to clear the choice, which brings back the box's own collection.
 */
type ChipProps = { category: BoxCategory; isChosen: boolean; onChoose: (category: BoxCategory | null) => void };

/**
 * The clear button sits beside the chip's face and not inside it, so a tap on it sends only null.
 * The face stays pressable when chosen: it sends the same category again, which useBoxProducts
 * treats as a wish to load the products once more.
 */
const Chip = ({ category, isChosen, onChoose }: ChipProps) => (
  <View style={[styles.chip, isChosen && styles.chosenChip]}>
    <Pressable role="button" aria-current={isChosen} onPress={() => onChoose(category)} style={styles.chipFace}>
      <CachedImage uri={category.icon} contentFit="cover" style={styles.chipIcon} />
      <AppText font={isChosen ? 'demi' : 'reg'}>{category.title}</AppText>
    </Pressable>
    {isChosen && (
      <Pressable role="button" aria-label={`Clear ${category.title}`} hitSlop={8} onPress={() => onChoose(null)} style={styles.clear}>
        <CloseIcon clr={PINK} size={getDynamicWidth(10)} />
      </Pressable>
    )}
  </View>
);

type CategoriesProps = { config: BoxConfig; chosen: BoxCategory | null; onChoose: ChipProps['onChoose'] };

/**
 * The chosen chip is found by its title, so the titles must differ or several chips are marked at
 * once. With keyboardShouldPersistTaps a chip reacts to the first tap even while the keyboard is
 * open.
 */
export const CategoryProductsSelectComp = ({ config: { main_title, categories = [] }, chosen, onChoose }: CategoriesProps) => (
  <View style={styles.categories}>
    <AppText role="heading" font="demi" size={17} align="center">
      {main_title || 'Choose your Products'}
    </AppText>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.chips}>
      {categories.map((category, index) => (
        <Chip key={index} category={category} isChosen={!!chosen && category.title === chosen.title} onChoose={onChoose} />
      ))}
    </ScrollView>
  </View>
);

/**
 * These sizes are computed once, when the module loads. The components above read them only on
 * rendering, so it does not matter that they are declared further down.
 */
const GAP = responsiveWidth(3);
const STEP_ICON = responsiveWidth(14);
const CHIP_ICON = responsiveWidth(8);

/**
 * Half an icon's size as its radius makes it a circle. The chip's border is always 1 wide and only
 * changes its colour when chosen, so choosing a chip does not shift the row.
 */
const styles = StyleSheet.create({
  howTo: { gap: GAP, marginHorizontal: responsiveWidth(5), marginTop: GAP, padding: GAP, borderRadius: 12, backgroundColor: PALE_PINK },
  steps: { flexDirection: 'row', gap: responsiveWidth(2) },
  step: { flex: 1, alignItems: 'center', gap: 6 },
  stepIcon: { width: STEP_ICON, height: STEP_ICON, borderRadius: STEP_ICON / 2 },
  categories: { gap: GAP, paddingTop: responsiveWidth(6), paddingBottom: responsiveWidth(4) },
  chips: { gap: responsiveWidth(2), paddingHorizontal: responsiveWidth(5) },
  chip: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderColor: LINE, borderRadius: CHIP_ICON },
  chosenChip: { borderColor: PINK, backgroundColor: PALE_PINK },
  chipFace: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 4, paddingRight: GAP },
  chipIcon: { width: CHIP_ICON, height: CHIP_ICON, borderRadius: CHIP_ICON / 2 },
  clear: { alignSelf: 'stretch', justifyContent: 'center', paddingRight: GAP },
});
