/*
 * Runs the real upload block and the real item state against a camera that answers when the test
 * says so. It follows one photo that is waited for and a second that is cancelled, and checks what
 * a press on Send passes on each time.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { answer } from '@/api/testAnswer';
import * as uploads from '@/api/uploads';
import * as picker from '@/platform/photoPicker';
import { UploadImageComp } from './itemBlocks';
import { useClaimItems } from './useClaimItems';
import { isBlocked } from './useSubmit';

const send = jest.fn();

function Form() {
  const claim = useClaimItems({ orderItems: [{ id: 1, order_item_id: 1 }] });
  return (
    <>
      <UploadImageComp claim={claim} />
      <Text onPress={() => isBlocked(claim) || send(claim.items[0].selectedImages)}>Send</Text>
    </>
  );
}

test('a form waits for a photo that the phone is still preparing, unless she gives it up', async () => {
  // Each camera call leaves its resolver here, so `prepared[0]` finishes the first photo and
  // `prepared[1]` the second.
  const prepared: (() => void)[] = [];
  jest
    .spyOn(picker, 'getImageFromCamera')
    .mockImplementation(() => new Promise((resolve) => prepared.push(() => resolve({ uri: 'photo.jpg', base64: 'AAAA' }))));
  jest.spyOn(uploads, 'uploadImage').mockResolvedValue(answer({ url: 'uploaded' }));
  const press = (name: string) => act(async () => void fireEvent.press(screen.getByText(name)));
  render(<Form />);

  await press('Upload a Picture');
  await press('Send');
  expect(send).not.toHaveBeenCalled();
  await act(async () => prepared[0]());
  await press('Send');
  expect(send).toHaveBeenLastCalledWith(['uploaded']);

  await press('Upload a Picture');
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Cancel the upload' })));
  // The second photo arrives after its upload was given up, and must not be added any more.
  await act(async () => prepared[1]());
  await press('Send');
  // Compares the whole list of calls: exactly two sends, both with the first photo alone.
  expect(send.mock.calls).toEqual([[['uploaded']], [['uploaded']]]);
});
