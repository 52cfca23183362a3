/*
 * Runs the real `useWriteReview` against a simulated server with fake timers, and judges it by the
 * requests sent and the state it returns. The cases cover a lost answer, which must not lead to a
 * second review, and a Submit pressed while the camera is still preparing a photo.
 */
import { act, renderHook } from '@testing-library/react-native';
import { updateToken } from '@/api/identity';
import { go } from '@/navigation/go';
import { files } from '@/platform/files';
import * as picker from '@/platform/photoPicker';
import { CANCELLED } from '@/platform/pickPhoto';
import { products } from '../../../../demo/catalogue';
import { pass, until } from '../../../../demo/purchaseFaults';
import { openWire } from '../../../../demo/wire';
import { useWriteReview } from './useWriteReview';

const POST = 'POST apps/reviews/addMobileReview';
const UPLOAD = 'POST v2/admin/offline/uploadImage';

jest.useFakeTimers();
const wire = openWire();

async function openForm() {
  await updateToken(wire.newShopper().login.token);
  // Drops what was recorded before, so that a test counts just the requests of its own form.
  wire.requests.length = 0;
  // `isFocused` has to be true, as the hook asks it before it ends a form whose product already
  // has a review.
  Object.assign(go, { replace: jest.fn(), back: jest.fn(), isFocused: () => true });
  // With the reward granted, the single word "Lovely" is enough to pass the rules, and as it isn't
  // empty it also earns the card.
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
  // The second Submit stops at the failed question, before anything is posted, and the form stays
  // open for another try.
  expect([wire.isDown(), form().card]).toEqual([true, null]);
  wire.reconnect();
  // The shop now says that the review exists. As the hook remembers one sent without an answer, it
  // thanks her and requests the reward instead of posting again.
  await submit();
  expect(form().card).not.toBeNull();
  expect(wire.requests.filter(({ name }) => name === POST)).toHaveLength(1);
  // Going back would mean that the review had been taken for an earlier one.
  expect(go.back).not.toHaveBeenCalled();
});

type Phone = { handOver: () => void; fail: (message: string) => void };

// The numbers list the photos in each review posted: [1] is one review with a photo, [0] one
// without, and [] no review at all.
test.each<[string, string, number[], (phone: Phone, removeTile: () => void) => void]>([
  ['comes', 'goes out with it', [1], ({ handOver }) => handOver()],
  [
    'comes after she has removed its tile',
    'goes out without it',
    [0],
    ({ handOver }, removeTile) => {
      // With the tile gone the list is empty, so nothing is left to wait for and Submit goes on
      // with no addresses. The photo handed over next is ignored, as its entry no longer exists.
      removeTile();
      handOver();
    },
  ],
  ['can’t be read', 'stays with her', [], ({ fail }) => fail('Unreadable')],
  ['is called off', 'goes out without it', [0], ({ fail }) => fail(CANCELLED)],
])('a review waits for a photo that the phone is still preparing; if that %s, it %s', async (_, _outcome, photosOfEach, end) => {
  const { form } = await openForm();
  jest.spyOn(files, 'read').mockResolvedValue(new Blob(['a photo']));
  let phone!: Phone;
  jest.spyOn(picker, 'getImageFromCamera').mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        // The promise stays open until the case calls `handOver` or `fail`, like a phone that is
        // still preparing the photo.
        phone = { handOver: () => resolve({ uri: 'file:///photo.jpg', fileName: 'photo.jpg' }), fail: (message) => reject(new Error(message)) };
      }),
  );
  const bodiesOf = (name: string) => wire.requests.filter((request) => request.name === name).map(({ body }) => body);
  act(() => void form().uploads.add('photo'));
  act(() => void form().submit.run());
  await pass(5000);
  // Five seconds later nothing has been posted, and Submit is still waiting for the photo.
  expect([bodiesOf(POST), form().submit.isBusy]).toEqual([[], true]);

  act(() => end(phone, () => form().uploads.remove(form().uploads.entries[0])));
  await until(() => !form().submit.isBusy);
  expect(bodiesOf(POST).map((review) => (review as { image_urls: string[] }).image_urls.length)).toEqual(photosOfEach);
  // A photo is uploaded exactly when it goes out with the review; `?? 0` covers the case in which
  // none is posted.
  expect(bodiesOf(UPLOAD)).toHaveLength(photosOfEach[0] ?? 0);
  // Otherwise the next Submit would wait for ever.
  expect(form().uploads.entries.filter(({ url }) => !url)).toEqual([]);
});
