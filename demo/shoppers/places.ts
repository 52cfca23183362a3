/*
 * Holds the sample geography: which area a pincode belongs to, which addresses can be suggested,
 * and which stores are near. `areaOf` is the base, as delivery times, address texts and positions
 * all depend on it. For a store search, `locate` turns typed text into a point, `stores` measures
 * and sorts by distance from a point, and `storesAround` cuts that list to what is close. The
 * tables are constants, and `STORES` is built from `PLACES` while the module loads, so `PLACES`
 * has to come first.
 */
import { collection } from '../catalogue/collections';

type Area = { City: string; State: string; /** Days until a parcel from the nearest store is there. */ days: number };

const area = (City: string, State: string, days: number): Area => ({ City, State, days });

/** By the first three digits of a pincode, then by the first two. */
const AREAS: Record<string, Area> = {
  '110': area('New Delhi', 'Delhi', 0),
  '122': area('Gurugram', 'Haryana', 0),
  '201': area('Noida', 'Uttar Pradesh', 1),
  '302': area('Jaipur', 'Rajasthan', 1),
  '380': area('Ahmedabad', 'Gujarat', 1),
  '400': area('Mumbai', 'Maharashtra', 0),
  '411': area('Pune', 'Maharashtra', 1),
  '500': area('Hyderabad', 'Telangana', 1),
  '560': area('Bengaluru', 'Karnataka', 0),
  '600': area('Chennai', 'Tamil Nadu', 1),
  '682': area('Kochi', 'Kerala', 2),
  '700': area('Kolkata', 'West Bengal', 1),
  '12': area('Hisar', 'Haryana', 2),
  '13': area('Ambala', 'Haryana', 2),
  '14': area('Ludhiana', 'Punjab', 2),
  '15': area('Bathinda', 'Punjab', 3),
  '16': area('Chandigarh', 'Chandigarh', 2),
  '17': area('Shimla', 'Himachal Pradesh', 4),
  '18': area('Jammu', 'Jammu and Kashmir', 4),
  '19': area('Srinagar', 'Jammu and Kashmir', 5),
  '20': area('Aligarh', 'Uttar Pradesh', 3),
  '21': area('Prayagraj', 'Uttar Pradesh', 3),
  '22': area('Lucknow', 'Uttar Pradesh', 2),
  '23': area('Mirzapur', 'Uttar Pradesh', 3),
  '24': area('Dehradun', 'Uttarakhand', 3),
  '25': area('Meerut', 'Uttar Pradesh', 2),
  '26': area('Nainital', 'Uttarakhand', 4),
  '27': area('Gorakhpur', 'Uttar Pradesh', 3),
  '28': area('Agra', 'Uttar Pradesh', 2),
  '30': area('Ajmer', 'Rajasthan', 2),
  '31': area('Udaipur', 'Rajasthan', 2),
  '32': area('Kota', 'Rajasthan', 2),
  '33': area('Bikaner', 'Rajasthan', 3),
  '34': area('Jodhpur', 'Rajasthan', 2),
  '36': area('Rajkot', 'Gujarat', 2),
  '37': area('Bhuj', 'Gujarat', 3),
  '38': area('Gandhinagar', 'Gujarat', 2),
  '39': area('Vadodara', 'Gujarat', 2),
  '40': area('Thane', 'Maharashtra', 1),
  '41': area('Solapur', 'Maharashtra', 2),
  '42': area('Nashik', 'Maharashtra', 2),
  '43': area('Aurangabad', 'Maharashtra', 2),
  '44': area('Nagpur', 'Maharashtra', 2),
  '45': area('Indore', 'Madhya Pradesh', 2),
  '46': area('Bhopal', 'Madhya Pradesh', 2),
  '47': area('Gwalior', 'Madhya Pradesh', 3),
  '48': area('Jabalpur', 'Madhya Pradesh', 3),
  '49': area('Raipur', 'Chhattisgarh', 3),
  '50': area('Warangal', 'Telangana', 2),
  '51': area('Tirupati', 'Andhra Pradesh', 3),
  '52': area('Vijayawada', 'Andhra Pradesh', 2),
  '53': area('Visakhapatnam', 'Andhra Pradesh', 2),
  '56': area('Tumakuru', 'Karnataka', 2),
  '57': area('Mysuru', 'Karnataka', 2),
  '58': area('Hubballi', 'Karnataka', 2),
  '59': area('Belagavi', 'Karnataka', 3),
  '60': area('Puducherry', 'Puducherry', 2),
  '61': area('Thanjavur', 'Tamil Nadu', 3),
  '62': area('Madurai', 'Tamil Nadu', 2),
  '63': area('Salem', 'Tamil Nadu', 2),
  '64': area('Coimbatore', 'Tamil Nadu', 2),
  '67': area('Kozhikode', 'Kerala', 3),
  '68': area('Thrissur', 'Kerala', 3),
  '69': area('Thiruvananthapuram', 'Kerala', 2),
  '71': area('Howrah', 'West Bengal', 2),
  '72': area('Kharagpur', 'West Bengal', 3),
  '73': area('Siliguri', 'West Bengal', 3),
  '74': area('Barasat', 'West Bengal', 3),
  '75': area('Bhubaneswar', 'Odisha', 2),
  '76': area('Sambalpur', 'Odisha', 3),
  '77': area('Rourkela', 'Odisha', 3),
  '78': area('Guwahati', 'Assam', 3),
  '79': area('Shillong', 'Meghalaya', 5),
  '80': area('Patna', 'Bihar', 2),
  '81': area('Bhagalpur', 'Bihar', 3),
  '82': area('Dhanbad', 'Jharkhand', 3),
  '83': area('Ranchi', 'Jharkhand', 3),
  '84': area('Muzaffarpur', 'Bihar', 3),
  '85': area('Purnia', 'Bihar', 4),
};

/** The area of a pincode. Undefined if the shop doesn't deliver there. */
export const areaOf = (pincode: unknown): Area | undefined => {
  // Also accepts a pincode that arrives as a number.
  const digits = String(pincode);
  // The longer prefix wins: 560038 finds "560", Bengaluru with 0 days, while 570001 has no "570"
  // and falls back to "57", Mysuru with 2 days. Without the test for six digits, a text such as
  // "12 Main Road" would be taken for Hisar.
  return /^\d{6}$/.test(digits) ? (AREAS[digits.slice(0, 3)] ?? AREAS[digits.slice(0, 2)]) : undefined;
};

/**
 * 0 is a real answer and undefined means no delivery, so callers must tell them apart with `??`,
 * as `placeOrder` does, and not with `||`.
 */
export const daysTo = (pincode: unknown) => areaOf(pincode)?.days;

/**
 * `line` must be a street and a locality with one ", " between them, because `suggestions` and
 * `placeDetails` split it there.
 */
export type Place = { id: string; line: string; pincode: string; lat: number; long: number };

/**
 * Each pincode needs an entry in `AREAS`. The order counts too: `locate` takes the first match,
 * and suggestions appear in this order.
 */
const PLACES: Place[] = [
  { id: 'indiranagar', line: '100 Feet Road, Indiranagar', pincode: '560038', lat: 12.9719, long: 77.6412 },
  { id: 'koramangala', line: '80 Feet Road, Koramangala', pincode: '560034', lat: 12.9352, long: 77.6245 },
  { id: 'jayanagar', line: '11th Main Road, Jayanagar', pincode: '560041', lat: 12.925, long: 77.5938 },
  { id: 'bandra-west', line: 'Linking Road, Bandra West', pincode: '400050', lat: 19.0606, long: 72.8365 },
  { id: 'lower-parel', line: 'Senapati Bapat Marg, Lower Parel', pincode: '400013', lat: 18.9953, long: 72.83 },
  { id: 'koregaon-park', line: 'North Main Road, Koregaon Park', pincode: '411001', lat: 18.5362, long: 73.8939 },
  { id: 'connaught-place', line: 'Inner Circle, Connaught Place', pincode: '110001', lat: 28.6315, long: 77.2167 },
  { id: 'saket', line: 'Press Enclave Marg, Saket', pincode: '110017', lat: 28.5286, long: 77.2193 },
  { id: 'cyber-hub', line: 'DLF Phase 2, Sector 24', pincode: '122002', lat: 28.495, long: 77.0895 },
  { id: 'banjara-hills', line: 'Road No. 1, Banjara Hills', pincode: '500034', lat: 17.4156, long: 78.4347 },
  { id: 't-nagar', line: 'Usman Road, T. Nagar', pincode: '600017', lat: 13.0418, long: 80.2341 },
  { id: 'park-street', line: 'Park Street, Taltala', pincode: '700016', lat: 22.5535, long: 88.3525 },
  { id: 'mi-road', line: 'MI Road, Ashok Nagar', pincode: '302001', lat: 26.9157, long: 75.8103 },
  { id: 'cg-road', line: 'CG Road, Navrangpura', pincode: '380009', lat: 23.0338, long: 72.5617 },
  { id: 'mg-road-kochi', line: 'MG Road, Ernakulam', pincode: '682016', lat: 9.9726, long: 76.2855 },
];

const describe = ({ line, pincode }: Place) => {
  // The `!` relies on that entry in `AREAS`. One place without it would make every search with
  // words throw, as `findPlaces` describes each place.
  const { City, State } = areaOf(pincode)!;
  return `${line}, ${City}, ${State}`;
};

/** The places whose address contains all typed words. */
function findPlaces(text: string): Place[] {
  // Splitting at commas as well lets a whole suggested description be typed or pasted back and
  // still match.
  const words = text
    .toLowerCase()
    .split(/[\s,]+/)
    .filter(Boolean);
  // Parts of words match too, so "koram 5600" finds Koramangala. The check for the length is
  // needed because `every` is true for an empty list, and an empty text would then find all
  // places.
  return words.length ? PLACES.filter((place) => words.every((word) => `${describe(place)} ${place.pincode}`.toLowerCase().includes(word))) : [];
}

/**
 * The first five in the order of the table, not the best five. `place_id` is what `placeDetails`
 * expects.
 */
export const suggestions = (text: string) =>
  findPlaces(text)
    .slice(0, 5)
    .map((place) => ({
      place_id: place.id,
      description: describe(place),
      structured_formatting: { main_text: place.line.split(', ')[0] },
    }));

/**
 * Null for an unknown id. The comparison is strict, so only the exact string finds a place.
 */
export function placeDetails(id: unknown) {
  const place = PLACES.find((known) => known.id === id);
  if (!place) return null;
  const { City, State } = areaOf(place.pincode)!;
  // Skips the street: "Road No. 1, Banjara Hills" gives "Banjara Hills".
  const [, locality] = place.line.split(', ');
  return {
    addressLine: locality,
    pincode: place.pincode,
    city: City,
    district: City,
    state: State,
    country: 'India',
  };
}

/**
 * Ties a store to its place by id. The `!` checks nothing at run time: a misspelt id leaves
 * `place` undefined, and `stores` then throws for every caller.
 */
const store = (placeId: string, name: string, hours: string, rating: number, ratings: number, onShow: string) => ({
  place: PLACES.find(({ id }) => id === placeId)!,
  name,
  hours,
  rating,
  ratings,
  designs: collection(onShow).id,
});

const STREET = '10:30 AM to 9:30 PM, all days';
const MALL = '11:00 AM to 10:00 PM, all days';
const BAZAAR = '10:00 AM to 8:30 PM, closed on Tuesdays';

/**
 * The position in this list determines a store's phone number, so a store inserted in the middle
 * shifts the numbers of all that follow. Not every place has a store; Koramangala, for one, is
 * only an address.
 */
const STORES = [
  store('indiranagar', 'RUVO Indiranagar', STREET, 4.8, 1264, 'bestsellers'),
  store('jayanagar', 'RUVO Jayanagar', STREET, 4.7, 731, 'wedding-jewellery'),
  store('bandra-west', 'RUVO Bandra', STREET, 4.8, 1498, 'new-arrivals'),
  store('lower-parel', 'RUVO Lower Parel', MALL, 4.6, 655, 'lab-grown-diamonds'),
  store('koregaon-park', 'RUVO Koregaon Park', STREET, 4.7, 512, 'minimal'),
  store('connaught-place', 'RUVO Connaught Place', STREET, 4.7, 1187, 'bestsellers'),
  store('saket', 'RUVO Saket', MALL, 4.8, 903, 'gold-jewellery'),
  store('cyber-hub', 'RUVO Gurugram', MALL, 4.6, 487, 'minimal'),
  store('banjara-hills', 'RUVO Banjara Hills', STREET, 4.9, 842, 'pearls'),
  store('t-nagar', 'RUVO T. Nagar', BAZAAR, 4.7, 698, 'gold-jewellery'),
  store('park-street', 'RUVO Park Street', STREET, 4.8, 574, 'jhumkas'),
  store('mi-road', 'RUVO Jaipur', BAZAAR, 4.8, 426, 'oxidised-silver'),
];

/**
 * A `Place` fits this type as well, so `locate` can return one and `distance` can take one
 * directly.
 */
type Point = { lat: number; long: number };

/** The shortest distance that is shown, as a pincode or a locality is no exact position. */
const NEAREST = 0.5;

/** The straight distance in kilometres. */
function distance(a: Point, b: Point): number {
  // `Math.sin` and `Math.cos` expect radians, while the tables hold degrees.
  const rad = (degrees: number) => (degrees * Math.PI) / 180;
  // The haversine formula. The cosines shrink the difference in longitude, as meridians move
  // closer together away from the equator.
  const half = Math.sin(rad(b.lat - a.lat) / 2) ** 2 + Math.cos(rad(a.lat)) * Math.cos(rad(b.lat)) * Math.sin(rad(b.long - a.long) / 2) ** 2;
  // 6371 is the earth's radius in kilometres. The result is rounded to one decimal before the
  // minimum applies, so two equal points give 0 and then 0.5.
  return Math.max(Math.round(2 * 6371 * Math.asin(Math.sqrt(half)) * 10) / 10, NEAREST);
}

/** All stores, or the nearest ones first when a point is given. */
export function stores(near?: Point) {
  // `at` is the position before sorting, so a store keeps its phone number wherever it ends up:
  // the third one always has 8000000203. `map` also makes a new list, which the sort below can
  // reorder without touching `STORES`.
  const list = STORES.map(({ place, name, hours, rating, ratings, designs }, at) => ({
    location_id: place.id,
    name,
    address: `${describe(place)} ${place.pincode}`,
    opening_hours: hours,
    phone: String(8000000201 + at),
    distance: near ? distance(near, place) : 0,
    distanceNum: near ? distance(near, place) : 0,
    rating,
    ratings_count: ratings,
    shareLink: `https://www.openstreetmap.org/?mlat=${place.lat}&mlon=${place.long}#map=17/${place.lat}/${place.long}`,
    link: '',
    collection_id: designs,
  }));
  // Sorting is stable, so without a point, when all distances are 0, the order of `STORES`
  // remains.
  return list.sort((a, b) => a.distanceNum - b.distanceNum);
}

/**
 * In kilometres, and a store at exactly this distance still counts.
 */
const WITHIN_REACH = 60;

/** The stores of a town and its surroundings; where there is none, the three that are least far. */
export function storesAround(point: Point) {
  // Already sorted by distance, which the `slice` below relies on. From Kochi no store is within
  // 60 km, so the answer is the two in Bengaluru and the one in Chennai.
  const all = stores(point);
  const near = all.filter(({ distanceNum }) => distanceNum <= WITHIN_REACH);
  return near.length ? near : all.slice(0, 3);
}

/** The position of a typed place or a pincode. For a pincode it may be another place in the same city or state. */
export function locate(text: string): Point | undefined {
  // Only a pincode with a known area gets past the next line. Any other text is searched as words,
  // and undefined comes back if nothing matches. The steps below go from exact to rough: 560034 is
  // Koramangala itself, 560001 gives the first place in Bengaluru, 570001 the first in Karnataka,
  // and 800001 nothing, as no place is in Bihar.
  const area = areaOf(text);
  if (!area) return findPlaces(text)[0];
  return (
    PLACES.find(({ pincode }) => pincode === text) ??
    PLACES.find(({ pincode }) => areaOf(pincode)!.City === area.City) ??
    PLACES.find(({ pincode }) => areaOf(pincode)!.State === area.State)
  );
}
