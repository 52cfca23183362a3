/** How the usual and the wide card differ in what they do. */
export type CardPolicy = {
  /** A product is in stock only if the server also names a quantity above 0. */
  countsPieces: boolean;
  /** Shows a message when an add finds the product out of stock. The wide card only changes its button to "Notify Me". */
  announcesOutOfStock: boolean;
  /** Ignores further presses while an add to the cart is being sent. */
  addsOneByOne: boolean;
  /** Reports extra events for products with fast delivery. */
  reportsFastDelivery: boolean;
};

export const STANDARD_CARD: CardPolicy = { countsPieces: true, announcesOutOfStock: true, addsOneByOne: true, reportsFastDelivery: true };
export const WIDE_CARD: CardPolicy = { countsPieces: false, announcesOutOfStock: false, addsOneByOne: false, reportsFastDelivery: false };
