import { StyleSheet } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { LinearGradient } from '@/platform/LinearGradient';
import { CHARCOAL } from '@/utils/colors';
import { capitalizeWords } from '@/utils/format';

type Config = Record<string, unknown> | null | undefined;

const PRICES = ['price', 'originalPrice', 'compareAtPrice', 'additionalPrice', 'additionalCompareAtPrice'];
const TITLES: Record<string, string> = { size: 'Ring Size', color: 'Colour' };

/** A stored value as words. Karats are always shown as "14KT", though lines from the product's page and from cards spell them differently. */
const inWords = (text: string) => capitalizeWords(text.replaceAll('_', ' ').trim()).replace(/\b\d+kt?\b/i, (karat) => karat.toUpperCase());

export const chosenOptions = (config: Config): [title: string, value: string][] =>
  Object.entries(config ?? {})
    .filter(([key]) => !PRICES.includes(key))
    .map(([key, value]) => [TITLES[key] ?? inWords(key), inWords(`${value || ''}`)]);

/** The chosen options of a piece that is made to order. */
export function CustomProductValues({ config }: { config: Config }) {
  const options = chosenOptions(config);
  if (!options.length) return null;
  return (
    <LinearGradient colors={['#FFE5E5', '#FFFFFF']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.strip}>
      {options.map(([title, value]) => (
        <AppText key={title} font="italic" size={12} color={CHARCOAL}>
          {title}: <Span font="demi">{value}</Span>
        </AppText>
      ))}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 10, rowGap: 4, padding: 8, borderRadius: 6 },
});
