import { contact } from './library/contact';
import { coins } from './library/coins';
import { controls } from './library/controls';
import { deliveryAndStores } from './library/deliveryAndStores';
import { membership } from './library/membership';
import { OFFER_TAG, offers } from './library/offers';
import { paymentLogos } from './library/paymentLogos';
import { profileMenu } from './library/profileMenu';
import { searchAndVoice } from './library/searchAndVoice';
import { statusMarks } from './library/statusMarks';
import { walletsAndGifts } from './library/walletsAndGifts';
import { svgText, xmlTemplate, type Picture } from './picture';

export { getAddCartSvgXml, getRemoveCartSvgXml } from './library/controls';
export { xmlTemplate };

const pictures = {
  ...controls,
  ...statusMarks,
  ...searchAndVoice,
  ...profileMenu,
  ...contact,
  ...deliveryAndStores,
  ...offers,
  ...coins,
  ...walletsAndGifts,
  ...membership,
  ...paymentLogos,
};

type PictureGetters = { [name in keyof typeof pictures]: () => string };

const getters = Object.fromEntries(
  Object.entries<Picture>(pictures).map(([name, picture]) => [name, () => xmlTemplate(svgText(picture))]),
) as PictureGetters;

/** The app's icons by name; each getter returns a whole SVG document for `SvgImage`. */
export const svgIcons = {
  ...getters,
  getOfferTagXml: (colour = 'black') => xmlTemplate(OFFER_TAG(colour)),
  getOfferTagSvg: () => xmlTemplate(OFFER_TAG()),
};
