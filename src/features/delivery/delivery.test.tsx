/*
 * Covers two parts of the delivery estimate: how a message of the shop is read, and what happens
 * when answers arrive in the wrong order. The first compares parsed messages with expected fields.
 * The second renders the real box with a request that the test answers by hand, then looks at the
 * screen, the stored pincode and the store.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { ProductApi } from '@/api/products';
import { keyValue } from '@/platform/keyValue';
import { store } from '@/store';
import { DeliverTimeBox } from './DeliverTimeBox';
import { parseEdt } from './parseEdt';

const BY = 'Free Delivery by Monday, 5th June';
const WITHIN = 'Order within 5 hours 12 minutes. ';
/**
 * 5 hours and 12 minutes are 312 minutes, or 18,720,000 milliseconds. The parser is called with 0
 * as its second argument, so the expected end time equals this duration.
 */
const LEFT = 312 * 60_000;

// The date is expected only when the sentence holds nothing else: with "No hurry" behind it, the
// whole text stays the sentence. In the last case the second link contains "https" but doesn't
// start with it, so only the first store is kept.
test.each([
  [`${BY}. ${WITHIN}`, { sentence: BY, date: 'Mon, 5 Jun', orderWithinTime: LEFT }],
  [`Ships soon. ${WITHIN}`, { sentence: 'Ships soon', orderWithinTime: LEFT }],
  [`${BY}. No hurry`, { sentence: `${BY}. No hurry` }],
  [
    'Soon or Buy today at <a href="https://maps.test/a">A</a>, <a href="javascript:alert(1)//https">B</a>',
    { sentence: 'Soon ', nearbyStores: [{ href: 'https://maps.test/a', name: 'A' }] },
  ],
])('reads %s', (message, estimate) => expect(parseEdt(message, 0)).toEqual({ nearbyStores: [], ...estimate }));

test('a late answer for an earlier pincode is neither shown nor stored', async () => {
  // Holds the function that resolves each request, by pincode, so the test decides which answer
  // comes first.
  const answers: Record<string, (message: string) => void> = {};
  const ask = jest
    .spyOn(ProductApi, 'getDeliveryTimeSecondary')
    .mockImplementation(
      ({ pin }) => new Promise((resolve) => (answers[pin] = (message) => resolve({ status: 200, headers: {}, data: { message } }))),
    );
  render(<DeliverTimeBox isProductPage sku="A" pincodeFromModal="400050" />);
  await waitFor(() => expect(answers['400050']).toBeDefined());
  // Changes the props of the same mounted box, so the first request is still open when the second
  // starts. `isMtoAndOos` should turn up in that request as `isMto: 'yes'`.
  screen.rerender(<DeliverTimeBox isProductPage sku="A" pincodeFromModal="560038" isMtoAndOos />);
  await waitFor(() => expect(answers['560038']).toBeDefined());
  await act(async () => answers['560038']('Tomorrow'));
  // The older answer comes last on purpose: if it were accepted, it would overwrite "Tomorrow" and
  // the stored 560038.
  await act(async () => answers['400050']('Next week'));

  expect(ask).toHaveBeenLastCalledWith({ pin: '560038', isPersonalised: false, sku: 'A', isMto: 'yes' });
  expect(screen.getByText(/Tomorrow/)).toBeTruthy();
  expect([await keyValue.get('deliveryPincode'), store.getState().pincode.pincode]).toEqual(['560038', '560038']);
});
