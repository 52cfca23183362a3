import { useState } from 'react';
import { browseReward } from './browseReward';
import { Listing } from './Listing';
import type { CollectionProductPageParams, ListingScreen } from './listingRequests';

const paramsOf = (data: unknown) => (data && typeof data === 'object' ? data : {}) as CollectionProductPageParams;

/** The products of a collection. New route data start a new listing, but the reward for browsing is given once per visit, so it is kept here. */
export default function CollectionProductPage({ route }: ListingScreen) {
  const params = paramsOf(route.params?.data);
  const [reward] = useState(browseReward);
  return <Listing key={JSON.stringify(params)} params={params} reward={reward} route={route} />;
}
