import { useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { animateNextLayout } from '@/platform/motion';
import type { ProductMini } from '@/records';

/** The state of a block that opens and closes; closed at first. `onToggle` is called with whether it opens. */
export function useFold(onToggle?: (isOpening: boolean) => void) {
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => {
    onToggle?.(!isOpen);
    animateNextLayout();
    setIsOpen(!isOpen);
  };
  return { isOpen, toggle };
}

export const detailsReport = (type: string, product?: ProductMini | null) => (isOpening: boolean) =>
  void sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'DetailsView', {
    page: 'ProductDetails',
    type,
    actionType: isOpening ? 'expand' : 'collapse',
    productId: product?.id,
    productName: product?.title,
  });
