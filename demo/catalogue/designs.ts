/*
 * Holds the raw material of the catalogue in two tables: the kinds of jewellery, and the designs
 * with the kinds in which each is made. A design refers to its kinds by key, and the compiler
 * checks these keys, since their type is taken from the table itself. The base price comes from
 * the kind and a surcharge from the design, so a new price for a kind reaches each design that
 * uses it. Motifs, stones, cuts and metals are the studio's names, while styles and occasions are
 * plain words that must match those in the collections' rules.
 */
import type { Cut } from './studio/cuts';
import type { Motif } from './studio/motifs';
import type { Form } from './studio/pieces';
import type { Metal, Stone } from './studio/materials';
import type { Gender, JewelleryType } from './types';

/** A kind of piece: how it is called, numbered, sized and priced. */
export type Kind = {
  /**
   * The shape that the studio draws, which isn't the same as the key of the kind. Both ring and
   * goldRing have the form 'ring', and so differ in price, sizes and weight but not in shape. The
   * collection of jhumkas looks for the form, because the type of these pieces is just 'Earrings'.
   */
  form: Form;
  /**
   * The words at the end of a piece's name: the handle rose-gold-little-heart-pendant-with-chain
   * ends with the noun 'Pendant with Chain'. Kinds may share a noun, as ring and goldRing do. Take
   * care when changing one, since handles are also written out by hand, for example in the list of
   * pieces that the gift box shows.
   */
  noun: string;
  /**
   * The group under which the piece is sold. The collections compare product types with these
   * words exactly, so a new word here also needs a place in a rule there. Otherwise its pieces
   * turn up just in collections that go by something else, such as price or colour. This is why
   * the rule for necklaces names 'Gold Pendant' besides 'Pendants' and 'Necklaces'.
   */
  type: string;
  /**
   * The beginning of the article number. Related kinds share it: ring, band and signet have 'R0',
   * and five kinds of bracelet have 'BR'. So it doesn't identify a kind, and what follows it has
   * to tell such pieces apart.
   */
  sku: string;
  /** The base price in rupees, to which the design and the finish add. */
  price: number;
  /**
   * Left out where a piece comes in one size, as studs do. The sizes are texts, because they mean
   * something different for each kind: ring numbers, inches, bangle sizes, or with and without a
   * chain. Bangle sizes show why they mustn't be turned into numbers: '2.10' is the size after
   * '2.8', but as a number it would be 2.1 and come before '2.6'.
   */
  sizes?: string[];
  /**
   * One weight for the whole kind, whatever the size or design. It runs from 0.4 for a nose pin to
   * 28 for a kada, so code that shows it must keep the decimals.
   */
  grams: number;
  /**
   * The measure of the visible part, not the length of the piece. A curb chain has 5 here, while
   * its length of 20 to 24 inches is in its sizes. Values go from 1 for the gold chain to 42 for
   * jhumkas.
   */
  millimetres: number;
};

/** They must include the sizes of the app's size guide: 17, 20, 22 and 24. */
const RING_SIZES = ['10', '12', '14', '16', '17', '18', '20', '22', '24'];
/**
 * Gold rings also come in size 8. It is put in front so that the list stays in rising order, which
 * makes ten sizes instead of nine. A size added to RING_SIZES reaches the gold rings as well. The
 * signet ring follows neither list: it has five sizes of its own, from 17 up.
 */
const GOLD_RING_SIZES = ['8', ...RING_SIZES];
/**
 * For anklets the choice is how many, not how long. The choice still goes under sizes, so that an
 * anklet needs no field that other kinds lack.
 */
const PAIRS = ['Single Anklet', 'Pair of Anklets'];

/**
 * `satisfies` checks each row against Kind but keeps the exact keys, from which KindName is made.
 * With a type annotation of Record<string, Kind> instead, any text would pass as a kind. The rows
 * in solid gold have keys of their own that begin with 'gold', because they differ from their
 * silver namesakes in price, sizes, weight and article number: a ring starts at 1099 rupees and a
 * goldRing at 17999. The bare 'gold' among a design's finishes is something else, namely a colour,
 * and silver kinds have it too.
 */
export const KINDS = {
  ring: { form: 'ring', noun: 'Ring', type: 'Rings', sku: 'R0', price: 1099, sizes: RING_SIZES, grams: 2.4, millimetres: 18 },
  band: { form: 'band', noun: 'Band', type: 'Rings', sku: 'R0', price: 1399, sizes: RING_SIZES, grams: 3.1, millimetres: 19 },
  signet: { form: 'signet', noun: 'Signet Ring', type: 'Rings', sku: 'R0', price: 1999, sizes: ['17', '18', '20', '22', '24'], grams: 6.2, millimetres: 21 },
  studs: { form: 'studs', noun: 'Studs', type: 'Earrings', sku: 'ER', price: 799, grams: 1.8, millimetres: 9 },
  drops: { form: 'drops', noun: 'Drop Earrings', type: 'Earrings', sku: 'ER', price: 1199, grams: 3.2, millimetres: 34 },
  hoops: { form: 'hoops', noun: 'Hoops', type: 'Earrings', sku: 'ER', price: 1299, grams: 4.1, millimetres: 24 },
  jhumkas: { form: 'jhumkas', noun: 'Jhumkas', type: 'Earrings', sku: 'ER', price: 1899, grams: 9.6, millimetres: 42 },
  nosepin: { form: 'nosepin', noun: 'Nose Pin', type: 'Nose Pins', sku: 'NP', price: 449, grams: 0.4, millimetres: 5 },
  pendant: { form: 'pendant', noun: 'Pendant with Chain', type: 'Pendants', sku: 'PD', price: 1299, grams: 3.6, millimetres: 16 },
  station: { form: 'station', noun: 'Station Necklace', type: 'Necklaces', sku: 'PD', price: 1899, grams: 5.2, millimetres: 6 },
  chain: { form: 'chain', noun: 'Layered Chain', type: 'Chains', sku: 'CH', price: 1499, sizes: ['18 inches', '20 inches', '22 inches'], grams: 6.4, millimetres: 2 },
  curb: { form: 'curb', noun: 'Curb Chain', type: 'Chains', sku: 'CH', price: 3499, sizes: ['20 inches', '22 inches', '24 inches'], grams: 18.5, millimetres: 5 },
  bracelet: { form: 'bracelet', noun: 'Bracelet', type: 'Bracelets', sku: 'BR', price: 1499, grams: 3.9, millimetres: 14 },
  tennis: { form: 'tennis', noun: 'Tennis Bracelet', type: 'Bracelets', sku: 'BR', price: 3199, sizes: ['6.5 inches', '7 inches'], grams: 8.8, millimetres: 3 },
  bangle: { form: 'bangle', noun: 'Bangle', type: 'Bracelets', sku: 'BR', price: 2499, sizes: ['2.4', '2.6', '2.8'], grams: 12.4, millimetres: 6 },
  kada: { form: 'kada', noun: 'Kada', type: 'Bracelets', sku: 'BR', price: 3999, sizes: ['2.6', '2.8', '2.10'], grams: 28, millimetres: 10 },
  links: { form: 'links', noun: 'Link Bracelet', type: 'Bracelets', sku: 'BR', price: 2999, sizes: ['8 inches', '8.5 inches'], grams: 15.2, millimetres: 6 },
  anklet: { form: 'anklet', noun: 'Anklet', type: 'Anklets', sku: 'A0', price: 1199, sizes: PAIRS, grams: 5.8, millimetres: 8 },
  mangalsutra: { form: 'mangalsutra', noun: 'Mangalsutra', type: 'Mangalsutras', sku: 'MT', price: 2299, grams: 6.1, millimetres: 15 },
  name: { form: 'name', noun: 'Name Necklace', type: 'Necklaces', sku: 'PX', price: 1999, grams: 3.4, millimetres: 34 },
  engraved: { form: 'engraved', noun: 'Engraved Necklace', type: 'Necklaces', sku: 'PX', price: 1699, grams: 4.2, millimetres: 30 },

  goldRing: { form: 'ring', noun: 'Ring', type: 'Rings', sku: 'GDLR', price: 17999, sizes: GOLD_RING_SIZES, grams: 1.9, millimetres: 17 },
  goldBand: { form: 'band', noun: 'Eternity Band', type: 'Rings', sku: 'GDLR', price: 24999, sizes: GOLD_RING_SIZES, grams: 2.6, millimetres: 18 },
  goldStuds: { form: 'studs', noun: 'Studs', type: 'Earrings', sku: 'GDLE', price: 15999, grams: 1.4, millimetres: 6 },
  goldHoops: { form: 'hoops', noun: 'Hoops', type: 'Earrings', sku: 'GDLE', price: 26999, grams: 3.1, millimetres: 14 },
  goldPendant: { form: 'pendant', noun: 'Pendant', type: 'Gold Pendant', sku: 'GDLP', price: 12999, sizes: ['Without Chain', 'With Chain'], grams: 1.1, millimetres: 10 },
  goldBracelet: { form: 'bracelet', noun: 'Bracelet', type: 'Bracelets', sku: 'GDLB', price: 28999, grams: 2.9, millimetres: 9 },
  goldMangalsutra: { form: 'mangalsutra', noun: 'Mangalsutra', type: 'Mangalsutras', sku: 'GDLM', price: 31999, grams: 4.2, millimetres: 10 },
  goldChain: { form: 'chain', noun: 'Chain', type: 'Chains', sku: 'GDCH', price: 21999, sizes: ['16 inches', '18 inches'], grams: 2.8, millimetres: 1 },
} satisfies Record<string, Kind>;

/**
 * Follows the table by itself: a new row in KINDS can be used in designs at once, and removing or
 * renaming one makes the compiler point to the designs that still name it.
 */
export type KindName = keyof typeof KINDS;

/**
 * One idea, carried out in several kinds of jewellery and several finishes. The kind's price and
 * `extra` add up: the Chandni Halo ring comes to 1099 + 400 = 1499 rupees before its finish is
 * counted. Optional fields are left out where they don't apply, rather than set to false, zero or
 * an empty list. Motif, stone, cut, pave and text describe the picture, so changing one of them
 * can call for new photos, and the album's test fails until the archive has them.
 */
export type Design = {
  /**
   * Stands between the finish and the noun: 'rose', 'Titli' and 'Studs' make the handle
   * rose-gold-titli-studs. No two designs here have the same name, which keeps such handles apart
   * when they share a kind and a finish. Renaming a design changes its handles, and the gift box
   * names three of those. For gold pieces, keep it short and distinct: a test wants their titles
   * to differ within the first 21 characters.
   */
  name: string;
  /** One or two sentences that a shopper reads first. */
  story: string;
  /**
   * The keys of KINDS, not the forms. Silver and gold kinds aren't mixed in one design: those of
   * the type 'gold' name just kinds that begin with 'gold', and the others name none of these. The
   * compiler doesn't check this, so a goldRing in a silver design would quietly bring in a base
   * price of 17999.
   */
  kinds: KindName[];
  /**
   * The colour of the surface, which says nothing about the metal beneath. Most silver designs
   * also come in 'gold' or 'rose', and the solid gold design Aurora comes in 'silver'. What a
   * piece is made of is told by `type`. Kinds and finishes multiply: the four kinds and three
   * finishes of Moonlit Solitaire allow 4 x 3 = 12 combinations, so one more finish there means
   * four more.
   */
  finishes: Metal[];
  /**
   * Required, even for plain pieces: chains, kadas and name necklaces say 'bar'. Designs may share
   * a motif and differ in stone, cut or pave, as Neelam and Rosewater do, which are both an oval
   * 'solitaire'. The value 'initial' has an effect beyond the picture, since the collection of
   * personalised jewellery takes in each piece that has it.
   */
  motif: Motif;
  /**
   * The studio's short name, such as 'pearl'. The product's own stone is in the shop's words, and
   * the collections look for those, for example 'Freshwater Pearl' or 'Lab-Grown Diamond'. The
   * solid gold designs name no stone here, although their stories speak of diamonds.
   */
  stone?: Stone;
  /**
   * Can be given without a stone, as Barfi does with its 'square'. Designs with the motifs
   * 'solitaire', 'halo' and 'drop' use it. Don't confuse the cut 'emerald' with the colour:
   * Jharokha has a green stone in that cut, while Panna has a green stone that is 'round'.
   */
  cut?: Cut;
  /**
   * Can be all that sets two designs apart in the picture. Everyday and Starlit Eternity both make
   * hoops and bands with the motif 'bar' in the same three finishes, and differ there by this
   * flag. Without it, their pieces would look alike, and pieces that look alike share their
   * photos.
   */
  pave?: boolean;
  /**
   * Free text, so the compiler won't notice a misspelt style. The collections look for 'Minimal',
   * 'Evil Eye' and 'Pearl', and a piece whose style is written differently would silently be
   * missing from them. Other styles, such as 'Boho', have no collection.
   */
  style: string;
  /**
   * Compared letter by letter, including the straight apostrophe in "Mother's Day". Birthday,
   * Anniversary, Wedding, Mother's Day and Rakhi each lead to a collection. Others, such as Diwali
   * or Eid, have none of their own, but still count for the gifts, which take pieces in silver
   * that have at least one occasion. A design without occasions, such as Plume, is therefore not
   * offered as a gift.
   */
  occasions?: string[];
  /**
   * Stated just for the men's designs, which puts their pieces into the men's collection. They
   * stay in the collections of their type too, so a men's signet ring is also among the rings.
   */
  gender?: Gender;
  /**
   * Stated for 'gold' and 'personalised' and left out for ordinary silver. It decides whether a
   * piece belongs to the gold collection, and it keeps gold out of the gifts. The single initials
   * go without it and reach the personalised collection by their motif, and Keepsake Photo has
   * none although it stands among the personal pieces.
   */
  type?: JewelleryType;
  /** The text on a personalised piece in its pictures. Several names are separated by hyphens. */
  text?: string;
  /** Rupees that the design adds to each kind's price. */
  extra?: number;
};

/**
 * Many designs refer to this same array, so it must not be changed in place: an occasion pushed
 * onto the list of one design would appear in the others. It puts a piece into the collections for
 * birthdays and for anniversaries.
 */
const gift = ['Birthday', 'Anniversary'];

/**
 * The groups are for the reader; code has to go by the fields. Two groups are partly mapped from
 * lists. Among the initials, letters before N come in gold and silver and the rest in gold and
 * rose: 'M' gets silver, while 'N' itself, not being smaller than 'N', gets rose. The name
 * necklaces are made from pairs of name and finish. Such a pair is plain text to the compiler and
 * is cast to Metal, so a misspelt finish in that list goes unnoticed, whereas elsewhere in the
 * table it is an error.
 */
export const DESIGNS: Design[] = [
  // Silver, every day
  { name: 'Moonlit Solitaire', motif: 'solitaire', kinds: ['ring', 'studs', 'pendant', 'bracelet'], finishes: ['silver', 'rose', 'gold'], style: 'Minimal', occasions: ['Anniversary', 'Wedding'], story: 'One brilliant stone, held high on four slim claws so that light reaches it from every side.' },
  { name: 'Chandni Halo', motif: 'halo', pave: true, kinds: ['ring', 'studs', 'pendant', 'mangalsutra'], finishes: ['silver', 'gold'], style: 'Classic', occasions: ['Wedding', 'Anniversary'], extra: 400, story: 'A ring of small stones gathers around a larger one, the way a clear night gathers around the moon.' },
  { name: 'Dewdrop', motif: 'drop', stone: 'sky', cut: 'pear', pave: true, kinds: ['drops', 'pendant', 'studs'], finishes: ['silver', 'rose'], style: 'Nature', occasions: gift, extra: 200, story: 'A pear-cut stone the colour of early morning, framed like the last drop on a leaf.' },
  { name: 'Monsoon Blossom', motif: 'flower', stone: 'pink', pave: true, kinds: ['ring', 'studs', 'pendant', 'bracelet', 'anklet'], finishes: ['rose', 'silver'], style: 'Nature', occasions: gift, extra: 200, story: 'Five open petals with a blush of pink at their heart, for the flower that waits all summer for rain.' },
  { name: 'Evening Star', motif: 'star', pave: true, kinds: ['hoops', 'pendant', 'studs', 'anklet'], finishes: ['silver', 'gold'], style: 'Celestial', occasions: ['Birthday'], story: 'The first star of the evening, edged with stones that keep shining after the lamps come on.' },
  { name: 'Crescent', motif: 'moon', pave: true, kinds: ['pendant', 'studs', 'ring'], finishes: ['silver', 'gold'], style: 'Celestial', occasions: ['Birthday', 'Eid'], story: 'A slender moon with a trail of stones that grows and fades along its curve.' },
  { name: 'Little Heart', motif: 'heart', stone: 'pink', kinds: ['pendant', 'studs', 'ring', 'bracelet', 'anklet'], finishes: ['rose', 'silver'], style: 'Romantic', occasions: ['Anniversary', "Valentine's Day"], story: 'A small, softly domed heart. Says it without making a speech.' },
  { name: 'Titli', motif: 'butterfly', stone: 'purple', pave: true, kinds: ['ring', 'pendant', 'studs', 'bracelet'], finishes: ['rose', 'silver'], style: 'Nature', occasions: gift, extra: 200, story: 'A butterfly that has just settled, with violet stones on wings that look ready to leave again.' },
  { name: 'Forever', motif: 'infinity', pave: true, kinds: ['ring', 'bracelet', 'pendant'], finishes: ['silver', 'rose'], style: 'Romantic', occasions: ['Anniversary', 'Friendship'], story: 'One unbroken line, half polished and half set with stones: two people, one promise.' },
  { name: 'Nazar', motif: 'eye', kinds: ['pendant', 'bracelet', 'studs', 'anklet', 'ring'], finishes: ['silver', 'gold'], style: 'Evil Eye', occasions: ['Birthday', 'Friendship'], story: 'The blue eye that looks out for you, in hand-laid enamel on solid silver.' },
  { name: 'Kamal', motif: 'lotus', kinds: ['pendant', 'jhumkas', 'studs'], finishes: ['gold', 'silver'], style: 'Traditional', occasions: ['Diwali', 'Rakhi'], extra: 100, story: 'A lotus opening petal by petal, as it does on temple walls and quiet ponds.' },
  { name: 'Lucky Leaf', motif: 'clover', stone: 'green', kinds: ['pendant', 'bracelet', 'studs'], finishes: ['gold', 'silver'], style: 'Minimal', occasions: ['Birthday', 'Friendship'], story: 'Four hearts make one clover. Keep it close on exam days and first days.' },
  { name: 'Banyan', motif: 'leaf', pave: true, kinds: ['drops', 'pendant'], finishes: ['silver', 'gold'], style: 'Nature', story: 'A single leaf with its veins drawn by hand, edged in light.' },
  { name: 'Ambi', motif: 'paisley', stone: 'red', kinds: ['jhumkas', 'drops', 'pendant'], finishes: ['oxidised', 'gold'], style: 'Traditional', occasions: ['Diwali', 'Wedding'], extra: 200, story: 'The mango curve that every grandmother knows from her shawls, with a deep red stone.' },
  { name: 'Rani', motif: 'cluster', stone: 'red', kinds: ['jhumkas', 'ring', 'studs'], finishes: ['oxidised', 'gold'], style: 'Traditional', occasions: ['Wedding', 'Diwali'], extra: 300, story: 'Seven ruby-red stones in a flower, made to be seen from across the courtyard.' },
  { name: 'Sunbeam', motif: 'sun', stone: 'yellow', kinds: ['studs', 'pendant', 'ring'], finishes: ['gold', 'silver'], style: 'Celestial', occasions: ['Birthday'], story: 'A small sun with a warm yellow heart, for people who are their own good weather.' },
  { name: 'Ribbon', motif: 'bow', stone: 'pearl', kinds: ['studs', 'pendant', 'bracelet'], finishes: ['silver', 'rose'], style: 'Romantic', occasions: gift, story: 'A neat bow with a pearl for its knot. Already gift-wrapped.' },
  { name: 'Plume', motif: 'feather', kinds: ['drops', 'pendant'], finishes: ['silver', 'oxidised'], style: 'Boho', story: 'A feather light enough to forget, until someone asks where you found it.' },
  { name: 'Love Knot', motif: 'knot', kinds: ['ring', 'studs', 'bracelet'], finishes: ['silver', 'rose', 'gold'], style: 'Minimal', occasions: ['Friendship', "Valentine's Day"], story: 'Two small rings, linked once and never undone.' },
  { name: 'Trinity', motif: 'trio', pave: true, kinds: ['ring', 'pendant', 'bracelet'], finishes: ['silver', 'rose'], style: 'Classic', occasions: ['Anniversary'], extra: 300, story: 'Three stones in a row for yesterday, today and everything after.' },
  { name: 'Raindrops', motif: 'solitaire', stone: 'white', kinds: ['station'], finishes: ['silver', 'rose', 'gold'], style: 'Minimal', occasions: gift, story: 'Five stones spaced along a fine chain, each one free to catch its own light.' },
  { name: 'Ghungroo', motif: 'bar', kinds: ['anklet'], finishes: ['silver', 'oxidised', 'rose'], style: 'Traditional', occasions: ['Wedding', 'Rakhi'], extra: 300, story: 'Two fine strands with little charms that greet the room a moment before you do.' },
  { name: 'Starlit Eternity', motif: 'bar', pave: true, kinds: ['band', 'hoops', 'tennis'], finishes: ['silver', 'gold', 'rose'], style: 'Classic', occasions: ['Anniversary', 'Wedding'], extra: 200, story: 'An unbroken line of small stones, matched by eye and set by hand.' },
  { name: 'Everyday', motif: 'bar', kinds: ['hoops', 'band'], finishes: ['silver', 'gold', 'rose'], style: 'Minimal', story: 'Polished, light and quiet. The pair you put on first and take off last.' },
  { name: 'Heritage Coin', motif: 'coin', kinds: ['pendant', 'drops'], finishes: ['gold', 'oxidised'], style: 'Traditional', occasions: ['Diwali'], extra: 200, story: 'A lotus struck on a beaded coin, after the ones that families keep in red velvet.' },
  { name: 'Panna', motif: 'halo', stone: 'green', cut: 'round', pave: true, kinds: ['ring', 'studs', 'pendant'], finishes: ['gold', 'silver'], style: 'Classic', occasions: ['Wedding', 'Anniversary'], extra: 600, story: 'Emerald green in a halo of white, rich enough for silk and calm enough for denim.' },
  { name: 'Neelam', motif: 'solitaire', stone: 'blue', cut: 'oval', kinds: ['ring', 'pendant', 'studs'], finishes: ['silver'], style: 'Classic', occasions: ['Birthday'], extra: 300, story: 'An oval stone in the blue of ten minutes after sunset.' },
  { name: 'Pearl Tide', motif: 'solitaire', stone: 'pearl', kinds: ['studs', 'drops', 'pendant', 'station', 'ring'], finishes: ['silver', 'gold'], style: 'Pearl', occasions: ['Wedding', "Mother's Day"], extra: 200, story: 'Freshwater pearls, each with its own faint rose or cream, on polished silver.' },
  { name: 'Pearl Jhankar', motif: 'flower', stone: 'pearl', kinds: ['jhumkas', 'anklet'], finishes: ['gold', 'silver'], style: 'Pearl', occasions: ['Wedding', 'Diwali'], extra: 300, story: 'A fringe of tiny pearls under a flower, with just enough movement for a dance floor.' },
  { name: 'Phool', motif: 'flower', kinds: ['nosepin'], finishes: ['silver', 'gold', 'oxidised'], style: 'Traditional', story: 'A flower no larger than a grain of rice.' },
  { name: 'Tara', motif: 'solitaire', kinds: ['nosepin'], finishes: ['silver', 'gold', 'rose'], style: 'Minimal', story: 'One clear stone that winks when you laugh.' },
  { name: 'Saath', motif: 'heart', kinds: ['mangalsutra'], finishes: ['gold', 'silver', 'rose'], style: 'Romantic', occasions: ['Wedding', 'Karwa Chauth'], story: 'Black beads and a small heart: the old promise, light enough for every day.' },
  { name: 'Saat Phere', motif: 'infinity', pave: true, kinds: ['mangalsutra'], finishes: ['gold', 'rose'], style: 'Minimal', occasions: ['Wedding', 'Karwa Chauth'], extra: 200, story: 'Seven rounds, one line without an end, on a strand of fine black beads.' },
  { name: 'Suhaag', motif: 'flower', stone: 'red', kinds: ['mangalsutra'], finishes: ['gold', 'silver'], style: 'Traditional', occasions: ['Wedding', 'Karwa Chauth'], extra: 200, story: 'A flower with a drop of sindoor red at its heart.' },
  { name: 'Vachan', motif: 'trio', kinds: ['mangalsutra'], finishes: ['gold', 'silver', 'rose'], style: 'Classic', occasions: ['Wedding'], extra: 300, story: 'Three stones on black beads that go from a morning meeting to an evening pooja.' },
  { name: 'Gulmohar', motif: 'flower', stone: 'red', pave: true, kinds: ['bangle', 'drops', 'ring'], finishes: ['gold', 'silver'], style: 'Traditional', occasions: ['Wedding', 'Diwali'], extra: 300, story: 'The flame tree in May, in red stones and polished petals.' },
  { name: 'Sitara', motif: 'star', pave: true, kinds: ['bangle', 'ring', 'bracelet'], finishes: ['silver', 'rose'], style: 'Celestial', occasions: gift, extra: 200, story: 'A star that never strays far from your wrist, with a trail of stones behind it.' },
  { name: 'Heartstring', motif: 'heart', stone: 'white', pave: true, kinds: ['hoops', 'bangle', 'station'], finishes: ['rose', 'silver', 'gold'], style: 'Romantic', occasions: ['Anniversary', "Valentine's Day"], extra: 200, story: 'Small hearts with a quiet sparkle, for the person who saves voice notes.' },
  { name: 'Twilight', motif: 'moon', pave: true, kinds: ['anklet', 'bracelet', 'drops'], finishes: ['silver', 'rose'], style: 'Celestial', occasions: ['Birthday'], story: 'Slim crescents that sway a little, as the evening does.' },
  { name: 'Neem', motif: 'leaf', kinds: ['ring', 'anklet', 'bracelet'], finishes: ['silver', 'gold'], style: 'Nature', story: 'Plain polished leaves from the tree at the corner of every childhood.' },
  { name: 'Rosewater', motif: 'solitaire', stone: 'pink', cut: 'oval', kinds: ['ring', 'studs', 'pendant'], finishes: ['rose', 'silver'], style: 'Romantic', occasions: gift, extra: 200, story: 'An oval stone in the palest pink, on a setting that stays out of its way.' },
  { name: 'Jamun', motif: 'cluster', stone: 'purple', kinds: ['studs', 'ring', 'drops'], finishes: ['silver', 'oxidised'], style: 'Statement', occasions: ['Birthday'], extra: 300, story: 'A cluster of violet stones, as deep as the fruit that stains every summer shirt.' },
  { name: 'Haldi', motif: 'flower', stone: 'yellow', kinds: ['jhumkas', 'anklet', 'studs'], finishes: ['gold'], style: 'Traditional', occasions: ['Wedding'], extra: 200, story: 'Marigold yellow for the loudest morning of the wedding.' },
  { name: 'Sagar', motif: 'drop', stone: 'blue', cut: 'pear', kinds: ['drops', 'pendant', 'ring', 'bracelet'], finishes: ['silver', 'oxidised'], style: 'Classic', occasions: gift, extra: 200, story: 'A deep blue pear-cut stone in a smooth silver drop.' },
  { name: 'Kalgi', motif: 'paisley', stone: 'green', pave: true, kinds: ['ring', 'jhumkas', 'bangle'], finishes: ['gold', 'oxidised'], style: 'Traditional', occasions: ['Wedding', 'Diwali'], extra: 300, story: 'The curve of a turban ornament, with a green stone where the feather begins.' },
  { name: 'Sangam', motif: 'bar', kinds: ['chain'], finishes: ['silver', 'gold', 'rose'], style: 'Minimal', story: 'Two fine chains that meet at the clasp. Layering, done for you.' },
  { name: 'Jharokha', motif: 'solitaire', stone: 'green', cut: 'emerald', kinds: ['ring', 'studs', 'pendant'], finishes: ['silver', 'gold'], style: 'Classic', occasions: ['Anniversary', 'Diwali'], extra: 400, story: 'A step-cut stone with the cool, straight lines of a window in a Jaipur wall.' },
  { name: 'Barfi', motif: 'solitaire', cut: 'square', kinds: ['ring', 'studs', 'bracelet'], finishes: ['silver', 'rose'], style: 'Minimal', occasions: gift, extra: 100, story: 'A neat square stone, sweet from every corner.' },
  { name: 'Tulsi', motif: 'leaf', stone: 'green', pave: true, kinds: ['mangalsutra', 'studs'], finishes: ['gold', 'silver'], style: 'Nature', occasions: ['Wedding', 'Karwa Chauth'], story: 'A small leaf from the courtyard of every home, edged in light.' },

  // Initials
  ...['A', 'K', 'M', 'N', 'P', 'R', 'S', 'T'].map((letter): Design => ({
    name: `Initial ${letter}`, motif: 'initial', text: letter, kinds: ['pendant'], finishes: letter < 'N' ? ['gold', 'silver'] : ['gold', 'rose'], style: 'Minimal', occasions: gift, story: `The letter ${letter}, cut from solid silver with a sharp eye for its serifs.`,
  })),

  // For him
  { name: 'Onyx', motif: 'bar', stone: 'black', kinds: ['signet'], finishes: ['silver', 'gold'], style: 'Statement', gender: 'Mens', occasions: ['Birthday', "Father's Day"], story: 'A flat black face on a heavy, comfortable band.' },
  { name: 'Midnight', motif: 'solitaire', stone: 'black', kinds: ['studs'], finishes: ['silver', 'oxidised'], style: 'Minimal', gender: 'Mens', story: 'One black stone, one clean setting, nothing to explain.' },
  { name: 'Yoddha', motif: 'bar', kinds: ['kada'], finishes: ['oxidised', 'silver', 'gold'], style: 'Traditional', gender: 'Mens', occasions: ['Rakhi', "Father's Day"], story: 'A broad kada with a line of diamonds cut into its face, weighty in the right way.' },
  { name: 'Harbour', motif: 'bar', kinds: ['links', 'curb'], finishes: ['silver', 'oxidised', 'gold'], style: 'Statement', gender: 'Mens', occasions: ['Birthday', 'Rakhi'], story: 'Solid curb links that lie flat and close with a click you can trust.' },
  { name: 'Compass', motif: 'sun', kinds: ['pendant'], finishes: ['silver', 'oxidised'], style: 'Boho', gender: 'Mens', occasions: ['Birthday'], story: 'A compass rose for people who like the long way home.' },
  { name: 'Anchor', motif: 'bar', kinds: ['band'], finishes: ['oxidised', 'silver'], style: 'Minimal', gender: 'Mens', occasions: ['Wedding'], extra: 600, story: 'Two fine grooves around a wide band, brushed by hand.' },
  { name: 'Watchful Eye', motif: 'eye', kinds: ['pendant', 'links'], finishes: ['silver', 'oxidised'], style: 'Evil Eye', gender: 'Mens', occasions: ['Rakhi', 'Birthday'], story: 'The blue eye on a heavier chain, cut to sit just below the collar.' },

  // Made for one person
  ...[['Aanya', 'gold'], ['Meera', 'silver'], ['Zoya', 'rose'], ['Priya', 'gold'], ['Isha', 'silver'], ['Tara', 'rose']].map(([text, finish]): Design => ({
    name: `${text} Signature`, motif: 'bar', text, kinds: ['name'], finishes: [finish as Metal], style: 'Personalised', occasions: gift, type: 'personalised', story: 'A name in flowing script, cut from a single sheet of silver. Yours is made after you order.',
  })),
  { name: 'Always', motif: 'bar', text: 'forever', kinds: ['engraved'], finishes: ['silver', 'gold', 'rose'], style: 'Personalised', occasions: ['Anniversary', 'Friendship'], type: 'personalised', story: 'A polished bar for a name, a date or the word that only two people understand.' },
  { name: 'Maa', motif: 'coin', text: 'maa', kinds: ['engraved'], finishes: ['gold', 'silver'], style: 'Personalised', occasions: ["Mother's Day"], type: 'personalised', extra: 200, story: 'A round pendant engraved with what you call her.' },
  { name: 'Couple', motif: 'bar', text: 'Meera-Kabir', kinds: ['name'], finishes: ['gold', 'rose'], style: 'Personalised', occasions: ['Anniversary'], type: 'personalised', extra: 900, story: 'Your name and theirs, each on a chain of its own, one just above the other.' },
  { name: 'Our Year', motif: 'bar', text: 'Aanya-Arjun-2019', kinds: ['name'], finishes: ['rose'], style: 'Personalised', occasions: ['Anniversary'], type: 'personalised', extra: 1500, story: 'Two names and the year in which they met, in three layers.' },
  { name: 'Family', motif: 'bar', text: 'Maa-Papa-Isha-Kabir', kinds: ['name'], finishes: ['gold'], style: 'Personalised', occasions: ["Mother's Day"], type: 'personalised', extra: 2200, story: 'Four names in four layers, with one clasp for all of them.' },
  { name: 'Hindi', motif: 'bar', text: 'मीरा', kinds: ['name'], finishes: ['gold'], style: 'Personalised', occasions: gift, type: 'personalised', extra: 200, story: 'Type the name as it sounds, and we cut it in Devanagari.' },
  { name: 'Two Initials', motif: 'initial', text: 'AK', kinds: ['pendant'], finishes: ['gold', 'silver'], style: 'Personalised', occasions: gift, type: 'personalised', extra: 500, story: 'Two letters of your choice, side by side on one chain.' },
  { name: 'Keepsake Photo', motif: 'heart', kinds: ['pendant'], finishes: ['silver'], style: 'Romantic', occasions: gift, extra: 400, story: 'A heart to wear, given with your own photo in an A6 frame.' },

  // 14 and 18 karat gold with lab-grown diamonds
  { name: 'Aurora', motif: 'solitaire', kinds: ['goldRing', 'goldStuds', 'goldPendant', 'goldBracelet'], finishes: ['gold', 'rose', 'silver'], style: 'Solitaire', occasions: ['Wedding', 'Anniversary'], type: 'gold', extra: 4000, story: 'A lab-grown diamond of VS clarity on a slim gold setting that lets the stone do the talking.' },
  { name: 'Ira', motif: 'halo', pave: true, kinds: ['goldRing', 'goldStuds', 'goldPendant', 'goldMangalsutra'], finishes: ['gold', 'rose'], style: 'Halo', occasions: ['Wedding', 'Anniversary'], type: 'gold', extra: 9000, story: 'Sixteen small diamonds around a larger one, all of them grown, none of them mined.' },
  { name: 'Mira', motif: 'heart', pave: true, kinds: ['goldPendant', 'goldStuds', 'goldRing'], finishes: ['rose', 'gold'], style: 'Romantic', occasions: ["Valentine's Day", 'Anniversary'], type: 'gold', extra: 1500, story: 'A heart in solid gold with a fine edge of lab-grown diamonds.' },
  { name: 'Sia', motif: 'trio', pave: true, kinds: ['goldRing', 'goldPendant', 'goldMangalsutra'], finishes: ['gold', 'rose'], style: 'Classic', occasions: ['Anniversary'], type: 'gold', extra: 7000, story: 'Three diamonds, three chapters, one line of gold.' },
  { name: 'Noor', motif: 'bar', pave: true, kinds: ['goldBand', 'goldHoops'], finishes: ['gold', 'rose', 'silver'], style: 'Eternity', occasions: ['Wedding', 'Anniversary'], type: 'gold', extra: 3000, story: 'A full line of lab-grown diamonds in shared claws, with gold only where it is needed.' },
  { name: 'Leher', motif: 'flower', pave: true, kinds: ['goldPendant', 'goldStuds', 'goldBracelet'], finishes: ['gold', 'rose'], style: 'Nature', occasions: gift, type: 'gold', extra: 2500, story: 'A flower in warm gold with a diamond on each petal.' },
  { name: 'Tvisha', motif: 'star', pave: true, kinds: ['goldPendant', 'goldStuds', 'goldRing'], finishes: ['gold', 'rose'], style: 'Celestial', occasions: ['Birthday'], type: 'gold', extra: 500, story: 'A star in solid gold, edged with lab-grown diamonds the size of a full stop.' },
  { name: 'Anantaa', motif: 'infinity', pave: true, kinds: ['goldBracelet', 'goldMangalsutra', 'goldRing'], finishes: ['gold', 'rose'], style: 'Minimal', occasions: ['Anniversary', 'Wedding'], type: 'gold', extra: 1000, story: 'A line of gold and diamonds that comes back to where it began.' },
  { name: 'Dhara', motif: 'bar', kinds: ['goldChain'], finishes: ['gold', 'rose'], style: 'Minimal', type: 'gold', story: 'A fine, supple chain in solid gold that carries any pendant and looks complete without one.' },
];
