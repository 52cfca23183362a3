import type { Look } from './studio';

/** One buyable variant, in the form in which the backend sends it. */
export type Variant = {
  id: string;
  product_id: string;
  sku: string;
  title: string;
  price: number;
  compare_at_price: number;
  /** A lower price for buyers in the app; 0 without one. */
  app_price: number;
};

export type JewelleryType = 'silver' | 'gold' | 'personalised';
export type Gender = 'Womens' | 'Mens' | 'Unisex';

export type Product = {
  id: string;
  handle: string;
  title: string;
  /** What kind of piece it is: "Rings", "Anklets", "Gold Pendant". */
  productType: string;
  jewelleryType: JewelleryType;
  /** The first variant is the default one. */
  variants: Variant[];
  /** Pieces of the same design and kind in other finishes share it. */
  design: string;
  story: string;
  look: Look;
  /** "Silver", "Golden", "Rose Gold" or "Oxidised Silver". */
  colour: string;
  /** "Silver", "14K Gold" or "18K Gold". */
  metal: string;
  stone: string;
  style: string;
  gender: Gender;
  occasions: string[];
  weight: number;
  millimetres: number;
  /** 0 to 1: how well it sells. */
  popularity: number;
  /** Days since it came into the shop. */
  age: number;
  /** Merchandising flag on the picture, "" without one. */
  badge: string;
  onOffer: boolean;
  /** Days until it arrives in a large city when in stock. */
  deliveryDays: number;
};
