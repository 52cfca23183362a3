import * as account from './account';
import * as cart from './cart';
import * as checkBoxes from './checkBoxes';
import * as coins from './coins';
import * as delivery from './delivery';
import * as embeddedPictures from './embeddedPictures';
import * as film from './film';
import * as header from './header';
import * as listing from './listing';
import * as marks from './marks';
import * as menu from './menu';
import * as menuShare from './menuShare';
import * as navigation from './navigation';
import * as offerTags from './offerTags';
import * as orderStatus from './orderStatus';
import * as payment from './payment';
import * as reels from './reels';
import * as sideMenu from './sideMenu';

/** Every feature icon, by family. Only for the gallery: a screen imports its icons from their family. */
export const featureIcons = {
  navigation,
  checkBoxes,
  header,
  listing,
  marks,
  orderStatus,
  payment,
  coins,
  cart,
  delivery,
  account,
  reels,
  film,
  embeddedPictures,
  menu,
  menuShare,
  sideMenu,
  offerTags,
};
