/*
 * Shows one product card in the middle of a screen, from the product in the route's parameters, or
 * an empty notice if there is no usable product. The card gets no onClose, as there is no sheet
 * around it.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { NewHeader } from '@/components/headers';
import type { ScreenProps } from '@/navigation/routes';
import { texts } from '@/utils/texts';
import { ProductContainer } from './ProductContainer';

/** A reel's product card as a screen of its own, which the server's content can open. */
export default function ProductContainerScreen({ route }: ScreenProps<'ProductContainer'>) {
  // The parameters can be absent or incomplete, so the card is drawn only for an item with a
  // truthy id and a title that is a string.
  const item = route.params?.data;
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader page="ProductContainer" showBack showWish showCart />
      <View style={styles.middle}>
        {item?.id && typeof item.title === 'string' ? (
          <ProductContainer item={item} />
        ) : (
          <EmptyBlock
            src={emptyPictures.search}
            title={texts.collectionproductpage_oops}
            subtitle={texts.collectionproductpage_no_matches}
            hideButton
          />
        )}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
