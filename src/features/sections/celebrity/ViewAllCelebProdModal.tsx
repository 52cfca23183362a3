/*
 * Shows a film's products in a bottom sheet and adds related pieces from the retail service to the
 * same grid. The first batch is loaded by the parent and comes in through prods; its ids form the
 * key of the second request, which therefore has to wait for it. If the second request fails, the
 * grid simply stays with the first batch. A tap on a card goes to the parent through onShow.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { ScreenNotice, useLoaded, type Loaded } from '@/components/async';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { ProductGridSkeleton } from '@/components/spinners';
import { Spinner } from '@/components/spinners/Spinner';
import { BottomSheet } from '@/components/windows';
import { hasPrice } from '@/features/cards';
import { CloseIcon } from '@/icons/CloseIcon';
import { isTablet } from '@/platform/device';
import { LinearGradient } from '@/platform/LinearGradient';
import type { ProductMini } from '@/records';
import { PALE_PINK, PINK, SOFT_PINK } from '@/utils/colors';
import { exactWidth, getDynamicHeight, responsiveWidth } from '@/utils/sizing';
import { CardColumns } from '../CardColumns';
import type { SharedCardProps } from '../CardRow';
import { boughtTogether } from '../retailProducts';
import type { CelebritySelection } from '../types';

/**
 * The card's answer travels with the product, as the parent opens a different page for a
 * personalised piece.
 */
export type ShowProduct = (product: ProductMini, isPersonalised: boolean) => void;

type ViewAllCelebProdModalProps = {
  /**
   * Shows or hides the sheet and nothing more. The related pieces are requested as soon as prods
   * holds products, even while this is false.
   */
  visible: boolean;
  /** The film's own products. */
  prods: Loaded<ProductMini[]>;
  videoData: CelebritySelection;
  onShow: ShowProduct;
  onClose: () => void;
};

const TITLE = 'Styles In Vogue';

const CARDS: SharedCardProps = {
  // On a tablet, four of the narrower cards fit side by side.
  width: exactWidth(isTablet ? 44.5 : 46.25),
  page: 'ViewAllCelebProds',
  collectionName: 'ViewAllCelebProds',
  showCarousel: true,
  handleOnPressOutside: true,
  isZennoMember: true,
};

/** Asks the retail service with the film's SKUs, or if there are none with the ids of its products. */
async function fetchGoogleFBT(prods: ProductMini[], { skus }: CelebritySelection): Promise<ProductMini[]> {
  // The two lists are never mixed: a single SKU is enough for the product ids to be ignored.
  const ids = Array.isArray(skus) && skus.length > 0 ? skus : prods.map(({ id }) => id);
  const found = await boughtTogether(ids.filter(Boolean).map((id) => ({ id, quantity: 1 })));
  // Pieces already in the film are dropped, or they would stand in the grid twice. With products 1
  // and 2 and an answer of 2 and 3, only 3 is added. No answer gives an empty list.
  return (found?.products ?? []).filter((product) => hasPrice(product) && !prods.some(({ id }) => id === product.id));
}

/** The film's products, followed by what is often bought with them. */
export function ViewAllCelebProdModal({ visible, prods, videoData, onShow, onClose }: ViewAllCelebProdModalProps) {
  const own = prods.data ?? [];
  // Products 7 and 9 give the key "7,9". An empty list gives null instead, so there is no key
  // until products have arrived.
  const more = useLoaded(own.map(({ id }) => id).join() || null, () => fetchGoogleFBT(own, videoData));
  return (
    <BottomSheet visible={visible} label={TITLE} onClose={onClose} style={styles.sheet}>
      <LinearGradient colors={[SOFT_PINK, PALE_PINK]} style={styles.header}>
        <AppText role="heading" font="demi" size={18}>
          {TITLE}
        </AppText>
        <HeaderButton label="Close" hitSlop={12} onPress={onClose} style={styles.close}>
          <CloseIcon clr="black" size={20} />
        </HeaderButton>
      </LinearGradient>
      {prods.status === 'ready' ? (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.grid}>
          <CardColumns products={[...own, ...(more.data ?? [])]} isNewCard={false} shared={CARDS} onShow={onShow} />
          {own.length > 0 && more.status === 'loading' && <Spinner size="small" color={PINK} />}
        </ScrollView>
      ) : (
        <ScreenNotice {...prods}>
          <ProductGridSkeleton />
        </ScreenNotice>
      )}
    </BottomSheet>
  );
}

/**
 * The close button is taken out of the layout, so the title stays centred across the full width.
 */
const styles = StyleSheet.create({
  sheet: { height: '90%' },
  header: { height: getDynamicHeight(60), alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: responsiveWidth(5) },
  grid: { padding: responsiveWidth(4.25) },
});
