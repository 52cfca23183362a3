import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { answer } from '@/api/testAnswer';
import * as uploads from '@/api/uploads';
import * as dialog from '@/platform/dialog';
import { files } from '@/platform/files';
import * as photoPicker from '@/platform/photoPicker';
import { ReturnImages } from './ReturnImages';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('photos that she picks while the phone is still preparing the first are uploaded one after another, and she goes on with four', async () => {
  jest.spyOn(dialog, 'showDialog').mockImplementation((_title, _message, buttons) => buttons.find(({ text }) => text === 'Gallery')?.onPress?.());
  jest.spyOn(files, 'read').mockResolvedValue(new Blob());
  const prepared: (() => void)[] = [];
  jest
    .spyOn(photoPicker, 'getImageFromGallery')
    .mockImplementation(() => new Promise((resolve) => prepared.push(() => resolve({ uri: `file:///${prepared.length}` }))));
  const sent: ((url: string) => void)[] = [];
  jest.spyOn(uploads, 'uploadImageAsBlob').mockImplementation(() => new Promise((resolve) => sent.push((url) => resolve(answer({ url })))));
  const setItems = jest.fn();
  render(<ReturnImages items={[{ order_item_id: 1, id: 1 }]} setItems={setItems} onPress={() => {}} />);
  await act(() => jest.runOnlyPendingTimersAsync());

  for (let photo = 0; photo < 5; photo++) fireEvent.press(screen.getByLabelText('Add a photo'));
  await act(async () => prepared.forEach((end) => end()));
  for (const url of ['1', '2', '3', '4', '5']) {
    expect(sent).toHaveLength(Number(url));
    fireEvent.press(screen.getByText('Next'));
    await act(async () => sent.at(-1)?.(url));
  }
  fireEvent.press(screen.getByText('Next'));
  const four = [expect.objectContaining({ images: ['1', '2', '3', '4'] })];
  expect(setItems.mock.calls).toEqual([[four], [four]]);
});
