/*
 * Mounts the product cards and the parts around them with sample products, as a map from component
 * to named variants. `piece` fills in a whole product record and each sample overrides only what
 * its case needs; `Grid` and `Rail` then lay the samples out as a listing or a sideways rail,
 * inside a Provider with the app's own store. Components that cover the screen go through
 * `opened`, which mounts them on a press and hands them a `close` callback. Importing the module
 * also sets the members' percentage, before any of these elements is rendered.
 */
import { ScrollView, View } from 'react-native';
import { Provider } from 'react-redux';
import { setZennoPercentage } from '@/config/membership';
import { settings } from '@/config/settings';
import {
  AnimatedPriceUpdateComp,
  Badge,
  LockedDealIcon,
  MemberDealIcon,
  NewProductCard,
  OstraAnimation,
  ProductCard,
  RatingStar2,
  SaleEndComp,
  VariantModal,
  WishlistAddedIcon,
  WishlistAddIcon,
  WishModeIcon,
  type ProductCardProps,
} from '@/features/cards';
import { MtoChooseOptionModal } from '@/features/cards/MtoChooseOptionModal';
import { ReviewBox } from '@/features/cards/ReviewBox';
import { WishlistforCart } from '@/features/cart/WishlistforCart';
import type { ProductMini } from '@/records';
import { StylesSheet } from '@/screens/reels/StylesSheet';
import { store } from '@/store';
import { GREEN, GREY, ORANGE, PINK, WINE } from '@/utils/colors';
import { responsiveWidth, width as windowWidth } from '@/utils/sizing';
import { Stateful, opened, type Stories } from '../story';

// Gives members a discount, so that their prices are shown.
setZennoPercentage(0.05);

/**
 * File names of a product's pictures. The order counts: the first one also becomes the main
 * picture in `piece`.
 */
const VIEWS = ['front', 'side', 'detail', 'box', 'size'];

/** A sample product. Its pictures come from the demo shop, if that is running. */
function piece(id: number, handle: string, more: Partial<ProductMini> = {}): ProductMini {
  // One address per view, so 'silver-trinity-ring' begins with
  // pictures/pieces/silver-trinity-ring/front.svg under the base URL. Nothing checks that the
  // files exist.
  const pictures = VIEWS.map((view) => `${settings.baseUrl}pictures/pieces/${handle}/${view}.svg`);
  // Matches the first character of each word together with the hyphen before it, then turns that
  // hyphen into a space and the letter into a capital: 'silver-trinity-ring' becomes 'Silver
  // Trinity Ring'. A digit has no capital, so '-18kt' becomes ' 18kt'.
  const title = handle.replace(/(^|-)\w/g, (start) => start.replace('-', ' ').toUpperCase());
  // `more` is spread last, so it wins over every default, even the title worked out above. A key
  // passed as undefined would also replace its default.
  return {
    id,
    title,
    image_url: pictures[0],
    low_res_images: pictures,
    price: 1399,
    jewellery_type: 'silver',
    avg_review: 4.6,
    review_count: 212,
    ...more,
  };
}

/**
 * Milliseconds, with 86,400,000 to a day, so `inDays(3)` lies 259,200,000 ms ahead. It reads the
 * clock when called, and its callers here run once as the module loads, so a sale's end stays put
 * while its story renders again.
 */
const inDays = (days: number) => Date.now() + days * 86_400_000;
/** The id of an anklet in the demo shop, whose sizes can be loaded. */
const ANKLET = '8829517999130';
/**
 * Title and value pairs for the made-to-order sheet, which takes them as `mtoValues`.
 */
const MAKE = [
  { title: 'Select Ring Size', value: '12' },
  { title: 'Choice of Metal', value: '18KT' },
  { title: 'Choice of Colour', value: 'Rose Gold' },
];
/**
 * One line of text in two parts, each with its own colour; only the coupon code is bold.
 */
const COUPON = [
  { text: '₹200 off with', color: GREY },
  { text: 'FLAT200', color: PINK, bold: true },
];

/**
 * Keeps the default price of 1399 against an earlier 2399, so it is 1000 cheaper, about 42% off.
 */
const pendant = piece(1, 'oxidised-silver-compass-pendant-with-chain', {
  compare_at_price: 2399,
  metafield_tags: 'new_badge',
  product_left_text: 'Only 4 left!',
});
const band = piece(2, 'silver-starlit-eternity-band', { price: 1699, compare_at_price: 2899, new_secondary_tag: COUPON });
/**
 * No reviews and no earlier price. The average of 4.6 from `piece` stays in the record, so the
 * count of 0 is what marks this case.
 */
const signet = piece(3, 'golden-onyx-signet-ring', { price: 2299, review_count: 0 });
/**
 * Besides its card, this one supplies the price, name and picture of the made-to-order sheet.
 */
const diamond = piece(4, 'ira-lab-diamond-pendant-in-18kt-rose-gold', {
  price: 24799,
  compare_at_price: 27799,
  jewellery_type: 'gold',
  metafield_tags: 'pure_gold',
});
/**
 * Has the local id 5 in the lists. Stories that load sizes spread it and replace the id with
 * `ANKLET`, which the demo shop knows.
 */
const anklet = piece(5, 'rose-gold-monsoon-blossom-anklet', { price: 1599, compare_at_price: 1999, product_type: 'Anklets' });
/**
 * The only sample with an `app_price`, which is 100 below its normal price.
 */
const necklace = piece(6, 'silver-maa-engraved-necklace', {
  price: 2099,
  app_price: 1999,
  compare_at_price: 3799,
  jewellery_type: 'personalised',
  metafield_tags: 'limited_edition',
});
/**
 * Combines a delivery promise with a sale that is still running, so a card has to find room for
 * both.
 */
const soon = piece(7, 'silver-trinity-ring', {
  compare_at_price: 1999,
  get_it_by_data: { text: 'Get it by Tomorrow', color: GREEN, bold: true },
  sale_end_date: inDays(3),
  metafield_tags: 'designer_s_pick',
});
/**
 * Awkward data on purpose: an overlong title, an empty picture list and a price of 899 above the
 * compare price of 799, where a plain discount sum would come out negative. Both picture fields
 * are overridden because `piece` would otherwise fill in five addresses.
 */
const broken = piece(8, 'no-such-piece', {
  title: 'A Piece With a Very Long Name That Goes On and On Until It Has To Be Cut',
  image_url: '',
  low_res_images: [],
  price: 899,
  compare_at_price: 799,
});
/**
 * `offPerc` is written by hand and agrees with the prices: 650 off 1299 is 50%. Change them
 * together. This sample is not in `PIECES`; the wishlist and after-order stories name it
 * themselves.
 */
const offered = piece(9, 'golden-crescent-ring', { price: 649, compare_at_price: 1299, offPerc: 50, offer: { title: 'Buy 2 get 1', code: 'B2G1' } });
/**
 * The range is ready-made text. The default price of 1399 falls inside it, and the compare price
 * equals its upper end.
 */
const range = piece(10, 'silver-chandni-halo-studs', { price_range: '₹1,199 - ₹1,799', compare_at_price: 1799 });

/** The width and the margins of a card in a listing. */
const column = { width: Math.round(windowWidth / 2) - 5, smallMargin: 10, enableCollectionStyles: true, showCarousel: true };

/**
 * Even positions get a left margin of 10 and odd ones none, which fits two cards to a row. A
 * story's own props are spread after `column`, so they can override the width or the flags set
 * there. Keys are the product ids, so one grid must not hold the same product twice.
 */
const Grid = ({ pieces, ...props }: { pieces: ProductMini[] } & Partial<ProductCardProps>) => (
  <Provider store={store}>
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', marginRight: -10 }}>
      {pieces.map((item, index) => (
        <ProductCard key={item.id} item={item} index={index} leftMargin={index % 2 ? 0 : 10} page="gallery" {...column} {...props} />
      ))}
    </View>
  </Provider>
);

/**
 * Sets no widths, so each story sizes its own cards. With `handled`, a tap on a card reaches it
 * even while the keyboard is open, instead of only closing the keyboard.
 */
const Rail = ({ children }: { children: React.ReactNode }) => (
  <Provider store={store}>
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingHorizontal: responsiveWidth(5) }}>
      {children}
    </ScrollView>
  </Provider>
);

/**
 * The ids must differ, since the lists use them as React keys.
 */
const PIECES = [pendant, band, diamond, signet, anklet, necklace, soon, broken, range];
/**
 * `as const` keeps 'row' and 'center' as literal types; widened to string they would not fit a
 * View's style.
 */
const row = { flexDirection: 'row', alignItems: 'center', gap: 16, marginHorizontal: 16 } as const;

/**
 * The elements are created once, at import; only the functions inside `opened` and `Stateful` run
 * later. Choosing a variant and closing the sheet both call the same `close`. In the rolling
 * price, each touch adds 250 to the kept number, so 1299 becomes 1549 and then 1799, while the
 * compare price stays as it is.
 */
export const products: Stories = {
  ProductCard: {
    'in a listing': <Grid pieces={PIECES} hideSaleEnd={false} />,
    'in a rail': (
      <Rail>
        {PIECES.map((item, index) => (
          <ProductCard key={item.id} item={item} index={index} width={responsiveWidth(44)} smallMargin={responsiveWidth(2.5)} />
        ))}
      </Rail>
    ),
    'in the wishlist': <Grid pieces={[offered, band]} wishMode />,
    'out of stock': <Grid pieces={[pendant, soon]} isOos />,
    'after an order': <Grid pieces={[offered, band]} afterSellItem />,
    'in the box builder': <Grid pieces={[signet, anklet]} buildBoxMode builBoxTitle="Add To Box" />,
    'without its button': <Grid pieces={[necklace, signet]} hideCartButton />,
    loading: <Grid pieces={[signet, band]} isLoading />,
  },
  NewProductCard: {
    'in a rail': (
      <Rail>
        {PIECES.map((item, index) => (
          <NewProductCard key={item.id} item={item} index={index} smallMargin={responsiveWidth(2.5)} />
        ))}
      </Rail>
    ),
    "in a celebrity's video": (
      <Rail>
        {PIECES.map((item, index) => (
          <NewProductCard key={item.id} item={item} index={index} width={responsiveWidth(75)} smallMargin={10} celebProdMode />
        ))}
      </Rail>
    ),
  },
  VariantModal: {
    'sizes of an anklet': opened('Choose a size', (close) => (
      <VariantModal visible item={{ ...anklet, id: ANKLET }} onSelect={close} onClose={close} />
    )),
    'before it goes into a box': opened('Look at a ring', (close) => (
      <VariantModal visible item={band} buildBoxMode builBoxTitle="Add To Box" onSelect={close} onClose={close} />
    )),
  },
  MtoChooseOptionModal: {
    'gold that is sold out': opened('Made to order', (close) => (
      <MtoChooseOptionModal
        visible
        price={diamond.price}
        comparePrice={diamond.compare_at_price}
        date="22nd Feb"
        mtoValues={MAKE}
        name={diamond.title}
        img={diamond.image_url}
        onBuyNow={close}
        buyMto={close}
        onClose={close}
      />
    )),
  },
  Badge: {
    'each kind': (
      <View style={row}>
        <Badge category="FlashSale" />
        <Badge category="BestSeller" />
        <Badge category="NewArrival" />
        <Badge category="ZennoDeal" text="Members" />
      </View>
    ),
  },
  'Beside a price': {
    ratings: (
      <View style={row}>
        <RatingStar2 ratingObj={{ ratings: '4.6', views: 212 }} />
        <RatingStar2 ratingObj={{ ratings: '4.6', views: 212 }} isProductCard hideViews />
        <RatingStar2 ratingObj={{ ratings: '4.6', views: 212 }} isProductCard isPairWith hideViews color={ORANGE} />
        <ReviewBox ratingObj={{ ratings: 4.6, views: 2120 }} />
        <ReviewBox ratingObj={{ ratings: 4.6, views: 2120 }} crouselMode />
      </View>
    ),
    'end of a sale': (
      <View style={row}>
        <SaleEndComp timeStamp={inDays(3)} />
      </View>
    ),
    "members' price": <OstraAnimation price={1169} isDealItem showTooltip />,
    'rolls up when tapped': (
      <Stateful initial={1299}>
        {(price, change) => (
          <View style={row} onTouchEnd={() => change(price + 250)}>
            <AnimatedPriceUpdateComp newPrice={`₹${price}`} comparePrice="₹2,999" />
          </View>
        )}
      </Stateful>
    ),
    icons: (
      <View style={row}>
        <WishlistAddIcon />
        <WishlistAddIcon isNew />
        <WishlistAddedIcon />
        <WishModeIcon />
        <MemberDealIcon width={32} height={32} color={WINE} />
        <LockedDealIcon width={32} height={32} color={WINE} />
      </View>
    ),
  },
  'A reel’s styles': {
    'the first can be added': opened('Styles', (close) => (
      <Provider store={store}>
        <StylesSheet products={[{ ...anklet, id: ANKLET }, band, signet]} onClose={close} />
      </Provider>
    )),
  },
  WishlistforCart: {
    'the first can be added': (
      <Provider store={store}>
        <WishlistforCart data={[{ ...anklet, id: ANKLET }, band, signet]} />
      </Provider>
    ),
  },
};
