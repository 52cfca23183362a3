import { useEffect, useState } from 'react';
import { useScreenFocus } from '@/components/useScreenFocus';
import { useStatics } from '@/config/homeStatics';
import { useZennoPercentage } from '@/config/membership';
import { useRemoteConfig } from '@/config/remoteConfig';
import { hasExcludedLine } from '@/features/cart/discount';
import { amountOf, selectedOf } from '@/features/cart/lineValues';
import { useBill } from '@/features/cart/useBill';
import { finishOrders } from '@/features/checkout/ordersUnderWay';
import { useMembershipPending } from '@/features/membership/pending';
import type { CartParams } from '@/navigation/routeParams';
import { useAppSelector } from '@/store';
import { useHeld } from '@/utils/holder';
import { basketFor, isForSale } from './basket';
import { createCartActions } from './cartActions';
import type { CartVariant } from './cartVariant';
import { report } from './lineReports';
import { useLines } from './useLines';
import { giftIsOn } from './surroundings';
import { useSurroundings } from './useSurroundings';

/** The cart screen's state: its lines, what stands around them, the shopper's choices and the bill of it all. */
export function useCart(params: CartParams, variant: CartVariant) {
  const [actions] = useState(() => createCartActions(basketFor(params)));
  const { visit, lines, isLoaded, isLoading } = useLines(actions);
  const around = useSurroundings(isLoaded ? visit : null, lines, params, variant);
  const { cart_show_free_gift, cart_addon_title } = useRemoteConfig();
  const { cartVariables } = useStatics();
  const profile = useAppSelector(({ settings }) => settings.userProfile);
  const membershipPrice = useAppSelector(({ zenno }) => zenno.price);
  const referralWrap = useHeld(actions.referralWrap);
  const hasMembership = useZennoPercentage() > 0;
  const awaitsMembership = useMembershipPending();
  const [wantsMembership, setMembershipAdded] = useState(false);
  const [useWallet, setUseWallet] = useState(false);
  const [sheet, setSheet] = useState<'coupons' | 'giftCards' | null>(null);
  /** Off, on, or once it is confirmed the JSON text {to, body, from, phone}. */
  const [loveLetter, setLoveLetter] = useState<boolean | string>(false);

  const isSeen = useScreenFocus();
  useEffect(() => {
    // What was ordered meanwhile must not be ordered again.
    if (isSeen) finishOrders();
  }, [isSeen]);

  const isLoyalty = !!params.is_loyalty_gift;
  const isByob = !!params.isByob;
  const selected = selectedOf(lines);
  const isMember = profile?.is_tuli_member === true;
  // Nobody pays for it twice, and a prize's checkout has no way to pay. A tick counts only while its box can be seen.
  const offersMembership = hasMembership && !isMember && !awaitsMembership && !isLoyalty;
  const membershipAdded = wantsMembership && offersMembership;
  const gift = around.referral.data;
  const referralGift = gift && gift.id === referralWrap?.id ? { ...gift, ...referralWrap } : gift;
  const freeGiftInfo = around.freeGift.data;
  const hasSpecialLine = isByob || lines.some((line) => line.afterSellItem || line.isMto || line.is_jackpot);
  const expectsGift = useHeld(giftIsOn);
  const takesFreeGift = cart_show_free_gift !== 'no' && !hasSpecialLine;
  const freeGiftActive = takesFreeGift && !!freeGiftInfo;

  // Coins and wallet cash wait until it is known what the shopper has and what these lines may take.
  const knowsBalances = around.profile.data && around.promoExcluded.wasAnswered;
  const walletEnabled = knowsBalances && !isLoyalty && !hasExcludedLine(around.promoExcluded.data, selected);
  const money = useBill({
    ...variant.billRules,
    lines,
    isLoyalty,
    referralGift,
    membershipPrice: membershipAdded ? membershipPrice : null,
    promoExcluded: around.promoExcluded.data,
    coinPercentages: around.coinPercentages.data,
    coinBalance: knowsBalances && !around.coinPercentages.isPending ? amountOf(profile?.promotional_wallet_balance) : null,
    walletBalance: walletEnabled && useWallet ? amountOf(profile?.primary_wallet_balance) : null,
    freeGiftCode: freeGiftInfo?.code,
    byobDiscountData: isByob ? params.byobDiscountData : null,
  });

  const giftExcluded = around.giftExcluded.data;
  useEffect(() => actions.excludeFromWrap(giftExcluded), [actions, giftExcluded, lines]);

  const { switches, referral, promoExcluded, coinPercentages, addOns } = around;
  const isSettling = isLoading || [switches, referral, promoExcluded, coinPercentages, around.profile, around.giftExcluded].some(({ isPending }) => isPending);
  const [wasSettled, setWasSettled] = useState(false);
  if (!isSettling && !wasSettled) setWasSettled(true);
  return {
    actions,
    params,
    variant,
    isBuyNow: actions.basket.isBuyNow,
    isLoyalty,
    isByob,
    isLoaded,
    isLoading,
    /** The list takes no touches. */
    isVeiled: isLoading || switches.isPending,
    /** Something that the order depends on has not been answered yet. */
    isSettling,
    /** All of that has been answered once. Requests that matter less wait for it, as a browser sends only a few at a time. */
    wasSettled,

    lines,
    selected,
    /** A box shows these in place of its lines. */
    boxRows: isByob ? (params.UiItems ?? []).filter(isForSale) : null,
    referralGift,
    /** After an order, made to order, won or boxed: no free gift and no further pieces are offered. */
    hasSpecialLine,
    fastDelivery: around.fastDelivery.data,

    ...money,
    ...switches.data,
    sheet,
    setSheet,
    freeGiftInfo,
    freeGiftActive,
    awaitsFreeGift: takesFreeGift && expectsGift && !around.freeGift.wasAnswered,
    walletEnabled,
    useWallet,
    setUseWallet,
    isZennoMember: membershipAdded || isMember,
    offersMembership,
    membershipAdded,
    toggleMembership(isOn: boolean) {
      report('MembershipAdded', { value: isOn ? 'yes' : 'no' });
      setMembershipAdded(isOn);
    },

    /** Variant ids that take no gift wrap; null until they are known. */
    giftExcluded: around.giftExcluded.wasAnswered ? giftExcluded : null,
    giftMsgs: around.giftMsgs.data,
    msgMaxChar: cartVariables ? (cartVariables.gift_card_max_chars ?? 248) : 50,
    giftMsgCTA: cartVariables?.gift_card_cta ?? 'Update',
    loveLetter,
    setLoveLetter,
    letterTemplates: around.letters.data,

    candleProds: addOns.data.products,
    candleTitle: typeof cart_addon_title === 'string' && cart_addon_title !== 'default' ? cart_addon_title : addOns.data.title,
    updateCart: actions.basket.takeIn,
  };
}

export type Cart = ReturnType<typeof useCart>;
