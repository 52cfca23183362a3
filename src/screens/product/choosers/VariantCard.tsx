/*
 * Lets the shopper pick a variant from a radio group. The chosen variant lives in the page's state
 * and not here: a button writes it with `setActiveVariant`, and each button works out from that
 * state whether it is the chosen one. The same button serves both layouts, with `isSize` deciding
 * its look and its text. A ring's row ends with a link that opens the size guide.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { HomeStaticsData } from '@/config/homeStatics';
import type { Variant } from '@/records';
import { MUTED, PALE_PINK, PINK } from '@/utils/colors';
import { isSameId } from '@/utils/ids';
import { responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { showsRing, usePage, usePageState } from '../page';
import { report } from '../reports';
import { chooser } from './chooserStyles';
import { RingSizeGuideModal } from './RingSizeGuideModal';

/**
 * Reports a press on a variant whose title is exactly one of the two chain titles from the home
 * statics. Any other title reports nothing.
 */
function reportChain({ id, title }: Variant): void {
  const { with_chain_title, without_chain_title } = HomeStaticsData.fetch();
  // The check for a title comes first because two missing values would be equal: a variant without
  // a title would otherwise count as a chain choice whenever the statics lack that title too.
  if (title && title === with_chain_title) report('with_chain_cta_click', { variant_id: id });
  else if (title && title === without_chain_title) report('without_chain_cta_click', { variant_id: id });
}

function VariantButton({ variant, index, isSize }: { variant: Variant; index: number; isSize: boolean }) {
  const page = usePage();
  // The selector gives a boolean, which on a new choice changes just for the button that loses the
  // mark and the one that gains it.
  const isChosen = usePageState((state) => isSameId(state.variant.id, variant.id));
  const title = variant.title ?? '';
  // Runs on every press, so pressing the chosen variant again is reported again.
  const choose = () => {
    reportChain(variant);
    page.setActiveVariant(variant);
  };
  // A size shows its digits alone, so "Size 12" becomes "12", while the accessibility label keeps
  // the full title. `chosen` comes last in the style list because it must override the border and
  // background of the chip or the cell.
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      {...testProps(`variant_${index}`)}
      accessibilityLabel={title}
      onPress={choose}
      style={[styles.button, isSize ? [chooser.chip, styles.size] : styles.cell, isChosen && styles.chosen]}>
      <AppText font={isChosen ? 'demi' : 'reg'} size={16} color="black" align="center">
        {isSize ? title.replace(/\D/g, '') : title}
      </AppText>
    </Pressable>
  );
}

function SizeGuide() {
  // The open state is kept here, so opening the guide doesn't render the list of variants again.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable role="button" onPress={() => setOpen(true)} style={styles.button}>
        <AppText style={chooser.link}>Size Guide</AppText>
      </Pressable>
      <RingSizeGuideModal visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

/** The page's variants: a ring's as a row of sizes over the whole width, any other product's in two columns within the parent's margins. */
export function VariantCard() {
  const variants = usePageState(({ details }) => details.variants);
  const isSize = usePageState(showsRing);
  // A single variant leaves nothing to choose. This return has to stay below the hooks, which must
  // run in the same order on every render.
  if (!variants || variants.length < 2) return null;

  const heading = isSize ? 'Choose Your Ring Size' : 'Variants';
  const buttons = variants.map((variant, index) => <VariantButton key={variant.id} variant={variant} index={index} isSize={isSize} />);
  return (
    <View role="radiogroup" aria-label={heading} style={chooser.block}>
      <AppText role="heading" font="demi" size={16} style={isSize && chooser.heading}>
        {heading}
      </AppText>
      {isSize ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={chooser.row}>
          {buttons}
          <SizeGuide />
        </ScrollView>
      ) : (
        <View style={styles.grid}>{buttons}</View>
      )}
    </View>
  );
}

const GAP = responsiveWidth(2.5);

/**
 * Two cells take 2 * 48.5 = 97% of the row, and `space-between` puts the remaining 3% between
 * them. A third cell doesn't fit, so it wraps.
 */
const styles = StyleSheet.create({
  button: { minHeight: 44, justifyContent: 'center' },
  // So wide that the screen's edge cuts a size in half, which shows that there are more.
  size: { minWidth: responsiveWidth(12.3), paddingHorizontal: GAP, borderRadius: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: GAP, paddingVertical: GAP },
  cell: { width: '48.5%', padding: GAP / 2, borderRadius: 8, borderWidth: 0.5, borderColor: MUTED, backgroundColor: 'white' },
  chosen: { borderWidth: 1, borderColor: PINK, backgroundColor: PALE_PINK },
});
