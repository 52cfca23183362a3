/*
 * Shows a bottom sheet with an estimated price, an arrival date and the options a piece would be
 * made with, and offers two ways on. What it says about the piece comes from props, and remote
 * config styles the two buttons. Buy Now packs the options and both prices into one config, hands
 * that to `onBuyNow` and closes the sheet. Customize calls `buyMto` and nothing else, so closing
 * is then up to the caller.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PressableFace } from '@/components/buttons';
import { CachedImage } from '@/components/pictures';
import { Tooltip } from '@/components/tooltip';
import { BottomSheet } from '@/components/windows';
import { useRemoteConfig } from '@/config/remoteConfig';
import { LinearGradient } from '@/platform/LinearGradient';
import type { ProductMini } from '@/records';
import { CHARCOAL, GREY, INK } from '@/utils/colors';
import { formatIndianCurrency } from '@/utils/format';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { AnimatedPriceUpdateComp } from './AnimatedPriceUpdateComp';
import { ChooserHeading } from './ChooserHeading';
import type { MtoOption } from './madeToOrder';
import { formatMtoValues, shownTitle, type MtoConfig } from './mtoValues';
import { WEIGHT_NOTE_WITH_DETAILS } from './weightNotes';

type MtoChooseOptionModalProps = {
  /**
   * `CardLayers` mounts the sheet only while it should be open, and passes true from the start.
   */
  visible: boolean;
  /**
   * Both prices are used twice: formatted for display, and as they are for the config that Buy Now
   * sends.
   */
  price?: ProductMini['price'];
  comparePrice?: ProductMini['compare_at_price'];
  /** When the piece would arrive. */
  date: string;
  /** How the piece is made unless the shopper customizes it. */
  mtoValues: MtoOption[];
  /**
   * The name and the picture are for display and don't go into the config.
   */
  name?: string;
  img?: string;
  onBuyNow: (config: MtoConfig) => void;
  /** Opens the product's page, where all options can be changed. */
  buyMto: () => void;
  /**
   * Also called after Buy Now, so it doesn't mean that the shopper declined.
   */
  onClose: () => void;
};

/**
 * A missing price or a price of 0 gives an empty string, not "₹0".
 */
const rupees = (price: ProductMini['compare_at_price']) => (price ? `₹${formatIndianCurrency(price)}` : '');

/**
 * The same animated component fills both halves. On the right it gets the date as `newPrice`, and
 * `deliveryDateMode` tells it that this isn't a price.
 */
function Estimate({ price, comparePrice, date }: Pick<MtoChooseOptionModalProps, 'price' | 'comparePrice' | 'date'>) {
  return (
    <LinearGradient colors={['#FFE9EE', '#FFF7E8']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.estimate}>
      <View style={styles.half}>
        <View style={styles.row}>
          <Text style={styles.label}>Estimated Price</Text>
          <Tooltip text={WEIGHT_NOTE_WITH_DETAILS} color="#C98A1B" backgroundColor={CHARCOAL} infoSize={18} bottomRight />
        </View>
        <AnimatedPriceUpdateComp newPrice={rupees(price)} comparePrice={rupees(comparePrice)} />
      </View>
      <View style={styles.half}>
        <AnimatedPriceUpdateComp newPrice={date} deliveryDateMode />
        <Text style={styles.small}>Custom creations take a bit more time, but the results are worth the wait!</Text>
      </View>
    </LinearGradient>
  );
}

function Buttons({ onBuyNow, onCustomize }: { onBuyNow: () => void; onCustomize: () => void }) {
  const config = useRemoteConfig();
  // A plain function that returns elements, not a component, so it must not call hooks. The two
  // buttons share border and font. The configured font size goes through `Number(...) || 16`: '14'
  // gives 14, while a missing value, 0 or 'abc' gives 16.
  const button = (title: string, color: string, backgroundColor: string, onPress: () => void) => (
    <PressableFace onPress={onPress} style={[styles.button, { backgroundColor, borderColor: config.mto_add_to_cart_border }]}>
      <Text
        style={{ color, fontFamily: config.mto_add_to_cart_font_family, fontSize: getDynamicHeight(Number(config.mto_add_to_cart_font_size) || 16) }}>
        {title}
      </Text>
    </PressableFace>
  );
  // The config keys differ by a prefix only: Buy Now reads those that start with `choose_`,
  // Customize those without it.
  return (
    <View style={styles.row}>
      {button('Buy Now', config.choose_mto_add_to_cart_color_new, config.choose_mto_add_to_cart_bg_new, onBuyNow)}
      {button('Customize', config.mto_add_to_cart_color_new, config.mto_add_to_cart_bg_new, onCustomize)}
    </View>
  );
}

/** For a gold piece that is out of stock: offers to make it to order, with its usual options. */
export function MtoChooseOptionModal(props: MtoChooseOptionModalProps) {
  const { visible, price, comparePrice, date, mtoValues, name, img, onBuyNow, buyMto, onClose } = props;
  const buy = () => {
    // Takes the unformatted prices, as the strings from `rupees` are meant for the screen.
    onBuyNow(formatMtoValues(mtoValues, price, comparePrice));
    // Runs as soon as `onBuyNow` returns, without waiting for work that it may have started.
    onClose();
  };
  // Each option's title is its React key in the list below, so titles must be unique within
  // `mtoValues`.
  return (
    <BottomSheet visible={visible} label="Made to order" onClose={onClose}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.sheet}>
        <ChooserHeading onClose={onClose} />
        <Estimate price={price} comparePrice={comparePrice} date={date} />
        <Text style={styles.small}>Customized products cannot be returned.</Text>
        <View style={styles.row}>
          <CachedImage uri={img} style={styles.picture} />
          <View style={styles.options}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            {mtoValues.map(({ title, value }) => (
              <Text key={title} style={styles.option}>
                {shownTitle(title)}: <Text style={styles.value}>{String(value)}</Text>
              </Text>
            ))}
          </View>
        </View>
        <Buttons onBuyNow={buy} onCustomize={buyMto} />
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * Has to stand above `styles`, which reads it while the module loads.
 */
const GAP = responsiveWidth(2.5);

/**
 * A ScrollView grows to fill its parent by default. `flexGrow: 0` keeps it as tall as its content,
 * and it can still shrink and scroll when the content is taller than the screen.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  sheet: { padding: responsiveWidth(5), gap: responsiveWidth(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  estimate: { flexDirection: 'row', gap: GAP, padding: responsiveWidth(3), borderRadius: 10 },
  half: { flex: 1, gap: 4 },
  label: { fontFamily: 'reg', fontSize: getDynamicWidth(13), color: CHARCOAL },
  small: { fontFamily: 'reg', fontSize: getDynamicWidth(11), lineHeight: getDynamicWidth(15), color: GREY },
  picture: { width: responsiveWidth(25), height: responsiveWidth(25), borderRadius: 8 },
  options: { flex: 1, gap: 4 },
  name: { fontFamily: 'demi', fontSize: getDynamicWidth(15), color: INK },
  option: { fontFamily: 'reg', fontSize: getDynamicWidth(13), color: CHARCOAL },
  value: { fontFamily: 'demi' },
  button: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 8 },
});
