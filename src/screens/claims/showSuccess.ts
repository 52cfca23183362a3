import { go } from '@/navigation/go';

/** Closes the form and opens the success page, so that the form can't be sent again by going back. */
export function showSuccess(title: string, subText: string) {
  go.toTop();
  setTimeout(() => go.to('WarrantySuccess', { data: { title, subText } }));
}

export const PICKUP_PLACED = 'Your reverse pickup has been placed, you can check for the status updates in the order history section.';
