import { ProductApi } from '@/api/products';
import { HomeStaticsData } from '@/config/homeStatics';
import type { Go } from '@/navigation/go';
import type { CartItem, Id, ProductMini } from '@/records';
import { putIntoCart } from '@/shopper/addToCart';
import { changeCart } from '@/shopper/cart';
import { isSameLine } from '@/shopper/lines';
import { updateRecentlyViewedItems } from '@/shopper/recentlyViewed';
import { addNewWishItem, deleteWishlistContent } from '@/shopper/wishlist';
import { processAddToWishlist1 } from '@/shopper/wishlistToggle';
import { concurrencyLimit } from '@/utils/concurrencyLimit';
import { showAlert, showNativeAlert } from '@/utils/toast';
import type { CardPolicy } from './cardPolicy';
import type { ProductCardProps } from './cardProps';
import { reportAdd, reportAfterSell, reportPress } from './cardReports';
import { afterSellLine, cartLine, loadPiece, type Line } from './cartLine';
import { convertObjectToArray, deliveryDate, type MtoOption } from './madeToOrder';
import type { MtoConfig } from './mtoValues';
import { isMadePersonal, mentionsPhoto, needsPhoto, ownPageMessage } from './personalPieces';
import { fetchStock, isAnklet, isRing, notifyOutOfstock } from './productRequests';
import { shareProduct } from './shareProduct';
import { ringSize, variantTitle } from './variantTitle';

/** The offer to make a piece to order that is out of stock. */
type MtoOffer = { line: Line; options: MtoOption[]; date: string } & Pick<ProductMini, 'price' | 'compare_at_price'>;

export type CardState = {
  /** What the card is busy with. */
  work: 'none' | 'loading' | 'adding';
  isWishing: boolean;
  isSharing: boolean;
  isOutOfStock: boolean;
  isHidden: boolean;
  /** The sheet or dialog that the card has opened. "goldSizes" are the variants of a ring that may be made in a sold-out size. */
  open: 'nothing' | 'variants' | 'goldSizes' | 'removal' | MtoOffer;
};

export const FRESH_CARD: CardState = { work: 'none', isWishing: false, isSharing: false, isOutOfStock: false, isHidden: false, open: 'nothing' };

/** What the actions below need of a card: its product with the app's price, its props and its state. */
export type Card = {
  product: ProductMini;
  policy: CardPolicy;
  props: ProductCardProps;
  go: Go;
  state: CardState;
  isWished: boolean;
  change: (changes: Partial<CardState>) => void;
};

const arrivesSoon = ({ get_it_by_data }: ProductMini) => !!get_it_by_data && Object.keys(get_it_by_data).length > 0;

// Opening

const productData = ({ product, props }: Card) => ({
  id: product.id,
  variant_id: product.variant_id,
  fetchMini: true,
  fromSearch: true,
  attributionToken: props.attributionToken,
});

export function handlePress(card: Card): void {
  const { product, props, go } = card;
  // Ignore a second tap while the next screen is opening.
  if (!go.isFocused()) return;
  props.handleOnPress?.();
  if (props.afterSellItem) return;
  reportPress(product, props);
  if (!product.isPersonalised && props.buildBoxMode) return card.change({ open: 'variants' });
  if (props.handleOnPressOutside) return props.onPress?.(!!product.isPersonalised || isMadePersonal(product));
  if (product.isPersonalised) {
    const { id, variant_id } = product;
    go.push('PersonalizedPage', { data: { id, variant_id, attributionToken: props.attributionToken } });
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

const showFailure = () => showAlert('There is some error. Please try again.');
const showConfirmation = () => showAlert('Selected product successfully added to cart', true);

/** Puts the line into the cart, calls the card's callbacks, reports the add and shows the result. */
async function addToCart(card: Card, line: Line, stock?: number): Promise<void> {
  const { product, policy, props } = card;
  const { line: own, obstacle } = await putIntoCart(line, { stock });
  if (obstacle) return showAlert(obstacle);
  callCallbacks(props, own);
  reportAdd(line, props, policy.reportsFastDelivery && !!product.get_it_by_data?.text?.trim());
  showConfirmation();
}

function callCallbacks({ removeFromWish, isWish, updateCart, onAddToCart }: ProductCardProps, line: CartItem): void {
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
    // The callbacks after the failing one are skipped. The piece is in the cart all the same.
  }
}

function askForAnother({ change }: Card): void {
  change({ open: 'variants' });
  showNativeAlert('Oops! Product is out of stock. Please select a different variant.');
}

async function getMtoDetails(card: Card, line: Line, wasChosen: boolean): Promise<void> {
  const { product, change } = card;
  const { data: answer } = await ProductApi.getProductInfo(product.id, product.price);
  // Only details or a refusal can say that the shop doesn't make the piece.
  if (!answer.data && answer.success !== false) throw new Error('The answer holds no data');
  const isSized = wasChosen && isRing(line);
  const options = convertObjectToArray(answer.data?.mto_customization, isSized ? ringSize(line.variant) : undefined);
  // The card shows the price of the first variant.
  const { price, compare_at_price } = wasChosen ? line.variant : product;
  if (options.length) change({ open: { line, options, price, compare_at_price, date: deliveryDate(new Date(), HomeStaticsData.fetch().mto_edt) } });
  else if (isSized) askForAnother(card);
  else change({ isOutOfStock: true });
}

function handleOutOfStock(card: Card, line: Line, wasChosen: boolean): Promise<void> | void {
  const { product, policy, change } = card;
  if (line.jewellery_type === 'gold') return getMtoDetails(card, line, wasChosen);
  if (isAnklet(product) || (isRing(line) && wasChosen)) return askForAnother(card);
  change({ isOutOfStock: true });
  if (policy.announcesOutOfStock) showNativeAlert('Oops! Product is out of stock');
}

function asAfterSell({ product }: Card, line: Line): Line {
  const offer = afterSellLine(line, product.price, Date.now());
  reportAfterSell(product.id, offer);
  return offer;
}

function askForPhoto(card: Card): void {
  if (card.props.buildBoxMode) return showAlert(ownPageMessage(card.product, 'photo'));
  showAlert('Please upload a photo.');
  if (card.go.isFocused()) card.go.push('ProductPage', { data: productData(card) });
}

async function undoAdd({ product, props }: Card, line: Line): Promise<void> {
  await changeCart((lines) => lines.filter((stored) => !isSameLine(stored, line)));
  // The piece has moved from the wishlist to the cart, so it moves back.
  if (props.isWish || props.removeFromWish) addNewWishItem(product);
  showAlert(ownPageMessage(product, 'photo'));
}

async function buy(card: Card, variantId?: Id, isFromBox?: boolean): Promise<void> {
  const { product, policy, props, change } = card;
  const isPhotoPiece = needsPhoto(product);
  const { line: loaded, needsSize } = await loadPiece(product.id, variantId);
  if (needsSize) return change({ open: loaded.jewellery_type === 'gold' ? 'goldSizes' : 'variants' });
  const line = props.afterSellItem ? asAfterSell(card, loaded) : loaded;
  const { success, data } = await fetchStock(product.id, line.variant.id);
  const stock = data?.active_quantity ?? undefined;
  if (success !== true || (policy.countsPieces && !(Number(stock) > 0))) return handleOutOfStock(card, line, variantId !== undefined);
  // An add to the cart doesn't wait for the answer whether a photo is needed, as it can be undone. A purchase can't. A piece that
  // mentions a photo waits too, as the app may end before the answer.
  const mustWait = props.buildBoxMode || props.afterSellItem || mentionsPhoto(line);
  if (await (mustWait ? isPhotoPiece : Promise.race([isPhotoPiece, false]))) return askForPhoto(card);
  if (props.buildBoxMode) return props.handleAddToBox?.(line, isFromBox, Number(stock));
  if (props.afterSellItem) return card.go.to('Cart', { data: line });
  change({ work: 'adding' });
  await addToCart(card, line, stock);
  isPhotoPiece.then((isIt) => (isIt ? undoAdd(card, line) : undefined)).catch(showFailure);
}

/** Called when the cart button is pressed, and when a variant was chosen. */
export async function fetchProduct(card: Card, variantId?: Id, isFromBox?: boolean): Promise<void> {
  const { product, props, state, change } = card;
  if (state.isOutOfStock) return notifyOutOfstock(product);
  if (isAnklet(product) && !variantId && !props.isSelected) return change({ open: 'variants' });
  change({ open: 'nothing' });
  // The product's page can't be opened from the box builder, nor from an offer after an order.
  if (isMadePersonal(product)) return props.buildBoxMode || props.afterSellItem ? showAlert(ownPageMessage(product, 'name')) : handlePress(card);
  change({ work: 'loading' });
  // If a request fails, a message says so and the card stays as it was.
  await buy(card, variantId, isFromBox).catch(showFailure);
  change({ work: 'none' });
}

export function buyNowMto(card: Card, { line }: MtoOffer, chosen: MtoConfig): void {
  card.change({ open: 'nothing' });
  card.go.to('Cart', { data: cartLine(line, line.variant, { images: line.images, make: chosen }), isMto: true });
}

export function customizeMto(card: Card, { line }: MtoOffer): void {
  card.change({ open: 'nothing' });
  const chosen = { variantTitle: variantTitle(line.variant), names: [] };
  card.go.push(isMadePersonal(card.product) ? 'PersonalizedPage' : 'ProductPage', { data: { ...productData(card), isChooseMto: true }, chosen });
}

// Stock

/** All cards of the wishlist check their stock at the same time. */
const fourAtOnce = concurrencyLimit(4);

async function defaultVariant({ id, default_variant_id }: ProductMini): Promise<Id | undefined> {
  if (default_variant_id) return default_variant_id;
  const { data: answer } = await ProductApi.fetchProductDetails({ id });
  return answer.success === true ? answer.data?.variants?.[0]?.id : undefined;
}

async function isAvailable(product: ProductMini): Promise<boolean> {
  const variantId = await defaultVariant(product);
  return !variantId || (await fetchStock(product.id, variantId)).success === true;
}

/** Whether the product can be bought. If a request fails it counts as available, and no message is shown. */
export const checkProductAvailability = (product: ProductMini): Promise<boolean> => fourAtOnce(() => isAvailable(product)).catch(() => true);

// Wishlist

export async function addToWish({ product, policy, props, state, isWished, change }: Card): Promise<void> {
  if (state.isWishing || state.work === 'loading') return;
  change({ isWishing: true });
  const record = { ...product, isPersonalised: props.isPersonalised ?? false };
  const title = (props.route?.params as { collectionTitle?: string } | undefined)?.collectionTitle ?? null;
  const event = policy.reportsFastDelivery && arrivesSoon(product) ? 'fastdelivery_wishlist' : props.customWishEvent;
  await processAddToWishlist1(record, product.id, true, isWished, props.collectionName, title, props.page, event).catch(() => undefined);
  change({ isWishing: false });
}

export async function handleShare({ product, change }: Card): Promise<void> {
  change({ isSharing: true });
  await shareProduct(product.id, product.image_url, 'user_share_wishlist').catch(() => undefined);
  change({ isSharing: false });
}
