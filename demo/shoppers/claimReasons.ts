/**
 * Builds the fixed tables of what a shopper can ask for after an order and why. Small helpers turn
 * plain labels into objects, two tables group those by heading, and CLAIMS joins them with the
 * sentences shown for each kind of request. Cancellation has a shape of its own, with neither
 * title nor reasons.
 */
type Reason = { label: string; mandatory_images: number };

/**
 * The photo count comes first and holds for every label after it, so reasons(0, …) under 'Did not
 * like' gives three reasons with mandatory_images 0.
 */
const reasons = (photos: number, ...labels: string[]): Reason[] => labels.map((label) => ({ label, mandatory_images: photos }));

/**
 * Return, Exchange and Replacement all point to this one object, so an edit here changes all
 * three.
 */
const sendBack = {
  'Item looks different': reasons(
    1,
    'Not as shiny as in images',
    'Small compared to image',
    'Colour different from image',
    'Design different from image',
  ),
  'Did not like': reasons(0, "Didn't like designs", "Didn't like product quality", 'Product is very fragile'),
  Damaged: reasons(
    1,
    'Received in damaged condition',
    'Stones fell after use',
    'Plating issues after use',
    'Item broke after use',
    'Locking/clasp issue',
  ),
  'Size issue': reasons(1, 'Too small', 'Too big', 'Jewellery is very thin', 'Jewellery is very short'),
  'Wrong item': reasons(1, 'Received wrong item but correct invoice/label', "Received someone else's package"),
  Others: [],
};

/**
 * Warranty and Repair use the whole table, while Replating picks out 'Plating issue' by its key.
 */
const repair = {
  'Plating issue': reasons(2, 'Colour has faded', 'Plating has worn off'),
  'Stone issue': reasons(2, 'A stone fell out', 'A stone is loose'),
  'Broken piece': reasons(2, 'The chain or clasp broke', 'The piece is bent'),
  Others: [],
};

const claim = (first: string, reasonsOfKind: Record<string, Reason[]>) => ({
  title: 'What’s next?',
  points: [first, 'Reverse pickup will be generated for current item.', 'Reverse pickup can take upto 4 days.'],
  reasons: reasonsOfKind,
});

/**
 * Wraps each label in an object, whereas the points made by claim are plain sentences.
 */
const points = (...labels: string[]) => ({ points: labels.map((label) => ({ label })) });

/** What shoppers can ask for after an order, with the reasons that they choose from. */
export const CLAIMS = {
  Return: claim('Your money will be returned once we have checked the item.', sendBack),
  Exchange: claim('Exchange order will be created with a new item.', sendBack),
  Replacement: claim('Replacement order will be created with a new item.', sendBack),
  Warranty: claim('We will repair your item or replace it.', repair),
  Replating: claim('Your item will be polished and plated anew.', { 'Plating issue': repair['Plating issue'] }),
  Repair: claim('We will repair your item.', repair),
  Cancellation: points(
    'No longer needed',
    'Ordered by mistake',
    'Bought Another RUVO Product',
    'Delivery takes too long',
    'Found a better price',
    'Other',
  ),
};

/**
 * The price is also written out in the first sentence below, so change both together.
 */
export const REPLATING = {
  is_active: true,
  price: 99,
  info: {
    points: ['Re-plating costs ₹99 for each request.', 'We collect the piece and bring it back within 10 days.', 'Stones stay as they are.'],
  },
};
