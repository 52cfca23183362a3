import { useState } from 'react';
import { browseReward } from './browseReward';
import { Listing } from './Listing';
import type { CollectionProductPageParams, ListingScreen } from './listingRequests';

const paramsOf = (data: unknown) => (data && typeof data === 'object' ? data : {}) as CollectionProductPageParams;

/** The pieces of one collection. New route data begins a new listing; the visit's reward stays the same one. */
export default function CollectionProductPage({ route }: ListingScreen) {
  const params = paramsOf(route.params?.data);
  const [reward] = useState(browseReward);
  return <Listing key={JSON.stringify(params)} params={params} reward={reward} route={route} />;
}
