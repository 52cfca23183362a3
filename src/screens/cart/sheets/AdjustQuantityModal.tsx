/*
 * Lists cart lines that ask for more than the stock holds and lets the shopper lower each quantity
 * or move a sold-out product to her wishlist. `StockList` reads the shared stock cache, hands each
 * line's remaining count to `Lacking`, and enables its button once every line fits. The changes
 * themselves go through `actions`, so the button only has to close the sheet.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { GenericButton } from '@/components/buttons';
import { BottomSheet } from '@/components/windows';
import type { CartItem } from '@/records';
import { FAINT, GREY, LINE, MIST, PINK, RED } from '@/utils/colors';
import { useHeld } from '@/utils/holder';
import { getDynamicWidth } from '@/utils/sizing';
import type { CartActions } from '../cartActions';
import { LinePrice } from '../line/LinePrice';
import { Cross, LinePicture, Names, Size, TextLink, faded } from '../line/pieces';
import { Stepper } from '../line/Stepper';

/**
 * Passed unchanged from the sheet through the list to each line.
 */
type Shared = { actions: CartActions; isZennoMember: boolean };

/**
 * A line with pieces left gets a stepper and the remaining count. A sold-out line is faded and
 * offers the wishlist instead, as no quantity would fit.
 */
function Lacking({ item, left, actions, isZennoMember }: Shared & { item: CartItem; left: number }) {
  // Covers a negative count too.
  const isGone = left <= 0;
  return (
    <View style={styles.block}>
      {isGone && (
        <AppText font="demi" color={RED}>
          Out of Stock
        </AppText>
      )}
      <View style={styles.piece}>
        <View style={isGone && faded}>
          <LinePicture item={item} side={getDynamicWidth(88)} />
        </View>
        <View style={styles.words}>
          <View style={[styles.about, isGone && faded]}>
            <AppText numberOfLines={2}>{item.title}</AppText>
            <Size item={item} />
            <LinePrice item={item} isZennoMember={isZennoMember} showDecimals />
            <Names item={item} color={RED} />
          </View>
          {isGone ? (
            <TextLink title="Move To WishList" onPress={() => actions.handleMoveToWishlist(item)} />
          ) : (
            <Stepper item={item} activeQuantity={left} look="plain" onStep={actions.updateQuantity} />
          )}
        </View>
      </View>
      {!isGone && (
        <AppText size={13} color={GREY}>
          Only{' '}
          <Span font="demi" color={RED}>
            {left}
          </Span>{' '}
          items left in stock. Please adjust your quantity.
        </AppText>
      )}
    </View>
  );
}

type StockListProps = Shared & { cartItems: CartItem[]; onClose: () => void };

function StockList({ cartItems, onClose, actions, isZennoMember }: StockListProps) {
  // Reading the cache through `useHeld` ties the list to it, so that an answer arriving while the
  // sheet is open updates the counts and the button.
  const stocks = useHeld(actions.stock.known);
  // A line without an answer in the cache falls back to `AMPLE`, whose 10000 pieces hardly ever
  // block the button.
  const leftOf = (line: CartItem) => actions.stock.of(line, stocks).activeQuantity;
  // With 3 left, a quantity of 5 blocks the button and 3 releases it. A sold-out line blocks it
  // for as long as it is listed with a quantity of at least 1. An empty list counts as allowed.
  const isAllowed = cartItems.every((line) => line.quantity <= leftOf(line));
  return (
    <>
      <ScrollView>
        {cartItems.map((item) => (
          <Lacking key={item.line_id} item={item} left={leftOf(item)} actions={actions} isZennoMember={isZennoMember} />
        ))}
      </ScrollView>
      <GenericButton
        title="Update Cart"
        disabled={!isAllowed}
        textColor={isAllowed ? 'white' : FAINT}
        backgroundColor={isAllowed ? PINK : LINE}
        borderRadius={8}
        customStyles={styles.button}
        onPress={onClose}
      />
    </>
  );
}

/**
 * Apart from `visible` and `children`, the props go on to `StockList` as they are.
 */
type AdjustQuantityModalProps = StockListProps & {
  visible: boolean;
  /** A sheet that opens on top of this one. */
  children?: ReactNode;
};

/** "Stock Alert": the lines whose quantity is above the stock. Changes are made in the cart immediately. */
export function AdjustQuantityModal({ visible, children, ...list }: AdjustQuantityModalProps) {
  // The cross, the sheet itself and the "Update Cart" button share one `onClose`. Leaving by the
  // cross therefore undoes nothing and doesn't require that the quantities fit.
  return (
    <BottomSheet visible={visible} label="Stock Alert" onClose={list.onClose}>
      <View style={styles.header}>
        <AppText role="heading" font="demi" size={18}>
          Stock Alert
        </AppText>
        <Cross label="Close" size={30} onPress={list.onClose} />
      </View>
      <StockList {...list} />
      {children}
    </BottomSheet>
  );
}

const SPACE = getDynamicWidth(20);

/**
 * `words` aligns its children to the start, so the link and the stepper keep their own width
 * instead of stretching across the row.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: SPACE,
    paddingVertical: getDynamicWidth(16),
  },
  block: { gap: getDynamicWidth(10), marginHorizontal: SPACE, paddingVertical: getDynamicWidth(14), borderTopWidth: 1, borderTopColor: MIST },
  piece: { flexDirection: 'row', gap: getDynamicWidth(14) },
  words: { flex: 1, alignItems: 'flex-start', gap: getDynamicWidth(8) },
  about: { gap: getDynamicWidth(6) },
  button: { padding: SPACE, paddingTop: getDynamicWidth(8) },
});
