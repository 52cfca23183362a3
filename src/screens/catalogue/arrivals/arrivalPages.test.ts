/*
 * Checks how a collection's last page is recognised and which first pages are stored, with the
 * product request mocked.
 */
import { CollectionApi } from '@/api/products';
import { answer } from '@/api/testAnswer';
import { arrivalPages, getCollectionFromDb, keptFirstPage, saveCollection } from './arrivalPages';

test.each([
  { lengths: [9], kept: 0 },
  { lengths: [10, 10, 9], kept: 10 },
  { lengths: [20, 19], kept: 20 },
])('pages of $lengths end with the last of them, and $kept products are stored', async ({ lengths, kept }) => {
  // Each case gets its own id, so that one case can't read a page stored by another.
  const id = lengths.join();
  const fetchPage = arrivalPages();
  // In [20, 19] the first page raises the expected size to 20, which makes 19 the last page.
  for (const [place, length] of lengths.entries()) {
    const data = Array.from({ length }, (_, number) => ({ id: number + 1 }));
    jest.spyOn(CollectionApi, 'fetchCollectionProducts').mockResolvedValue(answer(data));
    expect((await fetchPage({ id }, place + 1)).isLast).toBe(place === lengths.length - 1);
  }
  expect(await keptFirstPage(id)).toHaveLength(kept);
});

test('a stored page that can’t be read is deleted', async () => {
  await saveCollection('torn', '[{"id":');
  expect(await keptFirstPage('torn')).toEqual([]);
  expect(await getCollectionFromDb('torn')).toBeNull();
});
