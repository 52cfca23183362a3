/*
 * Checks that photos are neither lost nor doubled when the shopper is impatient. The picker and
 * the upload are replaced by promises that the test resolves by hand, so it can press the buttons
 * during both waits. Two photos go through this one after the other, and then a single claim line
 * must carry both.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { answer } from '@/api/testAnswer';
import * as uploads from '@/api/uploads';
import * as dialog from '@/platform/dialog';
import { files } from '@/platform/files';
import * as photoPicker from '@/platform/photoPicker';
import { ReturnImages } from './ReturnImages';

// `StepFrame` ignores presses until its timer has run, and fake timers let the test skip that
// delay.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a photo that the phone is still preparing goes along with the claim, and so does the next one', async () => {
  // Answers the dialog at once, as if "Gallery" had been pressed.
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

  const pressMeanwhile = () => ['Add a photo', 'Next'].forEach((name) => fireEvent.press(screen.getByRole('button', { name })));
  for (const url of ['1', '2']) {
    // Each new photo renames the frame around the tiles, so its delay must pass again before "Add
    // a photo" can be pressed.
    await act(() => jest.runOnlyPendingTimersAsync());
    fireEvent.press(screen.getByRole('button', { name: 'Add a photo' }));
    pressMeanwhile();
    await act(async () => prepared.at(-1)?.());
    pressMeanwhile();
    await act(async () => sent.at(-1)?.(url));
  }
  fireEvent.press(screen.getByRole('button', { name: 'Next' }));
  // A single call: the presses of "Next" during the waits did nothing.
  expect(setItems.mock.calls).toEqual([[[expect.objectContaining({ images: ['1', '2'] })]]]);
  // Two rounds, two pickers: pressing "Add a photo" while busy opened no further one.
  expect(prepared).toHaveLength(2);
});
