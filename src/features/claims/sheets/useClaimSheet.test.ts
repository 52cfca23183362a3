import { act, renderHook } from '@testing-library/react-native';
import { registerToastFunction } from '@/utils/toast';
import type { Outcome } from '../claim';
import { withItems } from './flows';
import { useClaimSheet } from './useClaimSheet';

const items = ['ring', 'chain'].map((title, place) => ({ order_item_id: place, id: place, title, quantity: 3 }));

const FILED: Outcome = { status: 'filed' };
const REFUSED: Outcome = { status: 'failed', refusal: 'Too late' };

test.each([
  ['filed', 'ring', FILED, 'mode', 'Return Initiated for ring. Reverse pickup will be scheduled shortly.'],
  ['filed', 'chain', FILED, 'terms', 'Return Initiated for ring. Reverse pickup will be scheduled shortly.'],
  ['refused', 'chain', REFUSED, 'terms', 'Request not placed for ring: Too late'],
])('a ring’s return is %s after its sheet was closed, and the next sheet is for the %s', async (_, title, outcome, step, message) => {
  const told: string[] = [];
  registerToastFunction((text) => told.push(text));
  const onOutdated = jest.fn();
  const openAtTerms = (name: string) => {
    const sheet = renderHook(() => useClaimSheet('Return', { items, orderMini: { id: 1 }, onClose() {}, onFinish() {}, onOutdated }));
    const chosen = items.map((item) => ({ ...item, selected: item.title === name, selectedQuantity: 1 }));
    act(() => sheet.result.current.change((now) => ({ ...withItems(now, chosen), step: 'terms' })));
    return sheet;
  };
  const first = openAtTerms('ring');
  let end = (_outcome: Outcome) => {};
  await act(async () => first.result.current.send(() => new Promise((resolve) => (end = resolve))));
  first.unmount();
  const { result } = openAtTerms(title);
  expect(result.current.isBusy).toBe(true);
  await act(async () => end(outcome));
  // The order isn't loaded anew yet.
  expect(onOutdated).toHaveBeenCalled();
  expect([result.current.isBusy, result.current.draft.step, told]).toEqual([false, step, [message]]);
});
