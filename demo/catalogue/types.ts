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

export type Product = {
  id: string;
  handle: string;
  title: string;
  /** What kind of piece it is: "Rings", "Anklets", "Gold Pendant". */
  productType: string;
  jewelleryType: JewelleryType;
  /** The first variant is the default one. */
  variants: Variant[];
};
