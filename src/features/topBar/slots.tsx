import type { ReactNode } from 'react';
import type { CartItem } from '@/store/models';

/** Rooms of the header bar whose pieces are still to come: each draws nothing until its piece stands here. */
type Slot<Props> = (props: Props) => ReactNode;

type SideMenuProps = {
  visible: boolean;
  /** Told whenever the menu has slid away. */
  onClose: () => void;
  /** Which of the bar's buttons can be tapped through the menu. */
  showStore: boolean;
  showWish: boolean;
  showCart: boolean;
  onStorePress: () => void;
  onWishPress: () => void;
  onCartPress: () => void;
  addStatusBarHeight: boolean;
};
export const DrawerModal: Slot<SideMenuProps> = () => null;

type VoiceSearchProps = { visible: boolean; onResult: (text: string) => void; onClose: () => void };
export const VoiceModal: Slot<VoiceSearchProps> = () => null;

/** Hangs below the cart button. */
export const HeaderNudge: Slot<{ cartItems: CartItem[] }> = () => null;

type DeliverToProps = { isHome: boolean; onlyLocation: boolean; onRefresh?: () => void };
/** The line with the delivery pincode, and the picker behind it. */
export const DeliverToLine: Slot<DeliverToProps> = () => null;
