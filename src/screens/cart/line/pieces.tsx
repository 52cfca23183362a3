import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { variantTitle } from '@/features/cards/variantTitle';
import { CloseIcon } from '@/icons/CloseIcon';
import type { CartItem, ProductMini } from '@/records';
import { EDGE, GREY, MUTED, PAPER, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';

/** For products that are not available. */
export const faded = { opacity: 0.3 } as const;

/** `testProps` without the accessibility label, which a screen reader would read instead of the text. */
export const testId = (name: string, ...places: (number | string)[]) => ({ testID: testProps(name + places.join('_')).testID });

type Pictured = ProductMini & Pick<CartItem, 'images'>;

export const pictureOf = (item: Pictured): string | undefined =>
  item.image_url || item.images?.[0]?.image || (item.image as { src?: string } | undefined)?.src;

export const LinePicture = ({ item, side }: { item: Pictured; side: number }) => (
  <CachedImage uri={pictureOf(item)} contentFit="cover" style={[styles.picture, { width: side, height: side }]} />
);

export const Cross = ({ label, size, onPress }: { label: string; size: number; onPress: () => void }) => (
  <Pressable role="button" aria-label={label} hitSlop={12} onPress={onPress} style={styles.cross}>
    <CloseIcon clr={MUTED} size={getDynamicWidth(size)} />
  </Pressable>
);

export const TextLink = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable role="button" hitSlop={10} onPress={onPress} style={styles.link}>
    <AppText font="demi" color={PINK} style={styles.underlined}>
      {title}
    </AppText>
  </Pressable>
);

/** The variant's title. Made-to-order lines show their size elsewhere. */
export function Size({ item }: { item: CartItem }) {
  const title = !item.mtoConfig && variantTitle(item.variant);
  return title ? (
    <AppText size={13} color={GREY}>
      {title}
    </AppText>
  ) : null;
}

export const getNames = ({ variant }: CartItem): string => Object.values(variant?.properties ?? {}).join(',');

/** The colour is either a string or an object with a `color` field, which can be nested. */
function dotColor(color: unknown): string {
  if (color && typeof color === 'object') return dotColor((color as { color?: unknown }).color);
  return typeof color === 'string' && color ? color : 'white';
}

/** The engraved names after a dot in the metal's colour. `color` replaces the colour of both. */
export function Names({ item, color, testID }: { item: CartItem; color?: string; testID?: string }) {
  const names = getNames(item);
  if (!names) return null;
  return (
    <View style={styles.names}>
      <View style={[styles.dot, { backgroundColor: color ?? dotColor(item.color) }]} />
      <AppText size={13} color={color ?? GREY} testID={testID} style={styles.shrinking}>
        {names}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { borderRadius: 8, backgroundColor: PAPER },
  cross: { alignSelf: 'flex-start' },
  link: { alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
  names: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 10, height: 10, borderRadius: 5, borderWidth: StyleSheet.hairlineWidth, borderColor: EDGE },
  shrinking: { flexShrink: 1 },
});
