import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { GiftCheckbox } from './GiftCheckbox';
import { LoveLetterCheckbox } from './LoveLetterCheckbox';
import { letterFault, letterText } from './notes';

const told = jest.fn();

/** As in the cart, a tick given or taken begins with no message. */
function Line({ first = '' }) {
  const [entry, setEntry] = useState<string | null>(first);
  told(entry);
  const look = { index: 0, giftMsgs: {}, msgMaxChar: 50, giftMsgCTA: 'Update', updateGiftWrapInCache: () => {} };
  return <GiftCheckbox {...look} value={entry !== null} onChange={(isOn) => setEntry(isOn ? '' : null)} giftMessage={entry ?? ''} setGiftMessage={setEntry} />;
}

const type = (text: string) => fireEvent.changeText(screen.getByTestId('cart_gift_message_0'), text);

test('the card says what the field shows: without what no printer has, and nothing once it is deleted', () => {
  render(<Line />);
  type('Hi 💍');
  expect(told).toHaveBeenLastCalledWith('{"to":"","body":"Hi ","from":""}');
  type('');
  expect(told).toHaveBeenLastCalledWith('');
});

test('a message that comes back with the tick is sent again', () => {
  const first = '{"to":"Mira","body":"Hello","from":""}';
  render(<Line first={first} />);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(told).toHaveBeenLastCalledWith(null);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(told).toHaveBeenLastCalledWith(first);
});

test.each([
  [{ body: '  ', to: '' }, /a message/],
  [{ to: ' ' }, /"To"/],
  [{ from: '' }, /"From"/],
  [{ phone: ' 9876543210' }, /phone/],
  [{ phone: '+919876543210' }, /phone/],
  [{ body: '\n' }, /^null$/],
])('a letter with %j', (change, fault) => {
  expect(String(letterFault({ to: 'Mira', body: 'Hello', from: 'Kabir', phone: '9876543210', ...change }))).toMatch(fault);
});

test('a confirmed letter is shown when its box comes back, as after a cart that was empty for a while', () => {
  const value = letterText({ to: 'Mira', body: 'Hello', from: 'Kabir', phone: '9876543210' });
  render(<LoveLetterCheckbox value={value} onChange={() => {}} messages={[]} handlePreview={() => {}} />);
  expect(screen.getByText('Hello')).toBeTruthy();
});
