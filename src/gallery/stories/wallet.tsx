/*
 * Shows three parts of the wallet: the empty state, a tab bar whose active index is kept by
 * `Stateful`, and a help sheet that a button opens.
 */
import { PromoHelperModal } from '@/features/wallet/PromoHelperModal';
import { EmptyWallet } from '@/screens/wallet/parts/EmptyWallet';
import { TabBar } from '@/screens/wallet/parts/TabBar';
import { Stateful, opened, type Stories } from '../story';

export const wallet: Stories = {
  EmptyWallet: { plain: <EmptyWallet /> },
  TabBar: { plain: <Stateful initial={0}>{(index, change) => <TabBar activeIndex={index} onPress={change} />}</Stateful> },
  PromoHelperModal: { plain: opened('How to earn RUVO coins?', (close) => <PromoHelperModal visible onClose={close} />) },
};
