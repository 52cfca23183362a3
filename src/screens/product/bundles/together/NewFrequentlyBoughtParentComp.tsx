/*
 * Lays out a block of products as a title, a sideways scrolling row of cards and an optional text
 * below. `useOpenCard` holds the index of the open card for the whole row, so at most one is open,
 * and each card reports a press on its link back by index. Prices are settled here, before an item
 * reaches its card.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { OfferSegment } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import { withAppPrice } from '@/features/cards';
import type { ProductMini } from '@/records';
import { GREY, PALE_ORANGE, PAPER } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { usePageState } from '../../page';
import { asOffered } from '../pieces';
import { StyledTitle } from '../StyledTitle';
import { NewFrequentlyBoughtComp } from './NewFrequentlyBoughtComp';
import { useOpenCard } from './useOpenCard';

type BlockProps = {
  fbtTitle?: string | OfferSegment[];
  fbtBottomText?: string;
  items?: ProductMini[];
  /** The page's own product. */
  details: ProductMini;
  /** The block of chains on a gold product's page. */
  isGold?: boolean;
  /** The second block there, of other gold products. */
  isFreqGoldNew?: boolean;
};

function Title({ fbtTitle, details }: BlockProps) {
  // An empty list falls through to the usual title, as does an empty string below.
  if (Array.isArray(fbtTitle) && fbtTitle.length) return <StyledTitle runs={fbtTitle} />;
  const usual = details.jewellery_type === 'gold' ? 'Must Buy With This Jewellery' : 'Frequently Bought Together';
  return (
    <AppText role="heading" font="demi" size={16} align="center">
      {(typeof fbtTitle === 'string' && fbtTitle) || usual}
    </AppText>
  );
}

function Cards({ items = [], details, isGold = false }: BlockProps) {
  // `swipes` keeps the count of the first render, so this component must be mounted anew when the
  // number of items changes.
  const { row, swipes, opened, handleToggleExpand } = useOpenCard(items.length);
  const chosen = usePageState(({ variant }) => variant);
  const hasSpaceAfter = isGold && items.length > 1 && opened !== null;
  // `asOffered` comes last, so that the page's own product ends up with the price of the chosen
  // variant. Each card gets the ids of the others: of 10, 11 and 12, card 11 gets [10, 12].
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...swipes}
      contentContainerStyle={[styles.row, hasSpaceAfter && styles.spaceAfter]}>
      {items.map((item, index) => (
        <NewFrequentlyBoughtComp
          key={item.id}
          item={asOffered(withAppPrice(item), details, chosen)}
          details={details}
          ids={items.map(({ id }) => id).filter((id) => id !== item.id)}
          isGold={isGold}
          isExpanded={index === opened}
          onToggleExpand={() => handleToggleExpand(index)}
        />
      ))}
    </ScrollView>
  );
}

/** Products that are often bought with the page's, each with a checkbox that puts it into the cart. */
export function NewFrequentlyBoughtParentComp(props: BlockProps) {
  const { items, fbtBottomText, isGold, isFreqGoldNew } = props;
  if (!items?.length) return null;
  // The key on `Cards` remounts the row when the item count changes, which closes any open card
  // and gives the swipes the new count.
  return (
    <View style={[styles.block, (isGold || isFreqGoldNew) && styles.cream]}>
      <View style={styles.inset}>
        <Title {...props} />
      </View>
      <Cards key={items.length} {...props} />
      {!!fbtBottomText && (
        <AppText size={12} color={GREY} align="center" style={styles.inset}>
          {fbtBottomText}
        </AppText>
      )}
    </View>
  );
}

/**
 * `flexGrow` centres a few cards, while more of them still scroll. The row's gap is also part of
 * `STEP` in `useOpenCard`, so change both together.
 */
const styles = StyleSheet.create({
  block: { gap: responsiveWidth(3.5), marginTop: responsiveWidth(3), paddingVertical: responsiveWidth(4.5), backgroundColor: PAPER },
  cream: { backgroundColor: PALE_ORANGE },
  inset: { paddingHorizontal: responsiveWidth(4) },
  row: { flexGrow: 1, justifyContent: 'center', alignItems: 'flex-start', gap: responsiveWidth(5), paddingHorizontal: responsiveWidth(4) },
  spaceAfter: { paddingRight: responsiveWidth(15) },
});
