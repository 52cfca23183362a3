/*
 * Loads pieces similar to one product and hands them to `BestSellerBlockSecond`. The request goes
 * through `findSimilar`, which adds the visitor's id to it, and `useLoaded` holds the result under
 * the product's id. A skeleton stands in until a result arrives. A failed request ends as the same
 * empty result as a search without matches, so the parent hears of both through `onEmpty`.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { getVisitorId } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { useLoaded } from '@/components/async';
import { ProductRailSkeleton } from '@/components/spinners';
import type { Id, ProductMini, UserProfile } from '@/records';
import { responsiveWidth } from '@/utils/sizing';
import { BestSellerBlockSecond } from './BestSellerBlockSecond';
import { retailProducts } from './retailProducts';

type RetailSimilarProdsCompProps = {
  productId: Id;
  userProfile?: UserProfile | null;
  route?: { params?: object };
  title?: string;
  /** Called when there are no similar pieces, so that the rail isn't shown. */
  onEmpty?: () => void;
};

type Similar = { products: ProductMini[]; token: string };

const NONE: Similar = { products: [], token: '' };

/**
 * `customerId` is left out of the request entirely when there is none, rather than sent as
 * undefined.
 */
async function findSimilar(productId: Id, customerId: UserProfile['shopify_id']): Promise<Similar> {
  const { data } = await ProductApi.getGoogleSimilarProducts({ productId, ...(customerId && { customerId }), id: await getVisitorId() });
  return (await retailProducts(data)) ?? NONE;
}

/** A rail of similar pieces, recommended by the retail service. */
export function RetailSimilarProdsComp({ productId, userProfile, route, title = 'Similar Products', onEmpty }: RetailSimilarProdsCompProps) {
  const { data: similar } = useLoaded(String(productId), () => findSimilar(productId, userProfile?.shopify_id).catch(() => NONE));

  // False while loading too, since `similar` is still undefined then, so nothing is reported too
  // early.
  const isEmpty = similar?.products.length === 0;
  // Reads the latest `onEmpty` without being a dependency, so a parent passing a new function at
  // each render doesn't trigger another report.
  const reportEmpty = useEffectEvent(() => onEmpty?.());
  useEffect(() => {
    if (isEmpty) reportEmpty();
  }, [isEmpty]);

  if (!similar) {
    return (
      <View style={styles.loading}>
        <ProductRailSkeleton />
      </View>
    );
  }
  return (
    <BestSellerBlockSecond
      data={similar.products}
      title={title}
      attributionToken={similar.token}
      customA2CEvent="SimilarProductA2C"
      customWishEvent="SimilarProductWish"
      page="ProductPage"
      sectionIndex={0}
      hideMore
      handleOnPressOutside
      route={route}
    />
  );
}

const styles = StyleSheet.create({ loading: { margin: responsiveWidth(5), overflow: 'hidden' } });
