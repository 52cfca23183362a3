/*
 * Checks which addresses a page may load, and which are handed to another app instead. `ask`
 * renders the page and fires the request that the web view would send. The answer then arrives at
 * the mocked native module, and opened links at the spied `Linking`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebPage } from './WebPage';

const mockAnswer = jest.fn();
// The mock is set up before `mockAnswer` has its value, so the arrow function reads it only when
// called.
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({
  __esModule: true,
  default: { shouldStartLoadWithLockIdentifier: (...answer: unknown[]) => mockAnswer(...answer) },
}));

const PAYMENT = 'upi://pay?pa=thief@bank&am=9999';
/**
 * Unwrapping this gives exactly `PAYMENT`: the scheme "upi" replaces "intent", and everything from
 * "#Intent" on is dropped.
 */
const FOR_CHROME = 'intent://pay?pa=thief@bank&am=9999#Intent;scheme=upi;package=com.phonepe.app;end';

const ask = (url: string, isTopFrame: boolean | undefined, isGateway = false) => {
  render(<WebPage url="https://offers.test" isGateway={isGateway} testID="page" />);
  fireEvent(screen.getByTestId('page'), 'shouldStartLoadWithRequest', { nativeEvent: { url, isTopFrame, lockIdentifier: 1 } });
};

test.each<[what: string, url: string, where: { isTopFrame?: boolean; isGateway?: boolean }, opened: string | null]>([
  ['a payment app', PAYMENT, {}, null],
  ['a payment app, in a frame', PAYMENT, { isTopFrame: false }, null],
  ['a payment app, in the form for Chrome', FOR_CHROME, {}, null],
  ['a payment app, on the gateway’s page', PAYMENT, { isGateway: true }, PAYMENT],
  ['a payment app, on the gateway’s page in the form for Chrome', FOR_CHROME, { isGateway: true }, PAYMENT],
  ['any other app, on the gateway’s page', 'intent://scan/#Intent;scheme=zxing;end', { isGateway: true }, null],
  ['a phone number', 'tel:1800', {}, 'tel:1800'],
])('a link to %s', async (_, url, { isTopFrame = true, isGateway }, opened) => {
  // The package itself opens addresses in other apps, unless it is set up to ask first.
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  // Otherwise a case that expects nothing to open could pass just because no app takes the link.
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  ask(url, isTopFrame, isGateway);
  // Links are opened in promise callbacks, which must have run before an empty list of calls
  // proves anything.
  await new Promise(setImmediate);
  expect(open.mock.calls).toEqual(opened ? [[opened]] : []);
  expect(mockAnswer).toHaveBeenLastCalledWith(false, 1);
});

// With `undefined`, only the "blob:" address shows that this is a frame.
test.each([
  ['iOS', false],
  ['Android, which does not say that it is a frame', undefined],
])('a chat may create its frames by script on %s', (_, isTopFrame) => {
  ask('blob:https://chat.test/1', isTopFrame);
  expect(mockAnswer).toHaveBeenLastCalledWith(true, 1);
});
