import { fetchToken } from '@/api/identity';
import type { Go } from '@/navigation/go';
import type { PageStore } from './page';
import { reportOnProduct } from './reports';

/** Opens the review form. For a guest it opens a login sheet, which calls this again afterwards. */
export async function writeReview(page: PageStore, go: Go): Promise<void> {
  if (!(await fetchToken())) return page.open('reviewLogin');
  const { product } = page.get();
  page.closeSheet();
  go.push('WriteReviews', { data: product });
  reportOnProduct('ProductWriteReview', product);
}
