/*
 * Holds the pure rules of the store locator: checking and ordering store lists, and turning text,
 * positions or places into queries.
 */
import type { StoreLocation, StoreQuery } from '@/api/user';
import type { Position } from '@/platform/position';
import type { Id } from '@/records';
import { isSameId } from '@/utils/ids';

/** The stores of an answer; throws when it holds no list. */
export function storesIn(data: unknown): StoreLocation[] {
  if (!Array.isArray(data)) throw new Error('The answer holds no list of stores');
  return data.filter((store) => !!store && typeof store === 'object');
}

/**
 * Ids are compared with isSameId because a link and the server may write them differently, as 12
 * and '12'. Without a match the list comes back unchanged.
 */
export function moveItemToTop(stores: StoreLocation[], id: Id | null | undefined): StoreLocation[] {
  const wanted = stores.find(({ location_id }) => isSameId(location_id, id));
  return wanted ? [wanted, ...stores.filter((store) => store !== wanted)] : stores;
}

/**
 * Infinity would not do here: Infinity minus Infinity is NaN, whereas equal large numbers give 0
 * and keep their order.
 */
const far = ({ distanceNum }: StoreLocation) => distanceNum ?? Number.MAX_VALUE;

/** Stores without a distance come last, in the order that they had. */
export const nearestFirst = (stores: StoreLocation[]): StoreLocation[] => [...stores].sort((a, b) => far(a) - far(b));

export const queryOfText = (text: string): StoreQuery => (/^\d+$/.test(text) ? { pincode: text } : { custom_input: text });

export const queryOfPosition = ({ latitude, longitude }: Position): StoreQuery => ({ lat: latitude, long: longitude });

type PlaceParts = Partial<Record<'pincode' | 'city' | 'district' | 'state', string>>;

/**
 * Empty parts are left out of the query, and a district stands in for a missing city.
 */
export const queryOfPlace = ({ pincode, city, district, state }: PlaceParts, device?: Position): StoreQuery => ({
  ...(pincode && { pincode }),
  ...((city || district) && { city: city || district }),
  ...(state && { state }),
  ...(device?.latitude && device.longitude ? queryOfPosition(device) : null),
});
