/*
 * Tests the pure functions that turn one claim draft into the next: walking through the steps,
 * saving an address, taking in an order that was loaded anew and ending a claim. The drafts are
 * built with `newDraft` and `withItems` and then put at a step by overwriting `step`, so no sheet
 * is rendered.
 */
import type { ClaimLine, ClaimMode, Outcome } from '../claim';
import { afterClaim, moved, newDraft, withAddress, withItems, withOrder, type Draft, type Step } from './flows';

const line = (more: Partial<ClaimLine> = {}): ClaimLine => ({ order_item_id: 1, id: 1, price: 999, ...more });

function chosen(mode: ClaimMode, item: ClaimLine): Draft {
  const draft = newDraft(mode, [item]);
  // The item is taken from `draft.items` and not from the parameter, because `newDraft` sets the
  // number of photos on its copies for a re-plating or repair, and the photos step depends on it.
  return withItems(draft, [{ ...draft.items[0], selected: true }]);
}

function walk(draft: Draft, way: 1 | -1): string[] {
  const next = moved(draft, way);
  // `moved` returns the same step when there is none beside it, which ends the recursion. The last
  // step is thus part of the list, and forwards that is 'done'.
  return next.step === draft.step ? [draft.step] : [draft.step, ...walk(next, way)];
}

// The lines decide which steps are left out. A return at price 999 asks for reasons and no photos,
// at price 0 for photos and no reasons; an exchange at price 0 with one mandatory image asks for
// both.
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
  // Going back from the terms works only because the draft has a chosen line. Without lines it
  // would count as resumed, and the walk would stay at 'terms'.
  expect(
    walk({ ...draft, step: 'terms' }, -1)
      .reverse()
      .join(' '),
  ).toBe(steps);
});

test('one address can serve both ways, and one that is saved after its step was left moves nothing', () => {
  const [draft, home] = [chosen('Warranty', line()), { id: 7 }];
  // With one address for both ways the delivery step is skipped: 'pickup' goes straight to
  // 'terms'. In the second case the step is already 'items', so the draft comes back as it was.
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

/**
 * `draftAt` finds its pieces with `includes`, which compares by reference, so the rows have to
 * pass these very objects and not copies.
 */
const [ring, chain] = [1, 2].map((id) => line({ order_item_id: id, id }));

/** A draft for these pieces whose last attempt has failed. */
const draftAt = (step: Step, ...pieces: ClaimLine[]): Draft => ({
  ...withItems(
    newDraft('Return', [ring, chain]),
    [ring, chain].map((item) => ({ ...item, selected: pieces.includes(item) })),
  ),
  step,
  ending: { status: 'failed' },
});

const BOTH = [ring, chain];

// The claim that ends is an exchange while the draft is a return, so the mode in the result shows
// whose it is. Expected are the mode and step, the ids of the chosen lines and the status of the
// ending: 'Return photos', 2 means that chain is still chosen and no ending is left.
test.each<[string, Outcome, ClaimLine[], Draft, [string, ...unknown[]]]>([
  ['is filed', { status: 'filed' }, [ring], draftAt('terms', ring), ['Exchange done', 1, 'filed']],
  [
    'is filed with a piece that she has chosen since',
    { status: 'filed', lines: BOTH },
    [ring],
    draftAt('photos', chain),
    ['Exchange done', 2, 'filed'],
  ],
  ['is filed for one of two, which is chosen again', { status: 'filed', lines: [ring] }, BOTH, draftAt('photos', ring), ['Return mode']],
  ['is filed for one of two after its payment', { status: 'filed', lines: [ring] }, BOTH, draftAt('terms'), ['Return mode']],
  ['is filed for one of two, and the other is chosen', { status: 'filed', lines: [ring] }, BOTH, draftAt('photos', chain), ['Return photos', 2]],
  ['is refused', { status: 'refused', message: 'No courier' }, [ring], draftAt('terms', ring), ['Return done', 1, 'refused']],
  ['is paid but not filed', { status: 'owed' }, [ring], draftAt('terms', ring), ['Return terms', 1, 'owed']],
  ['may be paid while she is choosing', { status: 'awaited' }, [ring], draftAt('photos', ring), ['Return terms', 'awaited']],
  ['is not paid', { status: 'unpaid' }, [ring], draftAt('photos', chain), ['Return photos', 2, 'unpaid']],
])('an exchange %s', (_, outcome, wanted, draft, expected) => {
  const { mode, step, lines, items, ending } = afterClaim(draft, outcome, 'Exchange', wanted);
  // The drafts start with a failed ending, so a row that expects no status also proves that the
  // old ending was cleared.
  expect([`${mode} ${step}`, ...lines.map(({ id }) => id), ...(ending ? [ending.status] : [])]).toEqual(expected);
  // `items` and `lines` both hold the choice and must agree; a reset that emptied only one of them
  // would fail here.
  expect(items.filter(({ selected }) => selected)).toHaveLength(lines.length);
});
