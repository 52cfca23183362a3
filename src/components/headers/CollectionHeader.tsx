/*
 * Draws one row with a back button, the title, a profile button and the cart button with its
 * count. The count comes from the store and navigation from `useGo`, so the row holds no state and
 * its caller supplies just the title.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CartIcon } from '@/icons/features/header';
import { BackArrowIcon } from '@/icons/features/navigation';
import { svgText } from '@/icons/picture';
import { line, ring } from '@/icons/shapes';
import { useGo } from '@/navigation/go';
import { SvgText } from '@/platform/SvgText';
import { useCartCount } from '@/store/selectors';
import { INK } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';
import { CountedIcon } from './CountedIcon';
import { HeaderButton } from './HeaderButton';

/**
 * With null the heading stays in the row, empty. Its `flex: 1` still fills the middle and keeps
 * the two right-hand buttons at the edge.
 */
type CollectionHeaderProps = { title?: string | null };

/**
 * Built once at load, as nothing in it depends on props. The head and the shoulders are two shapes
 * joined into one SVG body.
 */
const PERSON = svgText({ width: 24, height: 24, body: ring([12, 8], 4, 1.8, INK) + line('M4.5 20.5a7.5 6 0 0 1 15 0', 1.8, INK) });

/** Not in use. A transparent bar over a collection's banner. */
export function CollectionHeader({ title }: CollectionHeaderProps) {
  const go = useGo();
  const cartCount = useCartCount();
  return (
    <View style={styles.row}>
      <HeaderButton label="Back" onPress={go.back} style={styles.button}>
        <BackArrowIcon clr={INK} />
      </HeaderButton>
      <Text numberOfLines={1} role="heading" aria-level={1} style={styles.title}>
        {title}
      </Text>
      <HeaderButton label="Profile" onPress={() => go.to('Profile')} style={styles.button}>
        <SvgText xml={PERSON} />
      </HeaderButton>
      <CountedIcon kind="Cart" count={cartCount} onPress={() => go.to('Cart')} testID="collection_header_cart">
        <CartIcon width={21} height={21} />
      </CountedIcon>
    </View>
  );
}

/**
 * The row pads only its sides, so its height comes from the 44-point buttons.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: getDynamicWidth(9) },
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontFamily: 'demi', fontSize: getDynamicHeight(18), color: INK },
});
