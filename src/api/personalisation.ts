/** The backend's data on pieces that are engraved or made to order. */
import type { Id } from '@/records';

export type NameNumber = 1 | 2 | 3 | 4;
type OfEachName<Field extends string, Value> = { [Key in `${Field}Text${NameNumber}`]?: Value };

export type EngravingColor = {
  title?: string;
  /** For letters that are cut out of the metal. */
  selectionColor?: string;
  /** For letters that are engraved in it. */
  textColor?: string;
  /** Names the metal of the plate: "engravedGold.png". */
  background?: string;
};

export type EngravingConfig = {
  id: Id;
  /** The variant that the page opens on. */
  variant_id: Id;
  price?: number | string;
  /** One for each finish; they may belong to several products. */
  ids?: { product_id: Id; variant_id: Id; image_url?: string }[];
  /** In the order of `ids`. */
  colors?: EngravingColor[];
  /** "jadore" is two initials, "engraved" a name on a plate, anything else names cut from the metal. */
  setType?: string;
  font?: string;
  fontScript?: string;
  numText?: number | string;
  minChars?: number;
  maxCap?: number;
  firstCharCaps?: boolean;
  priceDynamic?: boolean;
  pricePerChar?: number | string;
  maxFreeChar?: number | string;
} & OfEachName<'minChars' | 'maxChars' | 'fontSize', number> &
  OfEachName<'allowOnlyNumbers' | 'allowNumbers' | 'allowSpace' | 'allowFirstLetterCap', boolean>;

/** The piece as the shop sells it has the options with `is_default`. */
export type MtoGroupOption = { value: string; label: string; is_default?: boolean };
export type MtoGroup = { type: string; title: string; options?: MtoGroupOption[] };
