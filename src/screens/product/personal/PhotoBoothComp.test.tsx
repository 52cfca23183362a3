/*
 * Checks which photo a pendant is sold with while the shopper uploads, changes or gives up a
 * photo. The component runs against a test shop, while the dialog, the photo picker and the upload
 * are mocked. Picker and upload return promises that a test settles by hand, so it can stop at any
 * moment in between and look at what the cart receives.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { answer } from '@/api/testAnswer';
import * as uploads from '@/api/uploads';
import { go } from '@/navigation/go';
import * as dialog from '@/platform/dialog';
import * as picker from '@/platform/photoPicker';
import { cartContents, changeCart } from '@/shopper/cart';
import { openTestShop } from '@/shopper/testShop';
import { openProduct } from '../openProduct';
import { PageContext } from '../page';
import { PhotoBoothComp } from './PhotoBoothComp';

/**
 * Handles that settle one pending request of the photo picker; the type below does the same for an
 * upload.
 */
type Phone = { handOver: () => void; fail: () => void };
type Server = { store: (url: string) => void; refuse: () => void };
/**
 * New requests are put in front with unshift, so index 0 is the latest one. Both lists live on
 * across the tests of this file, and older requests stay behind at higher indexes.
 */
const phone: Phone[] = [];
const server: Server[] = [];

async function openPage() {
  const { instead } = openTestShop();
  instead['v4/screens/products/productDetails'] = () => ({ data: { product_mini: { id: 'P' }, variants: [{ id: 'V', price: 1999 }] } });
  instead['v2/products/productInfo'] = () => ({ data: { photo_booth_active: true } });
  // Answers the dialog at once by pressing its "Gallery" button, so choosing a photo leads
  // straight to the mocked picker.
  jest.spyOn(dialog, 'showDialog').mockImplementation((_title, _message, buttons) => buttons.find(({ text }) => text === 'Gallery')?.onPress?.());
  jest
    .spyOn(picker, 'getImageFromGallery')
    .mockImplementation(
      () =>
        new Promise((resolve, reject) =>
          phone.unshift({ handOver: () => resolve({ uri: 'file:///photo', base64: 'AAAA' }), fail: () => reject(new Error('Cancelled')) }),
        ),
    );
  jest
    .spyOn(uploads, 'uploadPhotoComboImage')
    .mockImplementation(
      () =>
        new Promise((resolve, reject) => server.unshift({ store: (url) => resolve(answer({ url })), refuse: () => reject(new Error('Offline')) })),
    );
  // The page comes from the real openProduct, so the component and the cart buttons share one
  // store, as they do in the app.
  const page = (await openProduct({ id: 'P' }, go)).page!;
  render(
    <PageContext value={page}>
      <PhotoBoothComp />
    </PageContext>,
  );
  return {
    page,
    /** The photo of the pendant that "Add To Cart" sells now; undefined if it sells none. */
    async sold() {
      // Emptying the cart first means that the line read below can only come from this press. If
      // the page refuses to sell, the cart stays empty and the result is undefined.
      await changeCart(() => []);
      await act(() => page.addToCart(false));
      return (await cartContents())[0]?.photo_booth_image;
    },
  };
}

/**
 * The async callback lets act wait for the promises that the press sets off, not just for the
 * press itself.
 */
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const giveUp = () => press('Cancel the upload');
const handOver = () => act(async () => phone[0].handOver());
const store = (url: string) => act(async () => server[0].store(url));

// Each row gives what happens during the change, the photo expected afterwards, and the steps that
// bring it about. The two rows with giving up settle a promise after the cancellation or cancel a
// running upload, to show that a late answer is ignored.
test.each<[string, string, (() => Promise<void>)[]]>([
  ['she cancels', 'former', [() => act(async () => phone[0].fail())]],
  ['she gives up, and the phone hands over the photo later', 'former', [giveUp, handOver]],
  ['she gives up during the upload, whose answer comes later', 'former', [handOver, giveUp, () => store('late')]],
  ['the upload fails', 'former', [handOver, () => act(async () => server[0].refuse())]],
  ['the photo is uploaded', 'new', [handOver, () => store('new')]],
])('no pendant is sold while its photo changes; once %s, it gets the %s one', async (_, expected, steps) => {
  const { sold } = await openPage();
  await press('Upload Image');
  // Giving up before there was a first photo must leave nothing to sell, and must still allow the
  // next attempt.
  await giveUp();
  expect(await sold()).toBeUndefined();
  await press('Upload Image');
  await handOver();
  await store('former');
  expect(await sold()).toBe('former');

  await press('Change Image');
  expect(await sold()).toBeUndefined();
  for (const step of steps) await step();
  expect(await sold()).toBe(expected);
});

test('"−" takes out the pendant that is on the screen, also while its photo changes', async () => {
  const { page } = await openPage();
  await changeCart(() => []);
  for (const [name, url] of [
    ['Upload Image', 'first'],
    ['Change Image', 'second'],
  ]) {
    await press(name);
    await handOver();
    await store(url);
    await act(() => page.addToCart(false));
  }
  // The third change is left pending on purpose. The page still shows the second photo, so "−"
  // must remove that pendant and leave the one with "first".
  await press('Change Image');
  await act(() => page.onRemoveFromCart());
  expect((await cartContents()).map(({ photo_booth_image }) => photo_booth_image)).toEqual(['first']);
  await giveUp();
});
