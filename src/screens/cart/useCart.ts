import { useEffect, useState } from 'react';
import { useScreenFocus } from '@/components/useScreenFocus';
import { useStatics } from '@/config/homeStatics';
import { useZennoPercentage } from '@/config/membership';
import { useRemoteConfig } from '@/config/remoteConfig';
import { hasExcludedLine } from '@/features/cart/discount';
import { amountOf, selectedOf } from '@/features/cart/lineValues';
import { useBill } from '@/features/cart/useBill';
import { finishOrders } from '@/features/checkout/finishOrders';
import { useMembershipPending } from '@/features/membership/pending';
import type { CartParams } from '@/navigation/routeParams';
import { useAppSelector } from '@/store';
import { useHeld } from '@/utils/holder';
import { isAmong } from '@/utils/ids';
import { basketFor, isForSale } from './basket';
import { createCartActions } from './cartActions';
import { giftIsOn } from './cartExtras';
import type { CartVariant } from './cartVariant';
import { report } from './lineReports';
import { stageOf } from './stage';
import { useCartExtras } from './useCartExtras';
import { useLines } from './useLines';

/** The state of the cart screen: the lines, the shopper's choices and the bill. */
export function useCart(params: CartParams, variant: CartVariant) {
  const [actions] = useState(() => createCartActions(basketFor(params)));
  const { visit, lines, isKnown, reading, pricing } = useLines(actions);
  const extras = useCartExtras(isKnown ? visit : null, lines, params, variant);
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
  /** Off, on, or after it was confirmed the letter as JSON {to, body, from, phone}. */
  const [loveLetter, setLoveLetter] = useState<boolean | string>(false);

  const isSeen = useScreenFocus();
  useEffect(() => {
    // Removes the lines of an order that has gone through meanwhile, so that they aren't ordered twice.
    if (isSeen) finishOrders();
  }, [isSeen]);

  const isLoyalty = !!params.is_loyalty_gift;
  const isByob = !!params.isByob;
  const selected = selectedOf(lines);
  const isMember = profile?.is_tuli_member === true;
  // Not offered to members, nor with a prize, whose checkout takes no payment. The tick counts only while the checkbox is shown.
  const offersMembership = hasMembership && !isMember && !awaitsMembership && !isLoyalty;
  const membershipAdded = wantsMembership && offersMembership;
  const gift = extras.referralGift.data;
  const giftExcluded = extras.giftExcluded.data;
  const takesWrap = !isAmong(gift?.variant?.id, giftExcluded);
  const referralGift = gift && takesWrap && gift.id === referralWrap?.id ? { ...gift, ...referralWrap } : gift;
  const freeGiftInfo = extras.freeGift.data;
  const hasSpecialLine = isByob || lines.some((line) => line.afterSellItem || line.isMto || line.is_jackpot);
  const expectsGift = useHeld(giftIsOn);
  const takesFreeGift = cart_show_free_gift !== 'no' && !hasSpecialLine;
  const freeGiftActive = takesFreeGift && !!freeGiftInfo;

  // Coins and wallet are used only after the balances and the excluded products have been loaded.
  const knowsBalances = extras.profile.data && extras.promoExcluded.wasAnswered;
  const walletEnabled = knowsBalances && !isLoyalty && !hasExcludedLine(extras.promoExcluded.data, selected);
  const money = useBill({
    ...variant.billRules,
    lines,
    isLoyalty,
    referralGift,
    membershipPrice: membershipAdded ? membershipPrice : null,
    promoExcluded: extras.promoExcluded.data,
    coinPercentages: extras.coinPercentages.data,
    coinBalance: knowsBalances && !extras.coinPercentages.isPending ? amountOf(profile?.promotional_wallet_balance) : null,
    walletBalance: walletEnabled && useWallet ? amountOf(profile?.primary_wallet_balance) : null,
    freeGiftCode: freeGiftInfo?.code,
    byobDiscountData: isByob ? params.byobDiscountData : null,
  });

  useEffect(() => actions.excludeFromWrap(giftExcluded), [actions, giftExcluded, lines]);

  // An order waits for each request with a `longestWaitMs`, except the free gift's: only the place for the gift waits for that.
  const { freeGift, ...others } = extras;
  const needed = [pricing, ...Object.values(others).filter(({ longestWaitMs }) => longestWaitMs)];
  /** The last visit in which she could change her lines. */
  const [openVisit, setOpenVisit] = useState<string>();
  const wasOpen = openVisit !== undefined;
  // If she has emptied it herself, an empty cart waits for nothing.
  const stage = stageOf(isKnown || wasOpen, openVisit === visit, [reading, pricing], needed);
  if (openVisit !== visit && (stage === 'adding' || stage === 'ready')) setOpenVisit(visit);

  const { switches, addOns } = extras;
  const takesCards = switches.data.enabledGateways.qwickcilver;
  if (sheet === 'giftCards' && !takesCards) setSheet(null);
  return {
    actions,
    params,
    variant,
    isBuyNow: actions.basket.isBuyNow,
    isLoyalty,
    isByob,
    stage,
    /** Loads again what an order needs, as for another shopper. */
    loadNeeded: () => needed.forEach(({ loadAgain }) => loadAgain()),
    /** Asks once more for what an order needs but no longer waits for, as no answer has come: today's prices, her coins … */
    loadLost: () => needed.forEach(({ isLost, loadAgain }) => isLost && loadAgain()),
    /** She has been able to change her lines at least once since the screen opened. Less important requests wait for this, as a browser sends only a few at a time. */
    wasOpen,

    lines,
    selected,
    /** A gift box shows these instead of its lines. */
    boxRows: isByob ? (params.UiItems ?? []).filter(isForSale) : null,
    referralGift,
    /** Contains a gift box, a prize, or a product that is made to order or was offered after an order. No free gift and no other products are offered then. */
    hasSpecialLine,
    fastDelivery: extras.fastDelivery.data,

    ...money,
    ...switches.data,
    sheet,
    setSheet,
    /** It isn't known yet whether the shop takes gift cards. */
    awaitsCards: !switches.wasAnswered,
    freeGiftInfo,
    freeGiftActive,
    awaitsFreeGift: takesFreeGift && expectsGift && !freeGift.wasAnswered,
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

    /** Ids of the variants that can't be gift-wrapped; null while loading. */
    giftExcluded: extras.giftExcluded.wasAnswered ? giftExcluded : null,
    giftMsgs: extras.giftMsgs.data,
    msgMaxChar: cartVariables ? (cartVariables.gift_card_max_chars ?? 248) : 50,
    giftMsgCTA: cartVariables?.gift_card_cta ?? 'Update',
    loveLetter,
    setLoveLetter,
    letterTemplates: extras.letters.data,

    candleProds: addOns.data.products,
    candleTitle: typeof cart_addon_title === 'string' && cart_addon_title !== 'default' ? cart_addon_title : addOns.data.title,
    updateCart: actions.basket.onAdded,
  };
}

export type Cart = ReturnType<typeof useCart>;
