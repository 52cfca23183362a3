/*
 * Shows the wallet's balance and a check that turns paying from it on or off. The amount in use
 * belongs to the parent, which receives each new one through `onPress`.
 */
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Title } from '@/components/choices/Title';
import { CoinSymbolBlackIcon } from '@/icons/features/payment';
import { card } from './OfferCard';

type WalletProps = {
  title: string;
  initialWalletBalance: number;
  /** The amount that may be paid from the wallet. */
  walletReducedPrice: number;
  usedWalletAmount: number;
  /** Called with the amount to use. */
  onPress: (amount: number) => void;
};

export function Wallet({ title, initialWalletBalance, walletReducedPrice, usedWalletAmount, onPress }: WalletProps) {
  // Neither the balance nor the permitted amount may be exceeded: a balance of 300 with 120
  // permitted uses 120, and a balance of 50 uses 50. Turning it off reports 0.
  const toggle = (isOn: boolean) => onPress(isOn ? Math.min(initialWalletBalance, walletReducedPrice) : 0);
  return (
    <View style={[card.frame, { paddingTop: 12 }]}>
      <Title forWallet showCheck title={title} defaultChecked={usedWalletAmount > 0} useIt={toggle} />
      <View style={card.row}>
        <AppText style={card.grown}>Balance</AppText>
        <CoinSymbolBlackIcon width={24} height={24} />
        <AppText font="demi">{initialWalletBalance}</AppText>
      </View>
    </View>
  );
}
