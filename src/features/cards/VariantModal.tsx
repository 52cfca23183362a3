/*
 * Asks the shopper to pick a variant of a product, then hands the choice to `onSelect`.
 * `VariantModal` decides whether anything is shown and picks one of two windows: `Sheet` for the
 * cart or `Box` for the box builder. Both get their variants and the current selection from
 * `useVariants`, draw them with `Tiles` and confirm with `ChooserButton`. A tile press only
 * changes the selection; `onSelect` runs when the button is pressed. Neither window closes itself
 * after a choice, so the parent has to change `visible` or `item`.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useAction } from '@/components/async';
import { ButtonSpinner, PressableFace } from '@/components/buttons/PressableFace';
import { CachedImage } from '@/components/pictures';
import { Spinner } from '@/components/spinners/Spinner';
import { BottomSheet, ModalWindow } from '@/components/windows';
import { useCtaStyle } from '@/config/ctaStatics';
import { CloseIcon } from '@/icons/CloseIcon';
import { FadeInView } from '@/platform/FadeInView';
import type { Id, ProductMini } from '@/records';
import { INK, MUTED, PALE_PINK, PINK } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { getGradientColors } from '@/utils/lists';
import { getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { ChooserHeading } from './ChooserHeading';
import { ProductCardImageComp } from './ProductCardImageComp';
import { isAnklet, isRing, notifyOutOfstock } from './productRequests';
import { useVariants } from './useVariants';
import { variantTitle } from './variantTitle';

type VariantModalProps = {
  visible?: boolean;
  /**
   * Without an item nothing is shown, even if `visible` is true.
   */
  item?: ProductMini | null;
  /** Called with the chosen variant, and with whether it goes into a box. */
  onSelect?: (variantId?: Id, isFromBox?: boolean) => void;
  /**
   * Runs on the window's own close controls, and is also passed to `useVariants`.
   */
  onClose?: () => void;
  /** For the box builder: shows the product in large before it is added to the box. */
  buildBoxMode?: boolean;
  /**
   * The button's text in the box builder for products without variants. Anklets and rings get a
   * fixed text there instead.
   */
  builBoxTitle?: string;
  /** A sold-out variant can be chosen too, as it may be made to order. */
  canBeMade?: boolean;
};

/**
 * Everything is required here because `VariantModal` fills in the defaults before it renders a
 * window.
 */
type ChooserProps = Required<Omit<VariantModalProps, 'visible' | 'item' | 'buildBoxMode'>> & { product: ProductMini };
type Variants = ReturnType<typeof useVariants>;

/**
 * The button's look comes from the `variant_modal_choose_options` style, and each missing part has
 * its own fallback, so it also works with no style at all. A `fontSize` that is missing, zero or
 * not a number becomes 14 before scaling: "16" gives 16, "large" gives 14.
 */
function ChooserButton({ title, busy, onPress }: { title: string; busy?: boolean; onPress: () => void }) {
  const { fontSize, fontColor, linearGradient, ctaImage, start, end } = useCtaStyle('variant_modal_choose_options') ?? {};
  const text = [styles.buttonText, { color: fontColor ?? 'white', fontSize: getDynamicWidth(Number(fontSize) || 14) }];
  return (
    <PressableFace
      gradientColors={getGradientColors(linearGradient, PINK)}
      ctaImage={ctaImage}
      start={start}
      end={end}
      busy={busy}
      onPress={onPress}
      style={styles.button}>
      <Text style={text}>{title}</Text>
      {busy && <ButtonSpinner color={fontColor ?? 'white'} />}
    </PressableFace>
  );
}

/**
 * Takes the whole result of `useVariants`, so both windows can spread it in. Until there is a list
 * it shows a spinner in the same `tiles` style, whose minimum height keeps the space from
 * collapsing. Up to four variants have a basis of 46%, two to a row; from five on the basis is
 * 30%, three to a row, so five make rows of three and two. If `variantTitle` gives an empty
 * result, the raw title is shown.
 */
function Tiles({ variants, selected, select, showsPrice }: Variants & { showsPrice: boolean }) {
  if (!variants) return <Spinner color="black" style={styles.tiles} />;
  return (
    <FadeInView duration={250} style={styles.tiles}>
      {variants.map(({ id, title, price }) => (
        <Pressable
          key={id}
          role="radio"
          aria-checked={id === selected}
          onPress={() => select(id)}
          style={[styles.tile, variants.length > 4 && styles.smallTile, id === selected && styles.chosenTile]}>
          <Text style={styles.tileTitle}>{variantTitle({ title }) || title}</Text>
          {showsPrice && <Text style={styles.tilePrice}>{rupees(price)}</Text>}
        </Pressable>
      ))}
    </FadeInView>
  );
}

/**
 * The button appears once something is selected. For a sold-out variant `canBeMade` decides: with
 * it the button says "Buy Now" and still calls `onSelect`, without it the button says "Notify Me"
 * and calls `notifyOutOfstock`. The text and the press handler test the same two flags, so change
 * them together. `onSelect` gets no second argument here, which marks the choice as not meant for
 * a box.
 */
function Sheet({ product, onSelect, onClose, canBeMade }: ChooserProps) {
  const variants = useVariants(product, true, onClose);
  const { selected, isSoldOut } = variants;
  return (
    <BottomSheet visible label="Variants" onClose={onClose}>
      <View style={styles.sheet}>
        <ChooserHeading onClose={onClose} />
        <View style={styles.row}>
          <CachedImage uri={product.image_url} style={styles.picture} />
          <Text style={styles.title}>{product.title}</Text>
        </View>
        {/* An offer after an order has its own price, which is not that of its variants. */}
        <Tiles {...variants} showsPrice={!product.afterSellItem} />
        {selected !== undefined && (
          <ChooserButton
            title={isSoldOut ? (canBeMade ? 'Buy Now' : 'Notify Me') : 'Add To Cart'}
            onPress={() => (isSoldOut && !canBeMade ? notifyOutOfstock(product) : onSelect(selected))}
          />
        )}
      </View>
    </BottomSheet>
  );
}

/**
 * A `price_range` replaces both the price and the MRP. Otherwise the MRP follows only if there is
 * one; the `!!` matters because a `compare_at_price` of 0 would be printed as "0" after the price.
 */
function BoxPrice({ price, compare_at_price, price_range }: ProductMini) {
  if (price_range) return <Text style={styles.boxPrice}>{price_range}</Text>;
  return (
    <Text style={styles.boxPrice}>
      {rupees(price)}
      {!!compare_at_price && (
        <Text style={styles.mrp}>
          {'  MRP '}
          <Text style={styles.struck}>{rupees(compare_at_price)}</Text>
        </Text>
      )}
    </Text>
  );
}

function Box({ product, onSelect, onClose, builBoxTitle }: ChooserProps) {
  // Hooks must run on every render, so `useVariants` is called for other products too and is told
  // by this flag whether the product has variants to choose from.
  const hasVariants = isAnklet(product) || isRing(product);
  const variants = useVariants(product, hasVariants, onClose);
  const { selected, isSoldOut, check } = variants;
  // The stock is checked again on each press, whatever the button's text says. True adds the
  // variant to the box and false leads to the notice. The comparison with `false` is deliberate:
  // an answer of undefined does neither.
  const confirm = useAction(async () => {
    if (selected === undefined) return;
    const isInStock = await check(selected);
    if (isInStock) onSelect(selected, true);
    if (isInStock === false) notifyOutOfstock(product);
  });
  // The full-size Pressable comes before the box, so it lies beneath it and only presses outside
  // the box close the window. Its `tabIndex` of -1 keeps it out of the keyboard's tab order, where
  // the round close button does the same job.
  return (
    <ModalWindow visible label="Variants" onClose={onClose} animationType="slide" backdropColor="rgba(0, 0, 0, 0.5)" style={styles.centred}>
      <Pressable style={StyleSheet.absoluteFill} onPress={onClose} accessibilityLabel="Close" tabIndex={-1} />
      <View style={styles.box}>
        <ProductCardImageComp item={product} width={responsiveWidth(80)} showCarousel isByob />
        {hasVariants ? (
          <>
            <Text role="heading" aria-level={2} style={styles.variants}>
              Variants
            </Text>
            <Tiles {...variants} showsPrice={false} />
            {selected !== undefined && <ChooserButton title={isSoldOut ? 'Notify Me' : 'Add To Box'} busy={confirm.isBusy} onPress={confirm.run} />}
          </>
        ) : (
          <View style={[styles.row, styles.foot]}>
            <View style={styles.texts}>
              <BoxPrice {...product} />
              <Text numberOfLines={1} style={styles.title}>
                {product.title}
              </Text>
            </View>
            <ChooserButton title={builBoxTitle} onPress={() => onSelect(undefined, true)} />
          </View>
        )}
        <Pressable role="button" accessibilityLabel="Close" onPress={onClose} hitSlop={12} style={styles.close}>
          <CloseIcon clr="#FFFFFF" size={getDynamicWidth(15)} />
        </Pressable>
      </View>
    </ModalWindow>
  );
}

/**
 * One shared function for both defaults, so an omitted callback keeps the same identity between
 * renders.
 */
const nothing = () => undefined;

/** Asks for the size of an anklet or ring before it is added to the cart. In the box builder it shows the product first. */
export function VariantModal({
  visible = false,
  item,
  onSelect = nothing,
  onClose = nothing,
  buildBoxMode = false,
  builBoxTitle = '',
  canBeMade = false,
}: VariantModalProps) {
  // Returning null unmounts the window, so its state is dropped and the next opening starts
  // afresh. This is why both windows can set `visible` permanently.
  if (!visible || !item) return null;
  const Chooser = buildBoxMode ? Box : Sheet;
  return <Chooser product={item} onSelect={onSelect} onClose={onClose} builBoxTitle={builBoxTitle} canBeMade={canBeMade} />;
}

/**
 * Besides the spacing, this sets how far the close button sticks out over the box's corner.
 */
const GAP = responsiveWidth(2.5);

/**
 * The components above can use `styles` because they read it when they render, after the module
 * has been evaluated.
 */
const styles = StyleSheet.create({
  sheet: { padding: responsiveWidth(5), gap: responsiveWidth(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(4) },
  picture: { width: responsiveWidth(30), height: responsiveWidth(30), borderRadius: 8 },
  title: { flexShrink: 1, fontFamily: 'reg', fontSize: getDynamicWidth(15), color: INK },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: GAP, minHeight: responsiveHeight(7) },
  tile: {
    flexGrow: 1,
    flexBasis: '46%',
    minHeight: 44,
    justifyContent: 'center',
    alignItems: 'center',
    gap: 3,
    padding: GAP,
    borderWidth: 1,
    borderColor: MUTED,
    borderRadius: 8,
    backgroundColor: 'white',
  },
  smallTile: { flexBasis: '30%' },
  chosenTile: { borderColor: PINK, backgroundColor: PALE_PINK },
  tileTitle: { fontFamily: 'reg', fontSize: getDynamicWidth(14), color: INK, textAlign: 'center' },
  tilePrice: { fontFamily: 'demi', fontSize: getDynamicWidth(14), color: INK },
  button: {
    height: responsiveHeight(5),
    minHeight: 44,
    paddingHorizontal: responsiveWidth(5),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
  },
  buttonText: { fontFamily: 'demi' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  box: { width: responsiveWidth(90), gap: GAP, padding: responsiveWidth(5), borderRadius: 16, backgroundColor: 'white' },
  variants: { fontFamily: 'demi', fontSize: getDynamicWidth(18), color: INK },
  foot: { justifyContent: 'space-between', marginTop: responsiveWidth(1.5) },
  texts: { flex: 1, gap: 4 },
  boxPrice: { fontFamily: 'demi', fontSize: getDynamicWidth(16), color: INK },
  mrp: { fontFamily: 'reg', fontSize: getDynamicWidth(13), color: MUTED },
  struck: { textDecorationLine: 'line-through' },
  close: { position: 'absolute', top: -GAP, right: -GAP, padding: 8, borderRadius: 20, backgroundColor: 'black' },
});
