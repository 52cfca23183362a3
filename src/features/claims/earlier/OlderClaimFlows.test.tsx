/*
 * Presses through a return with a free gift in the order and checks which lines and address reach
 * the next screen. The address sheet and the navigation are replaced; the steps between are real.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { go } from '@/navigation/go';
import { OlderClaimFlow } from './OlderClaimFlows';

jest.mock('./OrderDetailsAddressListModal', () => {
  const { Text } = jest.requireActual('react-native');
  return {
    OrderDetailsAddressListModal: ({ visible, onAddress }: { visible: boolean; onAddress: (address: object) => void }) =>
      visible && <Text onPress={() => onAddress({ zipcode: '560038' })}>Home</Text>,
  };
});

// Ring is returned and Cloth has no price, so only Chain counts as kept: 2198 is below the 2199
// that the gift needs and brings the warning, 2199 isn't.
test.each([
  ['keeps too little for the gift, after a warning', 2198, ['Proceed Return']],
  ['keeps enough', 2199, []],
])('a return includes the free gift when the shopper %s', async (_, kept, warning) => {
  const to = jest.spyOn(go, 'to').mockImplementation();
  const lines = [
    { title: 'Ring', price: 999 },
    { title: 'Chain', price: kept },
    { title: 'Cloth', sku: 'FREEGIFT' },
  ].map((line, id) => ({
    ...line,
    id,
    order_item_id: id,
    item_status: 'delivered',
  }));
  await render(<OlderClaimFlow kind="return" lines={lines} orderMini={{ id: 1 }} orderDetails={{}} onClose={() => undefined} />);
  for (const text of ['Ring', 'Next', 'I want to return my product', ...warning, 'Home'])
    await fireEvent.press(await screen.findByText(text, {}, { timeout: 10_000 }));
  // Arrays must match in length too, so this also proves that Chain isn't returned.
  expect(to.mock.lastCall).toMatchObject([
    'WarrantyWebViewScreen',
    { data: { mode: 'Return', orderItems: [{ title: 'Ring' }, { title: 'Cloth' }], custom_address: { zip: '560038' } } },
  ]);
});
