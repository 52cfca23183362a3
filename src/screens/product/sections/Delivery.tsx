/*
 * Connects the delivery card to the page's state: the card gets its input from there, and the
 * delivery message it hands back is written there.
 */
import { DeliveryCard } from '@/features/delivery/DeliveryCard';
import { mustBeMade, usePage, usePageState } from '../page';

export function Delivery() {
  const page = usePage();
  const sku = usePageState(({ variant }) => variant.sku);
  const isPersonalised = usePageState((state) => state.isPersonalised);
  // Either reason is enough: the shopper's choice or `mustBeMade`.
  const isMade = usePageState((state) => state.isChooseMto || mustBeMade(state));
  return (
    <DeliveryCard
      sku={sku}
      isPersonalised={isPersonalised}
      isMtoAndOos={isMade}
      handleDeliveryDate={(deliveryMessage) => page.change({ deliveryMessage })}
    />
  );
}
