import * as brownCoin from './library/brownCoin';
import * as coins from './library/coins';
import * as contact from './library/contact';
import * as controls from './library/controls';
import * as deliveryAndStores from './library/deliveryAndStores';
import * as giftAndScratchCard from './library/giftAndScratchCard';
import * as membership from './library/membership';
import * as offers from './library/offers';
import * as paymentLogos from './library/paymentLogos';
import * as profileMenu from './library/profileMenu';
import * as searchAndVoice from './library/searchAndVoice';
import * as statusMarks from './library/statusMarks';
import * as walletsAndGifts from './library/walletsAndGifts';

export { getAddCartSvgXml, getRemoveCartSvgXml } from './library/quantitySteps';
export { xmlTemplate } from './picture';

/**
 * All icons of the library by name; each returns a whole SVG document for `SvgImage`. A screen imports its icons from
 * their families instead, so that it doesn't load the others.
 */
export const svgIcons = {
  ...controls,
  ...statusMarks,
  ...searchAndVoice,
  ...profileMenu,
  ...contact,
  ...deliveryAndStores,
  ...offers,
  ...coins,
  ...brownCoin,
  ...walletsAndGifts,
  ...giftAndScratchCard,
  ...membership,
  ...paymentLogos,
};
