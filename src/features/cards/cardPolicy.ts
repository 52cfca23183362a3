/** In what the two cards differ when a shopper uses them. */
export type CardPolicy = {
  /** A yes to the stock question counts only with pieces on hand. */
  countsPieces: boolean;
  /** Says that a piece is out of stock besides offering a notice. */
  explainsRefusal: boolean;
  /** Takes no second add while the first is on its way to the server. */
  addsOneByOne: boolean;
  /** Pieces that arrive soon have events of their own. */
  reportsFastDelivery: boolean;
};

export const STANDARD_CARD: CardPolicy = { countsPieces: true, explainsRefusal: true, addsOneByOne: true, reportsFastDelivery: true };
export const WIDE_CARD: CardPolicy = { countsPieces: false, explainsRefusal: false, addsOneByOne: false, reportsFastDelivery: false };
