import { useState } from 'react';
import { getVisitorId } from '@/api/identity';
import { CollectionApi, ProductApi } from '@/api/products';
import { useLoaded } from '@/components/async';
import { fadeEffectHOC } from '@/components/pictures';
import type { Id, ProductMini, UserProfile } from '@/records';
import { useAppSelector } from '@/store';
import { BestSellerBlockSecond, type BestSellerBlockSecondProps as RailProps } from './BestSellerBlockSecond';
import { boughtTogether, retailProducts } from './retailProducts';
import { records } from './sectionStyles';

// Rails that load their own products. Without an answer they show nothing, not even an error.

type Found = { products: ProductMini[]; token?: string } | null;

const FadingRail = fadeEffectHOC(BestSellerBlockSecond);

const FoundRail = ({ found, ...rail }: RailProps & { found?: Found }) =>
  !!found?.products.length && <FadingRail {...rail} data={found.products} attributionToken={found.token} hideMore handleOnPressOutside />;

/** What is often bought with the cart's pieces. Once shown the list stays, or a piece would disappear from it when it is added to the cart. */
export function GoogleFBTComp(rail: RailProps) {
  const cart = useAppSelector(({ cart: { items } }) => items);
  const lines = cart.map(({ id, quantity }) => ({ id, quantity }));
  const [shown, show] = useState<Found>(null);
  const { data } = useLoaded(shown || lines.length === 0 ? null : JSON.stringify(lines), () => boughtTogether(lines));
  if (!shown && data?.products.length) show(data);
  return <FoundRail {...rail} found={shown} />;
}

/** The retail service's categories, by the ids of the shop's collections. */
const CATEGORIES = new Map([
  ['f9d745c9-14ce-4b41-86fa-0264d7c08aa8', 'Anklets'],
  ['975ae91a-d013-4338-a483-4577b6c816b4', 'Rings'],
  ['4b9e90fb-23dd-422c-beb4-204c70a6d353', 'Partnerships'],
  ['5d287c71-e886-45d9-96ad-2fc106adbd2d', 'Partnerships'],
  ['a0fb7f59-fb97-4902-a6de-8e74bce7c0da', 'Rakhis'],
  ['3acd597b-430f-48f0-983c-a105f10b2928', 'Pendants'],
  ['a9fae27c-f292-4d5f-af71-45dbc626f0d7', 'Earrings'],
  ['50b8d648-1ef3-46e6-bae5-b53477f57d8a', 'Men'],
  ['e32d576c-382e-4005-94eb-dd1c0136ee81', 'Gold'],
]);

const getCategoryById = (id?: Id | null) => CATEGORIES.get(String(id));

async function fetchCategoryReco(category: string, customerId: UserProfile['shopify_id']): Promise<Found> {
  const { data } = await ProductApi.getCategoryRecommendations({ id: await getVisitorId(), category, ...(customerId && { customerId }) });
  return retailProducts(data);
}

type CategoryProps = RailProps & { collectionId?: Id | null; shopifyId?: UserProfile['shopify_id'] };

/** The retail service's recommendations for the category of a listing. */
export function DynamicCategoryRecComp({ collectionId, shopifyId, ...rail }: CategoryProps) {
  const category = getCategoryById(collectionId) ?? '';
  const { data } = useLoaded(category || null, () => fetchCategoryReco(category, shopifyId));
  return <FoundRail {...rail} found={data} customA2CEvent="YouWillLoveThisCrouselA2c" customWishEvent="YouWillLoveThisCrouselWish" customProdView />;
}

const MOST_FAST = 15;

async function fetchProds(collection_id: Id, promise: string, pincode: string): Promise<Found> {
  const { data: answer } = await CollectionApi.fetchCollectionProductsWithFilter({ delivery: [promise], collection_id, page: 1, pincode });
  return { products: records<ProductMini>(answer.data).slice(0, MOST_FAST) };
}

type FastDeliveryProps = RailProps & { collectionId?: Id | null; sameDayDelivery?: boolean };

/** The pieces of a collection that can be delivered today (`sameDayDelivery`) or tomorrow to the shopper's pincode. */
export function FastDeliveryDynamicComp({ collectionId, sameDayDelivery = false, ...rail }: FastDeliveryProps) {
  const promise = sameDayDelivery ? 'Get it by Today' : 'Get it by Tomorrow';
  const pincode = useAppSelector((state) => state.pincode.pincode) || '';
  const { data } = useLoaded(collectionId ? `${collectionId} ${promise} ${pincode}` : null, () => fetchProds(collectionId ?? '', promise, pincode));
  return <FoundRail {...rail} found={data} />;
}
