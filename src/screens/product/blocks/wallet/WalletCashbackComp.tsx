/*
 * Shows the best price that a wallet config yields as a strip on the product page, and opens a
 * sheet that breaks it down. The deal is worked out once per render by bestDeal and handed to both
 * strip and sheet, so the two show the same price. Whether the sheet is open is the only state,
 * held beside the strip and passed down to the sheet.
 */
import { useState } from 'react';
import { Pressable } from 'react-native';
import type { WalletBestPrice } from '@/api/productPage';
import { CloseIcon } from '@/icons/CloseIcon';
import { getDynamicWidth } from '@/utils/sizing';
import { DealHeader, DealStrip } from './DealBand';
import { DealSheet, type SheetState } from './DealSheet';
import { Deductions } from './Deductions';
import { bestDeal, type Deal } from './walletRules';

type WalletCashbackCompProps = {
  config?: WalletBestPrice | null;
  /** The price before coupon and wallet. */
  compare_at_price: number;
  onBuyNow: () => void;
};

type WalletCashbackModalProps = SheetState & WalletCashbackCompProps & { config: WalletBestPrice; deal: Deal };

function WalletCashbackModal({ config, deal, compare_at_price, onBuyNow, ...state }: WalletCashbackModalProps) {
  const header = (
    <DealHeader deal={deal}>
      <Pressable role="button" accessibilityLabel="Close" hitSlop={10} onPress={() => state.setShowModal(false)}>
        <CloseIcon clr="black" size={getDynamicWidth(24)} />
      </Pressable>
    </DealHeader>
  );
  // With show_wallet_recharge_extra set, the sheet gets no onBuyNow handler at all.
  return (
    <DealSheet {...state} header={header} onBuyNow={config.show_wallet_recharge_extra ? undefined : onBuyNow}>
      <Deductions config={config} price={compare_at_price} />
    </DealSheet>
  );
}

/** The price that this shopper can reach with a coupon, her coins and her cash. */
export function WalletCashbackComp({ config, ...props }: WalletCashbackCompProps) {
  // Must stay above the early return, as React needs the same hooks in each render, also when the
  // config arrives later.
  const [showModal, setShowModal] = useState(false);
  // A steal_the_deal_price of 0 still wins over a final_price of 449, while an empty one gives way
  // to it.
  const deal = bestDeal(config);
  if (!config || !deal) return null;
  return (
    <>
      <DealStrip deal={deal} onOpen={() => setShowModal(true)} />
      <WalletCashbackModal {...props} config={config} deal={deal} showModal={showModal} setShowModal={setShowModal} />
    </>
  );
}
