/*
 * Draws a horizontally scrolling row of links, one per swatch, under the heading "Choose Your
 * Finish". The parent passes the swatches and the id of the product on show, which marks the
 * current chip. Data from the page's state is needed only on a press: the handler then reads it
 * and hands it to the next product page through the navigation parameters.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { Swatch } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { variantTitle } from '@/features/cards/variantTitle';
import { useGo } from '@/navigation/go';
import { LinearGradient } from '@/platform/LinearGradient';
import type { Id } from '@/records';
import { PINK } from '@/utils/colors';
import { isSameId } from '@/utils/ids';
import { responsiveWidth } from '@/utils/sizing';
import { usePage } from '../page';
import { chooser } from './chooserStyles';

/**
 * The order of the keys matters, as `sheenOf` takes the first that the name contains. "Rose Gold"
 * contains both "rose gold" and "gold", so with `gold` placed first it would get the yellow
 * gradient. The keys must be lower case, since the name is lowered before the comparison. "Golden"
 * matches `gold`, and a name without a match gets silver.
 */
const METALS = {
  silver: ['#FAFBFC', '#D4D8DD', '#9AA1AA'],
  'rose gold': ['#FBE0D3', '#E8AE9B', '#B76E79'],
  gold: ['#FFF1C4', '#EBC56A', '#B8862B'],
} as const;

/** The gradient for a colour without a picture: that of the first metal above that the colour's name contains. */
const sheenOf = (name: string) => Object.entries(METALS).find(([metal]) => name.toLowerCase().includes(metal))?.[1] ?? METALS.silver;

/** The piece's design in other colours. Each is a product of its own, whose page replaces this one and keeps what was chosen here. */
export function ColorVariantsComp({ variants, id }: { variants?: Swatch[] | null; id: Id }) {
  const go = useGo();
  const page = usePage();
  const open = (own: Id) => {
    // Read at the moment of the press, so the link carries the latest choice, and the row needs no
    // subscription to the page's state.
    const { variant, typedNames } = page.get();
    // The variant travels by its title, not by its id.
    go.replace('ProductPage', { data: { id: own }, chosen: { variantTitle: variantTitle(variant), names: typedNames } });
  };
  if (!variants) return null;
  return (
    <View style={chooser.block}>
      <AppText role="heading" font="demi" size={16} style={chooser.heading}>
        Choose Your Finish
      </AppText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={chooser.row}>
        {variants.map(({ id: own, color, url }) => (
          <Pressable
            key={own}
            role="link"
            aria-label={color}
            aria-current={isSameId(own, id)}
            onPress={() => open(own)}
            style={[chooser.chip, styles.chip, isSameId(own, id) && styles.shown]}>
            {url ? (
              <CachedImage uri={url} contentFit="cover" style={styles.picture} />
            ) : (
              <LinearGradient colors={sheenOf(color ?? '')} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.picture} />
            )}
            <AppText size={12} align="center" numberOfLines={2} style={styles.name}>
              {color?.toUpperCase()}
            </AppText>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const [WIDTH, PADDING] = [responsiveWidth(25), 4];
/**
 * The chip's width covers its padding and its border of 1 on both sides, so the picture gets what
 * is left: a chip 100 wide leaves 100 - 2 * (4 + 1) = 90. Change the 1 together with the border
 * width in `chooser.chip`.
 */
const SIDE = WIDTH - 2 * (PADDING + 1);

/**
 * `shown` changes only the colour of a border that is otherwise transparent, so marking a chip
 * moves nothing. The picture's radius is the chip's less the padding, 15 - 4 = 11, which keeps the
 * two curves parallel.
 */
const styles = StyleSheet.create({
  chip: { width: WIDTH, padding: PADDING, borderRadius: 15 },
  shown: { borderColor: PINK },
  picture: { width: SIDE, height: SIDE, borderRadius: 15 - PADDING, overflow: 'hidden' },
  name: { marginTop: 6, marginBottom: 3 },
});
