/*
 * Builds the list of payment methods from the backend's switches, the bank configuration and
 * Simpl's answer. The chosen option lives in `choice`, which the blocks share; only which block is
 * open is held here. A provider or a single row is chosen through `onSelect`, which stores the
 * option and starts the payment if it is one that pays at once, while the UPI and card blocks
 * write to `choice` themselves. The rows below Simpl's place wait while its answer is awaited.
 */
import { useState, type ReactNode } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { useRemoteConfig } from '@/config/remoteConfig';
import { settings } from '@/config/settings';
import { BankIcon, BanknoteIcon, CardOutlineIcon, CardsIcon, PayLaterIcon, PurseIcon, UpiPhoneIcon } from '@/icons/features/payment';
import type { BankConfig, BankEntry, EnabledGateways } from '@/records/purchase';
import { useChosenOption, type PaymentChoice } from '../choice';
import { paysAtOnce, RZP_METHODS, SIMPL, type GatewayOption } from '../options';
import type { SimplAnswer } from '../simplEligibility';
import { CardsComp } from './CardsComp';
import { PGItem } from './PGItem';
import { NetBankingComp, PayLaterComp } from './providers';
import { ICON } from './styles';
import { UpiAppComp } from './UpiAppComp';

/**
 * Gives Simpl the shape of a bank entry, so `PayLaterComp` can show it like the lenders from
 * `bankConfig`.
 */
export const SIMPL_ENTRY: BankEntry = { code: SIMPL, title: 'Simpl Pay Later', logo: settings.simplLogoUrl };

export type FullList = 'netBanking' | 'wallet';

export type PaymentGatewaysProps = {
  choice: PaymentChoice;
  /**
   * Left out, it counts as `{}` and the list is empty, as each row needs its switch.
   */
  activeGateways?: EnabledGateways;
  /**
   * Without it netbanking, wallets and the lenders of `paylater` stay hidden even when switched
   * on; UPI and cards lose only their offers.
   */
  bankConfig?: BankConfig | null;
  /** Called when a bank, a wallet or a lender is chosen, which starts the payment. It is already in `choice`. */
  onPay: (option: GatewayOption) => void;
  /** Called by "More Banks" and "More Wallets". */
  onShowAll: (kind: FullList) => void;
  /** A payment is running. */
  loading?: boolean;
  /**
   * The row stays visible but can't be pressed.
   */
  codDisabled?: boolean;
  /**
   * Shown below the title whenever it is given, even if `codDisabled` is false.
   */
  codDisabledReason?: string;
  /**
   * Counts only together with the `simpl_paylater` switch.
   */
  isSimplEligible?: boolean;
  /**
   * Decides where Simpl's block stands, so that no row moves once it is shown: the rows below wait for its answer, and a late answer
   * puts it last.
   */
  simplAnswer?: SimplAnswer;
  /** Outside the checkout there are neither UPI apps nor cash on delivery. */
  isWalletOrReplating?: boolean;
};

const { upi, card, netbanking, wallets, paylater } = RZP_METHODS;
/**
 * Finds the block to which an option belongs: the first of these ids that the option contains.
 * Undefined for null and for an option without a block.
 */
const blockOf = (option: GatewayOption | null) => [upi, card, netbanking, wallets, paylater, SIMPL].find((id) => option?.includes(id));

/** At most one block is open: the one that the shopper opened, or the one with her new choice. */
function useOpenBlock(option: GatewayOption | null) {
  // With no choice yet, the UPI block starts open.
  const [open, setOpen] = useState<string | null>(blockOf(option) ?? upi);
  const [lastOption, setLastOption] = useState(option);
  // Runs during the render, so React draws again with the new block before anything is shown.
  // Comparing with `lastOption` makes it happen once per change: a block that the shopper closes
  // stays closed while her option is the same. An option without a block leaves `open` as it was.
  if (lastOption !== option) {
    setLastOption(option);
    setOpen(blockOf(option) ?? open);
  }
  return [open, setOpen] as const;
}

/** The payment methods that the backend has switched on. */
export function PaymentGateways(props: PaymentGatewaysProps) {
  const { choice, activeGateways: on = {}, bankConfig, onPay, onShowAll, loading = false, isWalletOrReplating = false } = props;
  const notes = useRemoteConfig();
  const option = useChosenOption(choice);
  const [open, setOpen] = useOpenBlock(option);
  const offers = bankConfig?.offers;

  const onSelect = (next: GatewayOption) => {
    choice.select(next);
    if (paysAtOnce(next)) onPay(next);
  };
  const block = (id: string, icon: ReactNode, offer?: string) => ({
    icon,
    offer,
    expanded: open === id,
    toggleExpanded() {
      // Must come before the state changes, as it animates the next layout.
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      setOpen(open === id ? null : id);
      // `open` is still the value from the last render, despite `setOpen` above. With UPI open, a
      // press on the cards opens them and calls `onOtherItemSelect`; a second press closes them
      // and doesn't call it.
      if (open !== id && !isWalletOrReplating) choice.onOtherItemSelect();
    },
  });
  const providers = (method: string, entries: BankEntry[]) => ({ method, entries, activeGateway: option, loading, onSelect });
  // Holds back only the rows that stand below Simpl's place. With Simpl switched off nothing
  // waits.
  const awaitsSimpl = on.simpl_paylater && props.simplAnswer === 'awaited';
  // Built once and placed at one of two spots: above the gateway row, or last when the answer is
  // `late`.
  const simpl = on.simpl_paylater && props.isSimplEligible && (
    <PayLaterComp block={block(SIMPL, <PayLaterIcon {...ICON} />)} providers={providers(SIMPL, [SIMPL_ENTRY])} />
  );

  // Either of its two switches brings up the UPI block. With only `phonepay` on, outside the
  // checkout, both the apps and the id field are off, and `UpiAppComp` draws nothing.
  return (
    <View>
      {(on.phonepay || on.razorpay_upi) && (
        <UpiAppComp
          {...block(upi, <UpiPhoneIcon {...ICON} />, offers?.upiOffer)}
          choice={choice}
          upiOffer={bankConfig?.upiSpecificOffer?.offer}
          deliverySpeed={notes.payment_text_upi}
          disableUpiApps={!on.phonepay || isWalletOrReplating}
          razorPayupi={!!on.razorpay_upi}
        />
      )}
      {on.razorpay_cards && <CardsComp {...block(card, <CardsIcon {...ICON} />, offers?.cardOffer)} choice={choice} />}
      {on.razorpay_netbanking && !!bankConfig?.netbanking?.length && (
        <NetBankingComp
          title="Netbanking"
          block={block(netbanking, <BankIcon {...ICON} />, offers?.netBankingOffer)}
          providers={providers(netbanking, bankConfig.netbanking)}
          moreText="More Banks"
          onMore={() => onShowAll('netBanking')}
        />
      )}
      {on.razorpay_wallets && !!bankConfig?.wallet?.length && (
        <NetBankingComp
          title="Wallet"
          block={block(wallets, <PurseIcon {...ICON} />, offers?.walletOffer)}
          providers={providers(wallets, bankConfig.wallet)}
          moreText="More Wallets"
          onMore={() => onShowAll('wallet')}
        />
      )}
      {on.razorpay_paylater && !!bankConfig?.paylater?.length && (
        <PayLaterComp
          block={block(paylater, <PayLaterIcon {...ICON} />, offers?.payLaterOffer)}
          providers={providers(paylater, bankConfig.paylater)}
        />
      )}
      {props.simplAnswer !== 'late' && simpl}
      {on.cashfree && !awaitsSimpl && (
        <PGItem
          icon={<CardOutlineIcon {...ICON} />}
          title="Cards, Wallet, Paypal, Netbanking"
          active={option === 'gateway'}
          setActive={() => onSelect('gateway')}
          deliverySpeed={notes.payment_text_gateway}
        />
      )}
      {on.cod && !isWalletOrReplating && !awaitsSimpl && (
        <PGItem
          icon={<BanknoteIcon {...ICON} />}
          title="Cash on Delivery"
          active={option === 'cod'}
          setActive={() => onSelect('cod')}
          disabled={props.codDisabled}
          description={props.codDisabledReason}
          deliverySpeed={notes.payment_text_cod}
        />
      )}
      {props.simplAnswer === 'late' && simpl}
    </View>
  );
}
