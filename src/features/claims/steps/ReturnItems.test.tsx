/*
 * Checks that two lines of the same product can be told apart by their size, which is looked up in
 * the product's variants.
 */
import { render, screen } from '@testing-library/react-native';
import { ProductApi } from '@/api/products';
import { answer } from '@/api/testAnswer';
import type { Variant } from '@/records';
import { ReturnItems } from './ReturnItems';

test('of two rings that differ only in size, each says which one it is', async () => {
  const variants: Variant[] = [
    { id: 71, title: '12' },
    { id: 72, title: '14' },
  ];
  // Only product 7 has variants in the answer.
  jest.spyOn(ProductApi, 'getNewProductDetails').mockImplementation(async ({ id }) => answer(id === 7 ? { variants } : {}));
  // The lines name the variants in reverse order, 72 before 71. Sizes assigned by position instead
  // of by `variant_id` would come out swapped.
  const items = [72, 71].map((variant_id) => ({ order_item_id: variant_id + 100, id: 7, title: 'Aster Ring', variant_id }));
  render(<ReturnItems items={items} setItems={jest.fn()} onPress={jest.fn()} />);
  await screen.findByText('Size 14');
  expect(screen.getAllByText(/^Size/).map(({ props }) => props.children)).toEqual(['Size 14', 'Size 12']);
});
