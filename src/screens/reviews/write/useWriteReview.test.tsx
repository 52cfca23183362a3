import { act, renderHook } from '@testing-library/react-native';
import { updateToken } from '@/api/identity';
import { go } from '@/navigation/go';
import { products } from '../../../../demo/catalogue';
import { pass, until } from '../../../../demo/purchaseFaults';
import { openWire } from '../../../../demo/wire';
import { useWriteReview } from './useWriteReview';

const POST = 'POST apps/reviews/addMobileReview';

jest.useFakeTimers();
const wire = openWire();

async function openForm() {
  await updateToken(wire.newShopper().login.token);
  wire.requests.length = 0;
  Object.assign(go, { replace: jest.fn(), back: jest.fn(), isFocused: () => true });
  const { result } = renderHook(() => useWriteReview({ data: products[0], grantReward: true, orderMiniId: 'R7' }));
  await pass(1000);
  act(() => {
    result.current.rate(5);
    result.current.setReview('Lovely');
  });
  const submit = async () => {
    act(() => void result.current.submit.run());
    await until(() => !result.current.submit.isBusy);
  };
  return { form: () => result.current, submit };
}

test('a review whose answer is lost wins its card, and is sent once', async () => {
  const { form, submit } = await openForm();
  // Its request follows the question whether there is a review already.
  wire.cut(1);
  await submit();
  // Now the question gets no answer either.
  await submit();
  expect([wire.isDown(), form().card]).toEqual([true, null]);
  wire.reconnect();
  await submit();
  expect(form().card).not.toBeNull();
  expect(wire.requests.filter(({ name }) => name === POST)).toHaveLength(1);
  expect(go.back).not.toHaveBeenCalled();
});
