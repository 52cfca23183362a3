/*
 * Shows the headers and the tab bar in the combinations of props that change their layout. Headers
 * that display counts are wrapped in Shopper, which is given the numbers for cart and wishlist,
 * while SimpleHeader stands alone. The tab bars get their active index from Stateful, so pressing
 * a tab really moves the selection.
 */
import { Text, View } from 'react-native';
import { CollectionHeader, NewHeader, SimpleHeader, TopTabBar } from '@/components/headers';
import { CHARCOAL, GREEN, INK, MIST } from '@/utils/colors';
import { Stateful, Shopper, type Stories } from '../story';

/**
 * The first object goes to the header and the second to Shopper. With no second object Shopper is
 * left to its own defaults; the long title passes zeros explicitly to show the icons with nothing
 * collected. As props are spread last, a story could also replace the page name.
 */
const header = (props: object, shopper: object = {}) => (
  <Shopper {...shopper}>
    <NewHeader page="Gallery" {...props} />
  </Shopper>
);

/**
 * The fixed bar leaves out the first of these, so its index 1 means Photos and not Order Details.
 */
const TABS = ['Personal Details', 'Order Details', 'Photos', 'Pickup'];

/**
 * SimpleHeader also takes an array as title, which lets one part have its own colour; the Text in
 * it needs a key because it is an array element. The empty tab bar sits in a tinted box with a
 * padding of 1, so that whatever space it takes up can be seen.
 */
export const headers: Stories = {
  NewHeader: {
    'back and title': header({ showBack: true, titleText: 'My Orders' }),
    'with counts': header({ showBack: true, titleText: 'Rings', showWish: true, showCart: true }),
    'long title, nothing in the cart': header(
      { showBack: true, titleText: 'Rose Gold Necklaces With Moissanite', showWish: true, showCart: true },
      { cart: 0, wishes: 0 },
    ),
    'over search results': header({
      showBack: true,
      titleText: 'evil eye bracelet',
      showSearch: true,
      totalHits: 126,
      showWish: true,
      showCart: true,
    }),
    subtitle: header({ showBack: true, titleText: 'Checkout', subtitleText: 'Step 2 of 3' }),
    'skip link': header({ titleText: 'Your Profile', showSkip: true }),
    'close button': header({ titleText: 'Apply Coupon', showClose: true }),
    'edit button': header({ titleText: 'Profile', isEdit: true }),
    coloured: header({
      showBack: true,
      titleText: 'RUVO Ostra',
      titleColor: 'white',
      backgroundColor: INK,
      backStyle: { backgroundColor: CHARCOAL },
    }),
  },
  SimpleHeader: {
    'title and close': <SimpleHeader title="Sort By" showClose />,
    'back, subtitle, close': <SimpleHeader title="Return" subtitle="Choose a reason" showBack showClose />,
    'styled pieces': (
      <SimpleHeader
        title={[
          'Get it for ',
          <Text key="price" style={{ color: GREEN }}>
            ₹899
          </Text>,
        ]}
        titleProps={{ fontSize: 18 }}
        showClose
      />
    ),
  },
  CollectionHeader: {
    'over a picture': (
      <Shopper>
        <View style={{ backgroundColor: '#FBE3E8' }}>
          <CollectionHeader title="Evil Eye" />
        </View>
      </Shopper>
    ),
  },
  TopTabBar: {
    scrolling: <Stateful initial={0}>{(active, open) => <TopTabBar data={TABS} activeIndex={active} onPress={open} />}</Stateful>,
    fixed: <Stateful initial={1}>{(active, open) => <TopTabBar fixed data={TABS.slice(1)} activeIndex={active} onPress={open} />}</Stateful>,
    empty: (
      <View style={{ backgroundColor: MIST, padding: 1 }}>
        <TopTabBar data={[]} />
      </View>
    ),
  },
};
