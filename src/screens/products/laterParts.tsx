import { useEffect, useEffectEvent } from 'react';
import type { Id } from '@/store/models';
import type { MtoChoice } from './cartLine';
import type { MtoOption } from './madeToOrder';

type MtoChooseOptionModalProps = {
  visible: boolean;
  price?: number | string;
  comparePrice?: number | string | null;
  date: string;
  mtoValues: MtoOption[];
  name?: string;
  img?: string;
  sku?: string;
  id: Id;
  onBuyNow: (chosen: MtoChoice) => void;
  buyMto: () => void;
  onClose: () => void;
};

/** The sheet in which a gold piece is made to order. Its place is kept here; until it is drawn, the product's page has the options. */
export function MtoChooseOptionModal({ visible, buyMto }: MtoChooseOptionModalProps) {
  const customize = useEffectEvent(buyMto);
  useEffect(() => {
    if (visible) customize();
  }, [visible]);
  return null;
}
