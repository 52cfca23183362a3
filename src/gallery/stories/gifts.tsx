/*
 * Shows the birthday picker and the wishlist. The picker stories keep their date locally or have
 * it fixed, whereas the wishlist story reads the app's real store and fills it on request.
 */
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { DobPickerLatest } from '@/components/windows/DobPickerLatest';
import { EmptyWishlist, WishList } from '@/features/wishlist/WishList';
import { loadWishlist } from '@/shopper/sync';
import { store, useAppSelector } from '@/store';
import { Stateful, Opener, type Stories } from '../story';

const INSET = { marginHorizontal: 16 };

/**
 * It must be rendered under the store's Provider, which its story supplies. Pressing the button
 * runs loadWishlist, and the list follows through the selector.
 */
function OwnList() {
  const wishes = useAppSelector(({ cart }) => cart.wishlistItems);
  return (
    <View style={{ gap: 12 }}>
      <Opener title="Load the wishlist" onPress={loadWishlist} />
      <View style={INSET}>{wishes.length > 0 && <WishList wishListItems={wishes} />}</View>
    </View>
  );
}

/**
 * The date is a string in both picker stories, and an empty one means that none is chosen yet.
 */
export const gifts: Stories = {
  DobPickerLatest: {
    'a birthday': (
      <Stateful initial="">
        {(date, setDate) => <DobPickerLatest {...{ date, setDate }} title="Birthday" placeholder="DD-MM-YYYY" boxStyle={INSET} />}
      </Stateful>
    ),
    'switched off': (
      <DobPickerLatest disabled date="5-3-2001" title="Anniversary" subTitle="For a surprise" bottomText="It can be set only once" boxStyle={INSET} />
    ),
  },
  WishList: {
    'of this browser': (
      <Provider store={store}>
        <OwnList />
      </Provider>
    ),
    empty: <EmptyWishlist />,
  },
};
