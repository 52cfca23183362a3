import { ProductApi } from '@/api/products';
import type { MtoConfig } from './mtoValues';
import { HomeStaticsData } from '@/config/homeStatics';
import type { Go } from '@/navigation/go';
import { putIntoCart } from '@/shopper/addToCart';
import { changeCart } from '@/shopper/cart';
import { isSameLine } from '@/shopper/lines';
import { updateRecentlyViewedItems } from '@/shopper/recentlyViewed';
import { deleteWishlistContent } from '@/shopper/wishlist';
import { processAddToWishlist1 } from '@/shopper/wishlistToggle';
import type { CartItem, Id, ProductMini } from '@/records';
import { showAlert, showNativeAlert } from '@/utils/toast';
import { concurrencyLimit } from '@/utils/concurrencyLimit';
import type { CardPolicy } from './cardPolicy';
import type { ProductCardProps } from './cardProps';
import { reportAdd, reportAfterSell, reportPress } from './cardReports';
import { afterSellLine, cartLine, loadPiece, type Line } from './cartLine';
import { convertObjectToArray, deliveryDate, type MtoOption } from './madeToOrder';
import { isMadePersonal, needsPhoto, ownPageMessage } from './personalPieces';
import { askStock, isAnklet, isRing, notifyOutOfstock } from './productRequests';
import { shareProduct } from './shareProduct';

/** A piece that is out of stock and can be made for the shopper. */
type MtoOffer = { line: Line; options: MtoOption[]; date: string };

export type CardState = {
  /** Which work of the card is under way. */
  work: 'none' | 'loading' | 'adding';
  isWishing: boolean;
  isSharing: boolean;
  isOutOfStock: boolean;
  isHidden: boolean;
  /** What lies over the screen. */
  open: 'nothing' | 'variants' | 'removal' | MtoOffer;
};

export const FRESH_CARD: CardState = { work: 'none', isWishing: false, isSharing: false, isOutOfStock: false, isHidden: false, open: 'nothing' };

/** A card at the moment of a press: its product at the app's price, its owner and what it shows. */
export type Card = {
  product: ProductMini;
  policy: CardPolicy;
  owner: ProductCardProps;
  go: Go;
  state: CardState;
  isWished: boolean;
  change: (changes: Partial<CardState>) => void;
};

const arrivesSoon = ({ get_it_by_data }: ProductMini) => !!get_it_by_data && Object.keys(get_it_by_data).length > 0;

// Opening

const productData = ({ product, owner }: Card) => ({
  id: product.id,
  variant_id: product.variant_id,
  fetchMini: true,
  fromSearch: true,
  attributionToken: owner.attributionToken,
});

export function handlePress(card: Card): void {
  const { product, owner, go } = card;
  // A second tap on the way out.
  if (!go.isFocused()) return;
  owner.handleOnPress?.();
  if (owner.afterSellItem) return;
  reportPress(product, owner);
  if (!product.isPersonalised && owner.buildBoxMode) return card.change({ open: 'variants' });
  if (owner.handleOnPressOutside) return owner.onPress?.(!!product.isPersonalised || isMadePersonal(product));
  if (product.isPersonalised) {
    const { id, variant_id } = product;
    go.push('PersonalizedPage', { data: { id, variant_id, attributionToken: owner.attributionToken } });
    return;
  }
  try {
    go.push(isMadePersonal(product) ? 'PersonalizedPage' : 'ProductPage', { data: productData(card) });
  } catch {
    showAlert('Oops! cant get product details. Please try again');
  }
  updateRecentlyViewedItems(product);
}

// Adding to the cart

const tellFailure = () => showAlert('There is some error. Please try again.');
const showConfirmation = () => showAlert('Selected product successfully added to cart', true);

/** Puts the line into the cart and tells everybody who needs to know. */
async function addToCart(card: Card, line: Line, stock?: number): Promise<void> {
  const { product, policy, owner } = card;
  const { line: own, obstacle } = await putIntoCart(line, { stock });
  if (obstacle) return showAlert(obstacle);
  tellOwner(owner, own);
  reportAdd(line, owner, policy.reportsFastDelivery && !!product.get_it_by_data?.text?.trim());
  showConfirmation();
}

function tellOwner({ removeFromWish, isWish, updateCart, onAddToCart }: ProductCardProps, line: CartItem): void {
  try {
    removeFromWish?.();
    if (isWish) {
      deleteWishlistContent(line.id);
      updateCart?.(line, true);
    } else {
      updateCart?.(line);
    }
    onAddToCart?.();
  } catch {
    // The piece is in the cart all the same.
  }
}

async function getMtoDetails({ product, change }: Card, line: Line): Promise<void> {
  const { data: answer } = await ProductApi.getProductInfo(product.id, product.price).catch(() => ({ data: { data: null } }));
  const options = convertObjectToArray(answer.data?.mto_customization);
  if (options.length) change({ open: { line, options, date: deliveryDate(new Date(), HomeStaticsData.fetch().mto_edt) } });
  else change({ isOutOfStock: true });
}

function refuse(card: Card, line: Line, wasChosen: boolean): Promise<void> | void {
  const { product, policy, change } = card;
  if (line.jewellery_type === 'gold') return getMtoDetails(card, line);
  if (isAnklet(product) || (isRing(product) && wasChosen)) {
    change({ open: 'variants' });
    return showNativeAlert('Oops! Product is out of stock. Please select a different variant.');
  }
  change({ isOutOfStock: true });
  if (policy.explainsRefusal) showNativeAlert('Oops! Product is out of stock');
}

function asAfterSell({ product }: Card, line: Line): Line {
  const offer = afterSellLine(line, product.price, Date.now());
  reportAfterSell(product.id, offer);
  return offer;
}

function askForPhoto(card: Card): void {
  if (card.owner.buildBoxMode) return showAlert(ownPageMessage(card.product, 'photo'));
  showAlert('Please upload a photo.');
  if (card.go.isFocused()) card.go.push('ProductPage', { data: productData(card) });
}

async function takeBack({ product }: Card, line: Line): Promise<void> {
  await changeCart((lines) => lines.filter((stored) => !isSameLine(stored, line)));
  showAlert(ownPageMessage(product, 'photo'));
}

async function buy(card: Card, variantId?: Id, isFromBox?: boolean): Promise<void> {
  const { product, policy, owner, change } = card;
  const isPhotoPiece = needsPhoto(product);
  const { line: loaded, needsSize } = await loadPiece(product.id, variantId);
  // A box takes a ring as it comes.
  if (needsSize && !owner.buildBoxMode) return change({ open: 'variants' });
  const line = owner.afterSellItem ? asAfterSell(card, loaded) : loaded;
  const { success, data } = await askStock(product.id, line.variant.id);
  const stock = data?.active_quantity ?? undefined;
  if (success !== true || (policy.countsPieces && !(Number(stock) > 0))) return refuse(card, line, variantId !== undefined);
  // An add to the cart doesn't wait for that answer: it can be taken back, which a purchase can't.
  const canWait = owner.buildBoxMode || owner.afterSellItem;
  if (await (canWait ? isPhotoPiece : Promise.race([isPhotoPiece, false]))) return askForPhoto(card);
  if (owner.buildBoxMode) return owner.handleAddToBox?.(line, isFromBox, Number(stock));
  if (owner.afterSellItem) return card.go.to('Cart', { data: line });
  change({ work: 'adding' });
  await addToCart(card, line, stock);
  isPhotoPiece.then((isIt) => (isIt ? takeBack(card, line) : undefined)).catch(tellFailure);
}

/** The cart button, and the choice of a variant. */
export async function fetchProduct(card: Card, variantId?: Id, isFromBox?: boolean): Promise<void> {
  const { product, owner, state, change } = card;
  if (state.isOutOfStock) return notifyOutOfstock(product);
  if (isAnklet(product) && !variantId && !owner.isSelected) return change({ open: 'variants' });
  change({ open: 'nothing' });
  // Neither a box nor an offer after an order leads to the piece's page.
  if (isMadePersonal(product)) return owner.buildBoxMode || owner.afterSellItem ? showAlert(ownPageMessage(product, 'name')) : handlePress(card);
  change({ work: 'loading' });
  // Without an answer the card stays as it was.
  await buy(card, variantId, isFromBox).catch(tellFailure);
  change({ work: 'none' });
}

export function buyNowMto(card: Card, { line }: MtoOffer, chosen: MtoConfig): void {
  card.change({ open: 'nothing' });
  card.go.to('Cart', { data: cartLine(line, line.variant, { images: line.images, make: chosen }), isMto: true });
}

export function customizeMto(card: Card): void {
  card.change({ open: 'nothing' });
  card.go.push(isMadePersonal(card.product) ? 'PersonalizedPage' : 'ProductPage', { data: { ...productData(card), isChooseMto: true } });
}

// Stock

/** A whole wishlist asks at once. */
const fourAtOnce = concurrencyLimit(4);

async function defaultVariant({ id, default_variant_id }: ProductMini): Promise<Id | undefined> {
  if (default_variant_id) return default_variant_id;
  const { data: answer } = await ProductApi.fetchProductDetails({ id });
  return answer.success === true ? answer.data?.variants?.[0]?.id : undefined;
}

async function isAvailable(product: ProductMini): Promise<boolean> {
  const variantId = await defaultVariant(product);
  return !variantId || (await askStock(product.id, variantId)).success === true;
}

/** Asks in silence whether the product can be bought. Without an answer it can. */
export const checkProductAvailability = (product: ProductMini): Promise<boolean> => fourAtOnce(() => isAvailable(product)).catch(() => true);

// Wishlist

export async function addToWish({ product, policy, owner, state, isWished, change }: Card): Promise<void> {
  if (state.isWishing || state.work === 'loading') return;
  change({ isWishing: true });
  const record = { ...product, isPersonalised: owner.isPersonalised ?? false };
  const title = (owner.route?.params as { collectionTitle?: string } | undefined)?.collectionTitle ?? null;
  const event = policy.reportsFastDelivery && arrivesSoon(product) ? 'fastdelivery_wishlist' : owner.customWishEvent;
  await processAddToWishlist1(record, product.id, true, isWished, owner.collectionName, title, owner.page, event).catch(() => undefined);
  change({ isWishing: false });
}

export async function handleShare({ product, change }: Card): Promise<void> {
  change({ isSharing: true });
  await shareProduct(product.id, product.image_url, 'user_share_wishlist').catch(() => undefined);
  change({ isSharing: false });
}
