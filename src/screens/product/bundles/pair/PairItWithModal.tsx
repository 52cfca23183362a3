/*
 * Lets the shopper pick products from a set and buy them together. The selection is kept as ids
 * and matched with the current products in each render, so total, count and purchase follow when a
 * product's offered variant or price changes. Pressing the button runs addSelection, which may
 * refuse and unselect a product; only after a success does the sheet confirm, close and open the
 * cart. At least one product stays selected throughout.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { PairConfig } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import { useAction } from '@/components/async';
import { CopyCodeComp } from '@/components/display';
import { BottomSheet } from '@/components/windows';
import { CheckoutActionButton } from '@/features/cart/CheckoutActionButton';
import { CloseIcon } from '@/icons/CloseIcon';
import { useGo } from '@/navigation/go';
import { clipboard } from '@/platform/clipboard';
import type { Id, ProductMini } from '@/records';
import { DARK_GREEN, GREEN, GREY, INK, PALE_GREEN } from '@/utils/colors';
import { holds, isSameId } from '@/utils/ids';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { usePage } from '../../page';
import { calculateTotalPrice, SOME_ERROR } from '../pieces';
import { StyledTitle } from '../StyledTitle';
import { NewPairItWithProductCard } from './pairCards';
import { addSelection, confirmationOf } from './pairs';

/**
 * A failed write also ends in a message, so the caller needs no handling of its own.
 */
const copy = (code: string) =>
  clipboard.set(code).then(
    () => showNativeAlert('Offer code copied to clipboard!'),
    () => showNativeAlert(SOME_ERROR),
  );

/**
 * A code without a text shows nothing, while a text without a code shows the text alone.
 */
function Offer({ offer_text, offer_code }: PairConfig) {
  if (!offer_text) return null;
  return (
    <View style={styles.offer}>
      <AppText aria-hidden size={18} color={GREEN}>
        ★
      </AppText>
      <AppText font="demi" size={13} color={DARK_GREEN} style={styles.grows}>
        {offer_text}
      </AppText>
      {!!offer_code && (
        <View style={styles.code}>
          <CopyCodeComp isGetItFor couponCode={offer_code} onPress={() => copy(offer_code)} />
          <AppText size={10} color={GREY}>
            Apply at checkout*
          </AppText>
        </View>
      )}
    </View>
  );
}

type PairItWithModalProps = { visible: boolean; onClose: () => void; products: ProductMini[]; pairItWithData: PairConfig; mainProdId: Id };

/** The products of a set, all selected at first, and a button that puts the selected ones into the cart. */
export function PairItWithModal({ visible, onClose, products, pairItWithData, mainProdId }: PairItWithModalProps) {
  const go = useGo();
  const page = usePage();
  // Read only on mounting, so the products must be loaded by then. One that joins the list later
  // starts unselected.
  const [ids, setIds] = useState(() => products.map(({ id }) => id));
  // Follows the order of the ids, not that of the list: a product that is unselected and selected
  // again moves to the end. An id whose product is gone from the list is skipped.
  const selection = ids.flatMap((id) => products.find((piece) => piece.id === id) ?? []);
  // Works on the latest ids, as addSelection may call it after a wait, when those of this render
  // are out of date. The last id is kept: from [a, b], removing a and then b leaves [b].
  const unselect = (piece: ProductMini) => setIds((now) => (now.length > 1 ? now.filter((id) => id !== piece.id) : now));

  const buy = useAction(async () => {
    // On a refusal the sheet stays open, so that the shopper can go on with the remaining
    // products. page.get() is read on the press and so includes the variant chosen by then.
    if (!(await addSelection(selection, unselect, page.get()))) return;
    showNativeAlert(confirmationOf(selection, mainProdId));
    onClose();
    // The shopper may have left the screen while the request ran, and the cart must not open on
    // top of another one.
    if (go.isFocused()) go.push('Cart');
  });

  // The last product is caught here to explain why it stays, since unselect would keep it without
  // a word.
  const handleSelect = (piece: ProductMini) => {
    if (!holds(selection, piece.id)) setIds([...ids, piece.id]);
    else if (selection.length === 1) showNativeAlert('At least one product should be selected!');
    else unselect(piece);
  };

  // Totals cover the selected products only, unlike the "Buy all" button on the page, which sums
  // the whole set.
  const { finalPrice, finalMrp } = calculateTotalPrice(selection);
  return (
    <BottomSheet visible={visible} label="Pair it with" staysOnTap onClose={onClose} style={styles.sheet}>
      <View style={styles.header}>
        <StyledTitle runs={pairItWithData.new_title} />
        <Pressable role="button" aria-label="Close" hitSlop={8} onPress={onClose} style={styles.close}>
          <CloseIcon clr={INK} size={getDynamicWidth(15)} />
        </Pressable>
      </View>
      <ScrollView>
        {products.map((item) => (
          <NewPairItWithProductCard
            key={item.id}
            item={item}
            isMainItem={isSameId(item.id, mainProdId)}
            added={holds(selection, item.id)}
            onSelect={handleSelect}
          />
        ))}
      </ScrollView>
      <Offer {...pairItWithData} />
      <CheckoutActionButton
        isPairItWithModal
        title="Buy Now"
        total={finalPrice}
        mrp={finalMrp}
        totalSelectedItems={selection.length}
        showIcon={false}
        showViewDetails={false}
        loading={buy.isBusy}
        onPress={() => buy.run()}
      />
    </BottomSheet>
  );
}

const SIDE = responsiveWidth(4);

/**
 * The close button is positioned absolutely, so it does not push the title off centre; the
 * header's side padding keeps the title clear of it. Offer and button lie outside the ScrollView,
 * so they stay in view while a long list scrolls within the 80%.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: '80%' },
  header: { minHeight: responsiveWidth(14), justifyContent: 'center', paddingHorizontal: responsiveWidth(13), paddingVertical: SIDE },
  close: { position: 'absolute', top: responsiveWidth(2.5), right: responsiveWidth(3), padding: responsiveWidth(2.75) },
  offer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(2),
    paddingHorizontal: SIDE,
    paddingVertical: responsiveWidth(2.5),
    backgroundColor: PALE_GREEN,
  },
  grows: { flex: 1 },
  code: { alignItems: 'center', gap: 2 },
});
