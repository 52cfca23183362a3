import type { ClaimLine, ClaimMode } from '../claim';
import { moved, newDraft, withAddress, withItems, withOrder, type Draft } from './flows';

const line = (more: Partial<ClaimLine> = {}): ClaimLine => ({ order_item_id: 1, id: 1, price: 999, ...more });

function chosen(mode: ClaimMode, item: ClaimLine): Draft {
  const draft = newDraft(mode, [item]);
  return withItems(draft, [{ ...draft.items[0], selected: true }]);
}

function walk(draft: Draft, way: 1 | -1): string[] {
  const next = moved(draft, way);
  return next.step === draft.step ? [draft.step] : [draft.step, ...walk(next, way)];
}

test.each<[ClaimMode, Partial<ClaimLine>, string]>([
  ['Return', {}, 'mode policy items reasons pickup terms'],
  ['Return', { price: 0 }, 'mode policy items photos pickup terms'],
  ['Exchange', { price: 0, mandatory_images: 1 }, 'mode policy items reasons photos pickup delivery terms'],
  ['Warranty', {}, 'policy items reasons pickup delivery terms'],
  ['Replating', {}, 'policy items photos pickup delivery terms'],
  ['Repair', {}, 'items photos pickup delivery terms'],
])('%s of %j takes the same steps forth and back', (mode, more, steps) => {
  const draft = chosen(mode, line(more));
  expect(walk(draft, 1).join(' ')).toBe(`${steps} done`);
  expect(
    walk({ ...draft, step: 'terms' }, -1)
      .reverse()
      .join(' '),
  ).toBe(steps);
});

test('one address can serve both ways, and one that is saved after its step was left moves nothing', () => {
  const [draft, home] = [chosen('Warranty', line()), { id: 7 }];
  expect(withAddress({ ...draft, step: 'pickup' }, 'pickup', home, true)).toMatchObject({ step: 'terms', pickup: home, delivery: home });
  expect(withAddress({ ...draft, step: 'items' }, 'pickup', home, true).step).toBe('items');
});

test.each([
  ['chosen', 1, { step: 'mode', lines: [] }],
  ['other', 2, { step: 'pickup', lines: [{ order_item_id: 1, reason: 'Too big' }] }],
])('the order is loaded anew, and the %s line has changed', (_, changed, expected) => {
  const items = [line(), line({ order_item_id: 2, id: 2 })];
  const draft = withItems(newDraft('Return', items), [{ ...items[0], selected: true, reason: 'Too big' }, items[1]]);
  const now = items.map((item) => (item.order_item_id === changed ? { ...item, item_status: 'return requested', blackListed: true } : item));
  const next = withOrder({ ...draft, step: 'pickup' }, now);
  expect(next).toMatchObject(expected);
  expect(next.items.map(({ selected, blackListed }) => [selected, !!blackListed])).toEqual([
    [changed === 2, changed === 1],
    [false, changed === 2],
  ]);
});
