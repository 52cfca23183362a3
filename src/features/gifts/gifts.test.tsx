/*
 * Tests the gift message, the digital letter and the hint form through what a shopper sees and
 * presses. The message tests render Line, which plays the parent: it holds the stored text, hands
 * it down and takes back what the checkbox reports. The letter tests call the check directly or
 * mount the component with stored text, and the hint test reads which inputs are marked as
 * invalid.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { GiftCheckbox } from './GiftCheckbox';
import { AddReciepientMode } from './hint/AddReciepientMode';
import { LoveLetterCheckbox } from './LoveLetterCheckbox';
import { letterFault, letterText } from './notes';

const changed = jest.fn();

/** A cart line. As in the cart, ticking or unticking the box empties the message. */
function Line({ first = '' }) {
  const [entry, setEntry] = useState<string | null>(first);
  // Runs on each render, so the last call holds the text stored now; null means that the box is
  // unticked.
  changed(entry);
  const look = { index: 0, giftMsgs: {}, msgMaxChar: 50, giftMsgCTA: 'Update', updateGiftWrapInCache: () => {} };
  return (
    <GiftCheckbox
      {...look}
      value={entry !== null}
      onChange={(isOn) => setEntry(isOn ? '' : null)}
      giftMessage={entry ?? ''}
      setGiftMessage={setEntry}
    />
  );
}

const type = (text: string) => fireEvent.changeText(screen.getByTestId('cart_gift_message_0'), text);

test('the message is what the field shows: without emojis, which can’t be printed, and empty once it is deleted', () => {
  render(<Line />);
  type('Hi 💍');
  // Only the emoji goes. The space before it stays, so the body has three characters.
  expect(changed).toHaveBeenLastCalledWith('{"to":"","body":"Hi ","from":""}');
  type('');
  expect(changed).toHaveBeenLastCalledWith('');
});

test('ticking the box again brings the message back, and stores it', () => {
  const first = '{"to":"Mira","body":"Hello","from":""}';
  render(<Line first={first} />);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(changed).toHaveBeenLastCalledWith(null);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(changed).toHaveBeenLastCalledWith(first);
});

test.each([
  [{ body: '  ', to: '' }, /a message/],
  [{ to: ' ' }, /"To"/],
  [{ from: '' }, /"From"/],
  [{ phone: ' 9876543210' }, /phone/],
  [{ phone: '+919876543210' }, /phone/],
  [{ body: '\n' }, /^null$/],
])('a letter with %j', (change, fault) => {
  // The defaults make a correct letter, which each row then changes. The first row breaks two
  // parts and so shows that the body is checked before the name. String() turns the null of a
  // correct letter into "null", because toMatch needs a string.
  expect(String(letterFault({ to: 'Mira', body: 'Hello', from: 'Kabir', phone: '9876543210', ...change }))).toMatch(fault);
});

test('a confirmed letter is shown when the component mounts again, as after the cart was empty for a while', () => {
  const value = letterText({ to: 'Mira', body: 'Hello', from: 'Kabir', phone: '9876543210' });
  render(<LoveLetterCheckbox value={value} onChange={() => {}} messages={[]} handlePreview={() => {}} />);
  expect(screen.getByText('Hello')).toBeTruthy();
});

test('the hint’s form marks wrong fields when it is sent, and each mark goes at the first letter typed', () => {
  const send = jest.fn();
  render(<AddReciepientMode handleOnPress={send} onClose={() => {}} />);
  const LABELS = ['Your name', 'Your partner’s name', 'Your partner’s phone number'];
  const marked = () => LABELS.filter((label) => screen.getByLabelText(label).props['aria-invalid']);
  const schedule = () => fireEvent.press(screen.getByText('Schedule'));
  expect(marked()).toEqual([]);
  schedule();
  expect(marked()).toEqual(LABELS);
  fireEvent.changeText(screen.getByLabelText('Your name'), 'I');
  expect(marked()).toEqual(LABELS.slice(1));
  // "I" is shorter than the three characters that validateForm asks for, so the mark comes back.
  schedule();
  expect(marked()).toEqual(LABELS);
  expect(send).not.toHaveBeenCalled();
});
