/*
 * Shows the page's product in a row with those that go with it, and a button with the price of the
 * whole set. The products are loaded by their ids, then adapted in each render to the variant
 * chosen on the page, and the same list feeds the row, the total and the sheet. A tap on a product
 * leads to its page, while the button only opens the sheet, where the purchase itself takes place.
 */
import { Fragment, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { addButtonActionNew } from '@/analytics/reports';
import type { PairConfig } from '@/api/productPage';
import { AppText, Span } from '@/components/AppText';
import { useLoaded } from '@/components/async';
import { SvgImage } from '@/components/SvgImage';
import { useScreenFocus } from '@/components/useScreenFocus';
import { getPlusBlackSvg } from '@/icons/library/controls';
import { useGo } from '@/navigation/go';
import type { Id, ProductMini } from '@/records';
import { PALE_PINK, PINK } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { isSameId } from '@/utils/ids';
import { responsiveWidth } from '@/utils/sizing';
import { usePageState } from '../../page';
import { asOffered, calculateTotalPrice, showPiece } from '../pieces';
import { StyledTitle } from '../StyledTitle';
import { PairWithProductCard } from './pairCards';
import { PairItWithModal } from './PairItWithModal';
import { fetchProducts } from './pairs';

type PairSelectorProps = { mainProdId: Id; pairItWithData: PairConfig };

/** The page's product and those that go with it. Renders nothing if none of these is in stock. */
export function PairSelectorComp({ mainProdId, pairItWithData }: PairSelectorProps) {
  const go = useGo();
  const isFocused = useScreenFocus();
  const [isOpen, setOpen] = useState(false);
  // Product and variant are read separately from the page's state, and both go into asOffered,
  // which puts the variant chosen here into the set.
  const own = usePageState(({ product }) => product);
  const chosen = usePageState(({ variant }) => variant);
  const { products: ids = [], new_title } = pairItWithData;
  // The joined ids are the key for loading, so other ids load a new set. asOffered runs outside
  // the request: choosing another size changes the price without asking the server again.
  const products = useLoaded(ids.join(), () => fetchProducts(ids, mainProdId)).data?.map((piece) => asOffered(piece, own, chosen)) ?? [];
  // every is true for an empty list, so this also covers the time of loading and a request that
  // brought no data. It must stay below the hooks, which have to run in each render.
  if (products.every(({ id }) => isSameId(id, mainProdId))) return null;

  const showProduct = (piece: ProductMini) => {
    // A second tap, when the first has already led away, is ignored before it is reported, so it
    // is not counted twice.
    if (!go.isFocused()) return;
    addButtonActionNew('Looks_Best_With', 'product_page', { name: piece.title });
    // Hands over replace and not push, so that going from product to product does not pile up
    // pages.
    showPiece(go.replace, piece);
  };

  // Sums the whole set, whatever is selected in the sheet.
  const { finalPrice, finalMrp } = calculateTotalPrice(products);
  // Three or more products spread over the full width. Two would end up far apart that way, so
  // they are centred with a fixed gap. The plus sign comes before each product but the first.
  return (
    <View style={styles.block}>
      <StyledTitle runs={new_title} />
      <View style={[styles.row, products.length > 2 ? styles.spread : styles.centred]}>
        {products.map((item, index) => (
          <Fragment key={item.id}>
            {index > 0 && <SvgImage svg={getPlusBlackSvg()} width={PLUS} height={PLUS} />}
            <PairWithProductCard item={item} isMainProd={isSameId(item.id, mainProdId)} onPress={() => showProduct(item)} />
          </Fragment>
        ))}
      </View>
      <Pressable role="button" onPress={() => setOpen(true)} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
        <AppText font="demi" size={15} color="white">
          {`Buy all ${products.length}: ${rupees(finalPrice)} `}
          <AppText size={12} color="white">
            MRP <Span style={styles.struck}>{rupees(finalMrp)}</Span>
          </AppText>
        </AppText>
      </Pressable>
      {/* Unmounted while another screen is open, so that all products are selected again when the shopper returns. */}
      {isFocused && <PairItWithModal visible={isOpen} onClose={() => setOpen(false)} {...{ products, pairItWithData, mainProdId }} />}
    </View>
  );
}

const PLUS = responsiveWidth(3);

/**
 * The button's minHeight of 44 keeps it easy to hit, however small its text is.
 */
const styles = StyleSheet.create({
  block: { gap: responsiveWidth(3.5), marginTop: responsiveWidth(3), padding: responsiveWidth(4), backgroundColor: PALE_PINK },
  row: { flexDirection: 'row', alignItems: 'center' },
  spread: { justifyContent: 'space-between' },
  centred: { justifyContent: 'center', gap: responsiveWidth(5) },
  button: { minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 8, backgroundColor: PINK },
  pressed: { opacity: 0.75 },
  struck: { textDecorationLine: 'line-through' },
});
