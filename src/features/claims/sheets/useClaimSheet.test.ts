/*
 * Tests the claim sheet's hook together with what outlives a sheet: a claim that is still being
 * sent, and the message about its end. `open` renders the hook with one piece chosen, `send`
 * starts a claim whose promise stays pending, and the function it returns settles that promise.
 * All sheets are for order 1, so a test has to end the claim it sends, or the next sheet would be
 * busy from the start.
 */
import { act, renderHook } from '@testing-library/react-native';
import { updateToken } from '@/api/identity';
import { registerToastFunction } from '@/utils/toast';
import type { ClaimMode, Outcome } from '../claim';
import { withItems, type Step } from './flows';
import { useClaimSheet } from './useClaimSheet';

/**
 * The ids are 0 and 1, so the ring also covers an id that is falsy.
 */
const items = ['ring', 'chain'].map((title, place) => ({ order_item_id: place, id: place, title, quantity: 3 }));

const FILED: Outcome = { status: 'filed' };
const REFUSED: Outcome = { status: 'failed', refusal: 'Too late' };
const NO_COURIER: Outcome = { status: 'refused', message: 'No courier' };
const LOST: Outcome = { status: 'failed' };

let told: string[];
beforeEach(() => {
  told = [];
  // Alerts are collected in `told` and not shown. The callback reads the variable when it is
  // called, so it fills the list of the current test.
  registerToastFunction((text) => told.push(text));
});

/** Opens a sheet in which the piece called `title` is chosen. */
function open(title: string, { mode = 'Return', step = 'terms' }: { mode?: ClaimMode; step?: Step } = {}) {
  const onOutdated = jest.fn();
  const sheet = renderHook(
    (order: { items: typeof items }) => useClaimSheet(mode, { ...order, orderMini: { id: 1 }, onClose() {}, onFinish() {}, onOutdated }),
    { initialProps: { items } },
  );
  const chosen = items.map((item) => ({ ...item, selected: item.title === title, selectedQuantity: 1 }));
  // Sets the step directly and skips the ones before it, so a test can start at 'terms' without
  // addresses or photos.
  act(() => sheet.result.current.change((now) => ({ ...withItems(now, chosen), step })));
  return { ...sheet, onOutdated };
}

/** Sends a claim, and returns the function that ends it. */
async function send({ result }: ReturnType<typeof open>) {
  // This placeholder is replaced once the task runs, which the awaited `act` below gives it time
  // to do.
  let end = (_outcome: Outcome) => {};
  await act(async () => result.current.send(() => new Promise((resolve) => (end = resolve))));
  return (outcome: Outcome) => act(async () => end(outcome));
}

// The ring's claim ends while the second sheet is open. If that sheet holds the ring too, a filed
// claim sends it back to 'mode', as the piece would be claimed twice; a sheet for the chain stays
// at 'terms'. The message names the ring in each row, and for a lost claim it doesn't say that the
// request was not placed.
test.each([
  ['filed', 'ring', FILED, 'mode', 'Return Initiated for ring. Reverse pickup will be scheduled shortly.'],
  ['filed', 'chain', FILED, 'terms', 'Return Initiated for ring. Reverse pickup will be scheduled shortly.'],
  ['refused', 'chain', REFUSED, 'terms', 'Request not placed for ring: Too late'],
  ['not possible', 'chain', NO_COURIER, 'terms', 'Request not placed for ring: No courier'],
  ['lost', 'chain', LOST, 'terms', 'ring: Something went wrong, please try again'],
])('a ring’s return is %s after its sheet was closed, and the next sheet is for the %s', async (_, title, outcome, step, message) => {
  const first = open('ring');
  const end = await send(first);
  first.unmount();
  const { result } = open(title);
  expect(result.current.isBusy).toBe(true);
  // The callback of the first sheet is expected to run although that sheet is unmounted. Only the
  // lost claim leaves the order as it is, since nothing is known of its result.
  await end(outcome);
  // The order isn't loaded anew yet.
  expect(first.onOutdated).toHaveBeenCalledTimes(outcome === LOST ? 0 : 1);
  expect([result.current.isBusy, result.current.draft.step, told]).toEqual([false, step, [message]]);
});

test('the last step stays when the order is loaded anew behind it', async () => {
  const sheet = open('ring');
  const end = await send(sheet);
  await end(FILED);
  // The chosen ring has changed here, which at an earlier step would start the draft anew and take
  // the result off the screen.
  sheet.rerender({ items: items.map((item) => ({ ...item, item_status: 'return requested', blackListed: true })) });
  expect(sheet.result.current.draft.step).toBe('done');
});

test('an earlier payment turns up while she is choosing pieces, and her choice is not mixed into that request', async () => {
  const sheet = open('ring', { mode: 'Replating', step: 'photos' });
  const end = await send(sheet);
  await end({ status: 'awaited' });
  const { draft, claim } = sheet.result.current;
  // The sheet is at 'terms' with no lines, which marks a resumed claim, and the ring is no longer
  // selected.
  expect([draft.step, claim.lines, draft.items.some(({ selected }) => selected)]).toEqual(['terms', [], false]);
});

test('the end of a claim is not told to somebody else who has signed in since', async () => {
  const sheet = open('ring');
  const end = await send(sheet);
  sheet.unmount();
  // The login changes between sending and the end. The same result after a closed sheet is told in
  // the table above, so the empty list is due to the new login.
  await updateToken('somebody else');
  await end(FILED);
  expect(told).toEqual([]);
});
