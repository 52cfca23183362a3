/*
 * Shows how the product will look with the shopper's names and offers a field for each name. All
 * parts read the page's store through selectors: a field sends its text to the engraving's
 * updateName, which changes the names and the price in the store, and the preview and the price
 * line follow from there.
 */
import { StyleSheet, View } from 'react-native';
import type { NameNumber } from '@/api/personalisation';
import { AppText } from '@/components/AppText';
import { useStatics } from '@/config/homeStatics';
import { MUTED } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { usePageState, type Engraving } from '../page';
import { Finishes } from '../sections/Extras';
import { InputBoxPersonalized } from './InputBoxPersonalized';
import { letterPriceOf, nameNumbers, ORDINALS, placeholderOf, rulesOf } from './names';
import { CutNames, Initials, Plate } from './previews';

/**
 * Pairs of heading and counter ids, in the order of the names. A third or fourth name has no pair,
 * and its two texts then get no test id.
 */
const TEST_IDS = [
  ['product_page_preview_text_heading', 'product_page_preview_text_max_char_left'],
  ['product_page_preview_text_second_name_heading', 'product_page_preview_text_second_name_max_chars'],
];

/**
 * The number counts from 1, as in the product's settings, while typedNames and updateName count
 * from 0; hence the subtraction in both directions.
 */
function NameField({ engraving: { addOn, updateName }, number }: { engraving: Engraving; number: NameNumber }) {
  // Reads the text as typed, not the name to be engraved, which may already be in Hindi script.
  // Selecting this single string also keeps the field from rendering when another name changes.
  const name = usePageState(({ typedNames }) => typedNames[number - 1] ?? '');
  const rules = rulesOf(addOn, number);
  const heading = nameNumbers(addOn).length > 1 ? `Enter ${ORDINALS[number - 1]} Name` : 'Type your name to see preview';
  const [headingId, counterId] = TEST_IDS[number - 1] ?? [];
  return (
    <View style={styles.field}>
      <View style={styles.heading}>
        <AppText font="demi" testID={headingId}>
          {heading}
        </AppText>
        <AppText size={12} color={MUTED} testID={counterId}>{`${name.length}/${rules.max}`}</AppText>
      </View>
      <InputBoxPersonalized
        {...rules}
        value={name}
        label={heading}
        placeholder={placeholderOf(rules)}
        testID={`preview_text_input_${number}`}
        textChange={(text) => updateName(number - 1, text)}
      />
    </View>
  );
}

/** The page's price is out of sight here, so this repeats it and explains what additional letters cost. */
function LetterPrice({ free, each }: { free: number; each: number }) {
  // With 8 free characters at 200 for each further one, a base price of 1000 and a name of nine
  // letters, the line ends with "Now" and the price 1200.
  const price = usePageState(({ finalPrice }) => finalPrice);
  return (
    <AppText size={12} color={MUTED}>{`${free} characters of a name are free, each further one is ${rupees(each)}. Now ${rupees(price)}.`}</AppText>
  );
}

/** A preview of the engraved product, and a field for each name. A typed letter renders only its field and that name in the preview. */
export function PreviewEngravedJewellery() {
  const engraving = usePageState((state) => state.engraving);
  const offered = useStatics().fonts;
  // The engraving is put into the store after the page is created, so it can be absent. This
  // return has to stay below the hooks, which must run on every render.
  if (!engraving) return null;

  const { addOn, finish } = engraving;
  // Only a font that the loaded settings list is used. Object() turns missing settings into an
  // empty object instead of an error, and hasOwn keeps inherited keys such as "toString" from
  // counting as fonts.
  const font = addOn.font && Object.hasOwn(Object(offered), addOn.font) ? addOn.font : 'Default';
  // A set type other than these two, or none at all, is shown as cut-out names.
  const Preview = addOn.setType === 'jadore' ? Initials : addOn.setType === 'engraved' ? Plate : CutNames;
  // Undefined if the price is fixed. A price of 0 per letter hides the line as well, as there is
  // nothing to explain.
  const letterPrice = letterPriceOf(addOn);
  return (
    <>
      <View style={styles.block}>
        {Preview !== Initials && (
          <AppText role="heading" font="demi" size={16}>
            Preview
          </AppText>
        )}
        <Preview addOn={addOn} finish={finish} font={font} />
        {nameNumbers(addOn).map((number) => (
          <NameField key={number} engraving={engraving} number={number} />
        ))}
        {!!letterPrice?.each && <LetterPrice {...letterPrice} />}
      </View>
      <Finishes />
    </>
  );
}

const GAP = responsiveWidth(2.5);

const styles = StyleSheet.create({
  block: { gap: GAP, paddingHorizontal: 2 * GAP, paddingVertical: GAP },
  field: { gap: 0.6 * GAP, marginTop: 0.4 * GAP },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
