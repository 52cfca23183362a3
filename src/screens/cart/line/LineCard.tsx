/*
 * Draws an ordinary cart line: picture column, title, price, quantity and the options chosen for
 * it. Remote configuration picks the look, while the kind of line and its remaining stock decide
 * which controls appear. The card holds no state: steps, removal, selection and moves to the
 * wishlist go out through `actions`, and the result comes back through the `item` and `line`
 * props.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { Spinner } from '@/components/spinners/Spinner';
import { useStatics } from '@/config/homeStatics';
import { useRemoteConfig } from '@/config/remoteConfig';
import { CustomProductValues } from '@/features/cart/CustomProductValues';
import { GiftBoxIcon } from '@/icons/features/menu';
import type { CartItem } from '@/records';
import { FAINT, GREY, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { isMadeToOrder } from '../stock';
import { AnkletsSelector } from './AnkletsSelector';
import { DeliveryLine } from './DeliveryLine';
import { LinePrice } from './LinePrice';
import type { LineProps } from './lineProps';
import { PictureColumn } from './PictureColumn';
import { Cross, Names, Size, testId, TextLink, faded } from './pieces';
import { Stepper } from './Stepper';
import type { Line } from './useLine';

/**
 * Both fields must match exactly, including upper and lower case. Such a line shows a "Style" row
 * among its chosen options, and the card leaves out the usual size for it.
 */
const isGoldPendant = ({ product_type, jewellery_type }: CartItem) => product_type === 'Gold Pendant' && jewellery_type === 'gold';

/** What was chosen for this line: style, engraving and photo. */
function ChosenOptions({ item, index }: { item: CartItem; index: number }) {
  // The style is told apart by the variant's title alone, compared with a title from the statics.
  // A title that differs from it in any way is shown as "Pendant Only".
  const { with_chain_title } = useStatics();
  // `||` rather than `??`, so an empty `photo_booth_image` also falls back to the URL. The
  // `!!photo` below keeps an empty string from being rendered as a child of a View, which React
  // Native doesn't allow outside a text element.
  const photo = item.photo_booth_image || item.photo_booth_url;
  return (
    <>
      {isGoldPendant(item) && (
        <AppText size={13} color={GREY}>
          Style : <Span font="demi">{item.variant?.title === with_chain_title ? 'Pendant With Chain' : 'Pendant Only'}</Span>
        </AppText>
      )}
      <Names item={item} {...testId('cart_item_personalised_name_', index)} />
      {!!photo && <CachedImage uri={photo} contentFit="cover" accessibilityLabel="Your photo" style={styles.photo} />}
    </>
  );
}

/**
 * Takes the place of the stepper on a free line, because `hasStepper` is false there.
 */
const ReferralTag = ({ index }: { index: number }) => (
  <View style={styles.tag}>
    <GiftBoxIcon color={PINK} width={16} height={16} />
    <AppText font="demi" size={12} color={PINK} {...testId('cart_item_referral_gift_text_', index)}>
      Referral Gift
    </AppText>
  </View>
);

export function LineCard({ line, ...props }: LineProps & { line: Line }) {
  const { actions, item, index, freeItem, is_loyalty_gift } = props;
  const { activeQuantity, isUnavailable } = line;
  const remote = useRemoteConfig();
  const { mto_edt } = useStatics();
  // The new look adds the delivery line and changes the stepper and the price format. Anything but
  // the exact value 'yes' keeps the old card.
  const isNewLook = remote.show_new_cart_product_card === 'yes';
  // Allows the checkbox on the picture, provided that the cart has selection and the line isn't
  // free. It also turns the stepper grey, but only within the new look: without the new look the
  // stepper is 'plain' whatever this flag says, and with the new look alone it is 'pink'.
  const hasCheckUi = remote.item_check_cart_Ui === 'yes';
  // Gifts of either kind get no remove button, no stepper and no anklets selector.
  const isGift = freeItem || is_loyalty_gift;
  // While busy, the spinner replaces both the stepper and the referral tag, so the quantity can't
  // be stepped again from this card until the change is done.
  const isBusy = line.loaderActive || props.isLoading;
  // Lines with an `mtoConfig` and after-sell items keep their remove button but can't change their
  // quantity here.
  const hasStepper = !isGift && !item.mtoConfig && !item.afterSellItem;
  // Separates two kinds of unavailable line. With stock 2 and the line unavailable, the shopper is
  // asked to adjust the quantity; with stock 0 that hint, the delivery line and the anklets
  // selector disappear and "Move To Wishlist" is offered.
  const isLeft = activeQuantity > 0;
  // The selector stands in for the size text, so the two are never shown together.
  const hasSelector = item.product_type === 'Anklets' && isLeft && !isGift;

  return (
    <View style={styles.card}>
      <PictureColumn
        actions={actions}
        item={item}
        open={line.open}
        isUnavailable={isUnavailable}
        isSelectable={props.hasSelection && hasCheckUi && !freeItem}
      />
      <View style={styles.words}>
        <View style={styles.top}>
          <AppText numberOfLines={2} line={19} style={[styles.title, isUnavailable && faded]} {...testId('cart_item_title_', index)}>
            {item.title}
          </AppText>
          {!isGift && <Cross label={`Remove ${item.title}`} size={20} onPress={() => actions.handleRemove(item)} />}
        </View>
        {!hasSelector && !isGoldPendant(item) && <Size item={item} />}
        <View style={styles.amounts}>
          <View style={[styles.price, isUnavailable && faded]}>
            <LinePrice
              item={item}
              index={index}
              freeItem={freeItem}
              isZennoMember={props.isZennoMember}
              showDecimals={isNewLook}
              isMrpFirst={(remote.cart_element_price_variant || 'price_mrp') !== 'price_mrp'}
            />
          </View>
          <View style={(hasStepper || isBusy) && styles.stepper}>
            {isBusy && <Spinner size="small" color={FAINT} />}
            {!isBusy && freeItem && <ReferralTag index={index} />}
            {!isBusy && hasStepper && (
              <Stepper
                item={item}
                index={index}
                activeQuantity={activeQuantity}
                look={!isNewLook ? 'plain' : hasCheckUi ? 'grey' : 'pink'}
                onStep={actions.updateQuantity}
              />
            )}
          </View>
        </View>
        {isNewLook && isLeft && !props.hideFreeDelivery && !is_loyalty_gift && (
          <DeliveryLine text={props.fastDeliveryText} mtoDays={isMadeToOrder(item) && mto_edt} />
        )}
        {hasSelector && <AnkletsSelector actions={actions} item={item} />}
        <ChosenOptions item={item} index={index} />
        {isUnavailable && isLeft && (
          <AppText font="demi" size={13} color={PINK}>
            Adjust your quantity
          </AppText>
        )}
        <CustomProductValues config={item.mtoConfig} />
        {!isLeft && <TextLink title="Move To Wishlist" onPress={() => actions.handleMoveToWishlist(item)} />}
      </View>
    </View>
  );
}

/**
 * The fixed stepper width and the minimum height of the amounts row keep the layout steady when
 * the spinner and the stepper swap places.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: getDynamicWidth(12) },
  words: { flex: 1, gap: getDynamicWidth(8) },
  top: { flexDirection: 'row', gap: getDynamicWidth(8) },
  title: { flex: 1 },
  amounts: { flexDirection: 'row', alignItems: 'center', gap: getDynamicWidth(6), minHeight: getDynamicWidth(28) },
  price: { flex: 1 },
  stepper: { width: getDynamicWidth(80) },
  tag: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  photo: { width: getDynamicWidth(40), height: getDynamicWidth(40), borderRadius: 6 },
});
