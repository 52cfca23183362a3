/*
 * Shows one product of the block as a small card or, for a chain that the row has opened, as a
 * wide one with pictures and a price breakup. The tick is read from the cart in the store and
 * isn't kept here. A press runs `tick` or `untick`, which change the cart, and the card then
 * follows the store. Which card is open is decided by the parent, through `isExpanded` and
 * `onToggleExpand`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAction } from '@/components/async';
import { CheckComp } from '@/components/choices';
import { CachedImage } from '@/components/pictures';
import { Spinner } from '@/components/spinners/Spinner';
import { useGo } from '@/navigation/go';
import type { Id, ProductMini } from '@/records';
import { useAppSelector } from '@/store';
import { CHARCOAL, PINK } from '@/utils/colors';
import { holds } from '@/utils/ids';
import { responsiveWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import { DynamicPriceBreakup } from '../../blocks/breakup/DynamicPriceBreakup';
import { SecondarySlider, ZoomModal, type Slide } from '../../media';
import { usePage } from '../../page';
import { PiecePrice } from '../PiecePrice';
import { SOME_ERROR } from '../pieces';
import { tick, untick } from './ticks';
import { useChainDetails } from './useChainDetails';

type CardProps = {
  item: ProductMini;
  /** The page's own product. */
  details: ProductMini;
  /** The block's other products. */
  ids: Id[];
  /** True for a chain: its card can be opened, and it replaces another chain of the block in the cart. */
  isGold: boolean;
  /**
   * Has an effect only together with `isGold`; other cards stay small.
   */
  isExpanded: boolean;
  onToggleExpand: () => void;
};

const Link = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable role="button" hitSlop={10} onPress={onPress} style={styles.link}>
    <AppText font="demi" size={12} color={PINK} style={styles.underlined}>
      {title}
    </AppText>
  </Pressable>
);

function Pictures({ slides }: { slides: Slide[] }) {
  // The index of the enlarged slide, or null while the zoom is closed. Index 0 is the first slide,
  // so visibility must be tested against null and not by truthiness.
  const [zoomed, setZoomed] = useState<number | null>(null);
  // Must stay below `useState`, as the slides arrive after the first render and the number of
  // hooks may not change.
  if (!slides.length) return null;
  return (
    <>
      <SecondarySlider isFBT slides={slides} onPress={setZoomed} />
      <ZoomModal visible={zoomed !== null} slides={slides} activeSlide={zoomed ?? 0} onClose={() => setZoomed(null)} />
    </>
  );
}

/** A product that is often bought with the page's. Its checkbox is ticked while it is in the cart. */
export function NewFrequentlyBoughtComp({ item, details, ids, isGold, isExpanded, onToggleExpand }: CardProps) {
  const go = useGo();
  const page = usePage();
  // Compares product ids, so any variant of the product in the cart ticks the box.
  const isTicked = useAppSelector(({ cart }) => holds(cart.items, item.id));
  // Depends on `isGold` and not on `isExpanded`, so a chain's details are requested while its card
  // is still closed.
  const { slides, rows } = useChainDetails(item.id, isGold);
  // The page's state is read at the press, so the variant chosen by then is the one added. Only a
  // chain passes `ids`: if chain 12 is ticked with [10, 11] and 10 is in the cart, 12 replaces 10.
  // With an empty list nothing is replaced.
  const toggle = useAction(
    () => (isTicked ? untick(item.id) : tick(item, isGold ? ids : [], page.get(), go)),
    () => showAlert(SOME_ERROR),
  );
  // While the cart is being changed the spinner stands in for the checkbox, so it can't be pressed
  // again. Both use the same style, which keeps the layout still.
  const checkBox = toggle.isBusy ? (
    <Spinner size="small" color={PINK} style={styles.check} />
  ) : (
    <CheckComp
      isNew
      label={item.title}
      active={isTicked}
      setActive={() => toggle.run()}
      checkBoxSize={responsiveWidth(5)}
      customStyles={styles.check}
    />
  );

  if (isGold && isExpanded) {
    // `open` follows `card`, so its width replaces the small one.
    return (
      <View style={[styles.card, styles.open]}>
        <View style={styles.row}>
          {checkBox}
          <CachedImage uri={item.image_url} contentFit="contain" style={styles.smallPicture} />
          <View style={styles.words}>
            <AppText>{item.title}</AppText>
            <PiecePrice item={item} mrpLabel="MRP: " withPaise />
          </View>
        </View>
        <Pictures slides={slides} />
        <AppText role="heading" aria-level={3} font="demi">
          Price Breakup
        </AppText>
        <DynamicPriceBreakup isFBT rows={rows} basicDetails={details} />
        <Link title="Close" onPress={onToggleExpand} />
      </View>
    );
  }
  // The checkbox comes after the picture, so it is drawn on top of it.
  return (
    <View style={styles.card}>
      <CachedImage uri={item.image_url} contentFit="contain" style={styles.picture} />
      <View style={styles.corner}>{checkBox}</View>
      <View style={styles.caption}>
        <PiecePrice item={item} size={13} />
        <AppText size={12} color={CHARCOAL} numberOfLines={1}>
          {item.title}
        </AppText>
        {isGold && <Link title="View Details" onPress={onToggleExpand} />}
      </View>
    </View>
  );
}

const WIDTH = responsiveWidth(27);
/**
 * Size of the box around the tick. It is larger than the tick itself, which is
 * `responsiveWidth(5)`.
 */
const CHECK = responsiveWidth(9);

const styles = StyleSheet.create({
  card: { width: WIDTH, overflow: 'hidden', borderRadius: 10, backgroundColor: 'white' },
  picture: { width: WIDTH, height: WIDTH },
  corner: { position: 'absolute', top: 0, right: 0 },
  check: { width: CHECK, height: CHECK, justifyContent: 'center', paddingVertical: 0, paddingHorizontal: 0, marginBottom: 0 },
  caption: { gap: 3, paddingHorizontal: responsiveWidth(1.25), paddingVertical: responsiveWidth(2) },
  open: { width: responsiveWidth(82), gap: responsiveWidth(3), padding: responsiveWidth(3) },
  row: { flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(2) },
  smallPicture: { width: responsiveWidth(15), height: responsiveWidth(15), borderRadius: 6 },
  words: { flex: 1, gap: 4 },
  link: { alignSelf: 'center', paddingVertical: 4 },
  underlined: { textDecorationLine: 'underline' },
});
