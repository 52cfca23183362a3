/*
 * Shows the short promises of a line in a wrapping strip. There are two styles: chips with a check
 * icon, or plain texts parted by pink bars. The remote look and whether the line is a prize decide
 * between them, and the number of texts then sets the spacing.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { useRemoteConfig } from '@/config/remoteConfig';
import { getCheckIconSvg } from '@/icons/library/statusMarks';
import { CHARCOAL, PALE_PINK, PINK } from '@/utils/colors';
import { getFormatedText } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { testId } from './pieces';

type PromiseChipsProps = { texts: string[]; index: number; isPrize: boolean; inStock: boolean };

export function PromiseChips({ texts, index, isPrize, inStock }: PromiseChipsProps) {
  const isNewLook = useRemoteConfig().show_new_cart_product_card === 'yes';
  // Without this, the new look would draw an empty coloured band, as its padding and background
  // don't depend on the texts.
  if (!texts.length) return null;
  // A prize keeps the check icons even in the new look, where it also gets the golden background
  // over the pale pink one.
  const isTicked = !isNewLook || isPrize;
  // In the style with bars, three texts get two bars and spread over the full width, while one or
  // two texts are centred with a fixed gap. Ticked chips keep the same gap whatever their number.
  const spread = isTicked ? styles.ticked : texts.length > 2 ? styles.across : styles.centred;
  return (
    <View style={[styles.strip, spread, isNewLook && [styles.band, isPrize && styles.golden], !inStock && styles.faded]}>
      {texts.map((text, at) => (
        <Fragment key={at}>
          {!isTicked && at > 0 && (
            <AppText aria-hidden size={11} color={PINK}>
              |
            </AppText>
          )}
          <View style={styles.chip} {...testId('cart_item_hurry_up_text_', index, at)}>
            {isTicked && <SvgImage svg={getCheckIconSvg()} width={14} height={14} />}
            <AppText size={11} color={CHARCOAL} {...testId('cart_item_feature_text_', index, at)}>
              {getFormatedText(text)}
            </AppText>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', rowGap: 6 },
  ticked: { columnGap: getDynamicWidth(12) },
  across: { justifyContent: 'space-between' },
  centred: { justifyContent: 'center', columnGap: getDynamicWidth(12) },
  band: { paddingHorizontal: getDynamicWidth(10), paddingVertical: getDynamicWidth(7), borderRadius: 6, backgroundColor: PALE_PINK },
  golden: { backgroundColor: '#FCEFD3' },
  faded: { opacity: 0.5 },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
