import { go } from '@/navigation/go';

/** The form leaves the stack, so that going back can't send it again. */
export function showSuccess(title: string, subText: string) {
  go.toTop();
  setTimeout(() => go.to('WarrantySuccess', { data: { title, subText } }));
}

export const PICKUP_PLACED = 'Your reverse pickup has been placed, you can check for the status updates in the order history section.';
