/*
 * Shows blocks of the product page outside a real page. Most get plain props, but the footer
 * buttons read a page context, so olderBar builds a small page for each stock state. The price
 * figures are typed in, not calculated, and have to be kept consistent by hand: in PriceBreakup
 * 4,000 + 1,000 + 150 makes 5,150, and after the discount 4,000 + 800 + 144 makes 4,944.
 */
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { settings } from '@/config/settings';
import { go } from '@/navigation/go';
import { DynamicPriceBreakup } from '@/screens/product/blocks/breakup/DynamicPriceBreakup';
import { PriceBreakup } from '@/screens/product/blocks/breakup/PriceBreakup';
import { ShareButtonRow } from '@/screens/product/blocks/card/WishAndShare';
import { LgdImageComp } from '@/screens/product/blocks/details/diamonds';
import { FeatureWebView } from '@/screens/product/blocks/details/FeatureWebView';
import { ProductSpecifications } from '@/screens/product/blocks/details/ProductSpecifications';
import { TagsComponent } from '@/screens/product/blocks/details/TagsComponent';
import { buying } from '@/screens/product/buying';
import { FooterButtons } from '@/screens/product/footer/FooterButtons';
import { PageContext, pageStore, UNKNOWN_STOCK, type PageStock } from '@/screens/product/page';
import { wishAndShare } from '@/screens/product/wishAndShare';
import { store as appStore } from '@/store';
import { Stateful, type Stories } from '../story';

const inset = { marginHorizontal: 16 };
/**
 * Each row is three strings, and cells may hold markup. The total adds the gold and the discounted
 * making charge, 6,767 + 2,720 = 9,487; the struck-out 3,400 doesn't count.
 */
const breakup = [
  ['14KT Gold<i>At today’s rate</i>', '1.22 g', '₹6,767'],
  ['Making', '<strike>₹3,400</strike>', '₹2,720'],
  ['<b>Total</b>', '', '<b>₹9,487</b>'],
];

/**
 * The caller names only the stock fields that matter to its story. An empty object leaves
 * UNKNOWN_STOCK as it is, which is the waiting state.
 */
function olderBar(stock: Partial<PageStock>) {
  // The variant repeats the product's price, so the two can't disagree in the bar.
  const [product, variant] = [
    { id: 1, title: 'Silver Titli Studs', price: 1299 },
    { id: 11, price: 1299 },
  ];
  // The given stock is spread after the unknown defaults so that it wins. The one variant is also
  // the whole variants list.
  const store = pageStore({ product, variant, details: { product_mini: product, variants: [variant] }, stock: { ...UNKNOWN_STOCK, ...stock } });
  // The buying and wish actions are built on the same store that is spread in first, so they act
  // on the state the buttons show. extrasSettled resolves to true at once, so a purchase has no
  // extras to wait for. With a single variant there is nothing to switch to, hence the empty
  // setActiveVariant.
  const page = { ...store, ...buying(store, { go, extrasSettled: async () => true }), ...wishAndShare(store), setActiveVariant: () => undefined };
  // Two sources of state are needed: the app's own Redux store and the page made above. The
  // function runs while the stories map is built, so each story keeps its own page for as long as
  // the module is loaded, even if it is unmounted and shown again.
  return (
    <Provider store={appStore}>
      <PageContext value={page}>
        <View style={{ paddingTop: 32 }}>
          <FooterButtons />
        </View>
      </PageContext>
    </Provider>
  );
}

/** The variants of a product page's blocks that the demo shop's pages don't show. */
export const productBlocks: Stories = {
  FooterButtons: {
    'few left': olderBar({ isKnown: true, activeQuantity: 3 }),
    'sold out': olderBar({ isKnown: true, isOut: true }),
    waiting: olderBar({}),
  },
  ShareButtonRow: {
    plain: (
      <Stateful initial={false}>{(isWished, change) => <ShareButtonRow addedToWish={isWished} addToWishList={() => change(!isWished)} />}</Stateful>
    ),
    sharing: <ShareButtonRow addedToWish loading />,
  },
  DynamicPriceBreakup: {
    'on a card': (
      <View style={inset}>
        <DynamicPriceBreakup rows={breakup} isFBT />
      </View>
    ),
    accordion: <DynamicPriceBreakup rows={breakup} />,
  },
  PriceBreakup: {
    plain: (
      <PriceBreakup
        silverAndDiamondPrice="₹4,000"
        makingCharges="₹1,000"
        makingChargesAfterDiscount="₹800"
        initialTax="₹150"
        finalTax="₹144"
        finalValue="₹5,150"
        finalValueAfterDiscount="₹4,944"
      />
    ),
  },
  ProductSpecifications: {
    plain: (
      <ProductSpecifications
        rows={[
          ['Metal', '<b> 925 </b>', '3.4 g'],
          ['Stone', 'Zircon', '18'],
        ]}
      />
    ),
  },
  FeatureWebView: {
    plain: <FeatureWebView title="Description" newDetails={{ body_html: '<p>A pear-cut stone.</p><ul><li>925 silver</li></ul>' }} />,
  },
  LgdImageComp: { plain: <LgdImageComp title="Our diamonds" url={`${settings.baseUrl}pictures/leaflets/our-diamonds.svg`} /> },
  TagsComponent: {
    plain: (
      <View style={inset}>
        <TagsComponent tags={[{ title: 'Sparkles' }, { title: 'True to size' }]} />
      </View>
    ),
  },
};
