/*
 * Runs a small two-field page through the form hook, its fields, the button and the toast
 * together. The tests cover when errors show, that sending happens once at a time and can be
 * repeated after a failure, and that a keystroke stays local to its field.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { digitsOf, isPincode } from '@/utils/checks';
import { CustomToast } from '../alerts';
import { BlackButtonCustom } from '../buttons';
import { FormField, useForm } from '.';

type Values = { name: string; pin: string };
/**
 * A valid field yields `false`, which counts as no error. The order of the keys decides which
 * wrong field gets the focus.
 */
const check = ({ name, pin }: Values) => ({ name: !name && 'No name', pin: !isPincode(pin) && 'No pincode' });

function Page({ send, onNameRendered = () => {} }: { send: (values: Values) => unknown; onNameRendered?: () => void }) {
  const form = useForm({ name: '', pin: '' }, check, send);
  return (
    <>
      <Profiler id="name" onRender={onNameRendered}>
        <FormField form={form} name="name" title="Name" />
      </Profiler>
      <FormField form={form} name="pin" title="Pincode" tidy={digitsOf} />
      <BlackButtonCustom buttonText="Save" isLoading={form.isSending} onPress={form.submit} />
      <CustomToast />
    </>
  );
}

const type = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);
const save = () => fireEvent.press(screen.getByText('Save'));

test('errors appear only at the first submit, prevent it, and disappear once corrected', () => {
  const send = jest.fn();
  render(<Page send={send} />);
  type('Pincode', '56');
  expect(screen.queryByText(/^No /)).toBeNull();
  save();
  expect(screen.getAllByText(/^No /)).toHaveLength(2);
  // `digitsOf` drops the space before the value is stored, so the check sees "560001" and passes.
  // The name is still empty, so the next submit is stopped as well.
  type('Pincode', '560 001');
  expect(screen.queryByText('No pincode')).toBeNull();
  save();
  expect(send).not.toHaveBeenCalled();
});

test('a second press sends nothing; after a failure, which is shown, the form can be sent again', async () => {
  // Replaced by the promise's `reject` as soon as `send` runs, which lets the test choose the
  // moment of failure.
  let fail = (_error: Error) => {};
  const send = jest.fn(() => new Promise((_resolve, reject) => (fail = reject)));
  render(<Page send={send} />);
  type('Name', 'Asha');
  type('Pincode', '560 001');
  save();
  // The first promise is still pending here, so this press must not reach `send`.
  save();
  expect(send.mock.calls).toEqual([[{ name: 'Asha', pin: '560001' }]]);
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();

  // The async `act` waits for the rejection to be handled and the toast to be drawn before the
  // next line looks for it.
  await act(async () => fail(new Error('offline')));
  expect(screen.getByText(/went wrong/i)).toBeTruthy();
  save();
  expect(send).toHaveBeenNthCalledWith(2, { name: 'Asha', pin: '560001' });
});

test('typing renders no other field again', () => {
  const onNameRendered = jest.fn();
  render(<Page send={() => {}} onNameRendered={onNameRendered} />);
  // Mounting already counts as a render, so the counter is reset before typing.
  onNameRendered.mockClear();
  type('Pincode', '5');
  // Proves that the keystroke was drawn; without this, the next check would also pass if nothing
  // had happened.
  expect(screen.getByDisplayValue('5')).toBeTruthy();
  expect(onNameRendered).not.toHaveBeenCalled();
});
