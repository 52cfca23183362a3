import { PromoHelperModal } from '@/features/wallet/PromoHelperModal';
import { EmptyWallet } from '@/screens/wallet/parts/EmptyWallet';
import { TabBar } from '@/screens/wallet/parts/TabBar';
import { Held, opened, type Stories } from '../story';

export const wallet: Stories = {
  EmptyWallet: { plain: <EmptyWallet /> },
  TabBar: { plain: <Held initial={0}>{(index, change) => <TabBar activeIndex={index} onPress={change} />}</Held> },
  PromoHelperModal: { plain: opened('How to earn RUVO coins?', (close) => <PromoHelperModal visible onClose={close} />) },
};
