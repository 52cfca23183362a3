import { useState } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { dataOf } from '@/api/answers';
import { HomeApi } from '@/api/home';
import { CollectionApi } from '@/api/products';
import { AppText } from '@/components/AppText';
import { useAction } from '@/components/loading';
import { DobPickerLatest } from '@/components/windows/DobPickerLatest';
import { GiftFinderModal } from '@/features/gifts/finder/GiftFinderModal';
import type { GiftFinderData, GiftFinderFilter } from '@/features/gifts/finder/quiz';
import { wishesToHint } from '@/features/gifts/hint/hint';
import { WishListShareModal } from '@/features/gifts/hint/WishListShareModal';
import { EmptyWishlist, WishList } from '@/features/wishlist/WishList';
import { loadWishlist } from '@/storage/sync';
import { store, useAppSelector } from '@/store';
import type { Id, ProductMini } from '@/store/models';
import { rupees } from '@/utils/format';
import { showAlert } from '@/utils/toast';
import { Held, Opener, type Stories } from '../story';

const INSET = { marginHorizontal: 16 };

function Hint() {
  const [wishes, setWishes] = useState<ProductMini[]>([]);
  const prepare = useAction(async () => {
    await loadWishlist();
    const found = await wishesToHint();
    if (!found.length) showAlert('Sign in to the shop in this browser, and wish for a piece');
    setWishes(found);
  });
  return (
    <View>
      <Opener title="Drop a hint" onPress={prepare.run} />
      {wishes.length > 0 && <WishListShareModal visible wishListProducts={wishes} onClose={() => setWishes([])} />}
    </View>
  );
}

function Quiz() {
  const [data, setData] = useState<GiftFinderData>();
  const [found, setFound] = useState<ProductMini[]>();
  const start = useAction(async () => setData(await dataOf(HomeApi.getGiftFinderData())));
  const list = useAction(async (pageData: unknown) => {
    const { id, filter } = pageData as { id: Id; filter: GiftFinderFilter };
    setFound(await dataOf(CollectionApi.fetchCollectionProductsWithFilter({ ...filter, collection_id: id, page: 1, pincode: '' }), []));
  });
  return (
    <View style={{ gap: 6 }}>
      <Opener title="Gift quiz" onPress={start.run} />
      {found?.length === 0 && <AppText style={INSET}>No piece fits</AppText>}
      {found?.map(({ id, title, price }) => <AppText key={id} testID="fitting_gift" style={INSET}>{`${title}, ${rupees(price)}`}</AppText>)}
      {data && <GiftFinderModal visible data={data} open={(target) => list.run(target?.pageData)} onClose={() => setData(undefined)} />}
    </View>
  );
}

function OwnList() {
  const wishes = useAppSelector(({ cart }) => cart.wishlistItems);
  return (
    <View style={{ gap: 12 }}>
      <Opener title="Load the wishlist" onPress={loadWishlist} />
      <View style={INSET}>{wishes.length > 0 && <WishList wishListItems={wishes} />}</View>
    </View>
  );
}

export const gifts: Stories = {
  WishListShareModal: { 'of whoever is signed in to the shop in this browser': <Provider store={store}><Hint /></Provider> },
  GiftFinderModal: { 'with the first page of the listing that it opens': <Quiz /> },
  DobPickerLatest: {
    'a birthday': <Held initial="">{(date, setDate) => <DobPickerLatest {...{ date, setDate }} title="Birthday" placeholder="DD-MM-YYYY" boxStyle={INSET} />}</Held>,
    'switched off': <DobPickerLatest disabled date="5-3-2001" title="Anniversary" subTitle="For a surprise" bottomText="It can be set only once" boxStyle={INSET} />,
  },
  WishList: { 'of this browser': <Provider store={store}><OwnList /></Provider>, empty: <EmptyWishlist /> },
};
