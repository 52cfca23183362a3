/*
 * Shows a list of products as cards in two columns inside a bottom sheet. The sheet is open for as
 * long as it is mounted, so the owner closes it by no longer rendering it when onClose is called.
 * The same onClose goes to the handle, the close button and each card, which lets a card shut the
 * sheet before it opens another page.
 */
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { SvgImage } from '@/components/SvgImage';
import { BottomSheet } from '@/components/windows';
import { SheetHandleIcon } from '@/icons/features/reels';
import { getCloseXml } from '@/icons/library/controls';
import type { ProductMini } from '@/records';
import { getDynamicHeight, getDynamicWidth, responsiveHeight } from '@/utils/sizing';
import { ProductContainer } from './ProductContainer';

const SheetCloseIcon = () => <SvgImage svg={getCloseXml()} width={42} height={42} />;

type StylesSheetProps = { products: ProductMini[]; onClose: () => void };

/** The pieces that are worn in a reel. */
export function StylesSheet({ products, onClose }: StylesSheetProps) {
  // The handle is hidden from screen readers and keyboard focus, since the labelled Close button
  // does the same. Products are keyed by id, so ids must be unique within the list.
  return (
    <BottomSheet visible label="Styles" onClose={onClose} style={styles.sheet}>
      <Pressable aria-hidden onPress={onClose} focusable={false} style={styles.handle}>
        <SheetHandleIcon width={40} height={4} />
      </Pressable>
      <View style={styles.head}>
        <AppText role="heading" font="demi" size={25}>
          Styles
        </AppText>
        <HeaderButton label="Close" onPress={onClose}>
          <SheetCloseIcon />
        </HeaderButton>
      </View>
      <FlatList
        data={products}
        numColumns={2}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <ProductContainer item={item} onClose={onClose} />}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.list}
        showsVerticalScrollIndicator={false}
      />
    </BottomSheet>
  );
}

/**
 * One inset for the heading, the list's edge and the gap between rows, so that the heading lines
 * up with the first column.
 */
const SIDE = getDynamicWidth(15);

const styles = StyleSheet.create({
  sheet: { height: responsiveHeight(100) - getDynamicHeight(150) },
  handle: { alignSelf: 'center', padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: SIDE },
  list: { padding: SIDE, gap: SIDE },
  row: { justifyContent: 'space-between' },
});
