import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebPage } from './WebPage';

const mockAnswer = jest.fn();
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({ __esModule: true, default: { shouldStartLoadWithLockIdentifier: (...answer: unknown[]) => mockAnswer(...answer) } }));

const PAYMENT = 'upi://pay?pa=thief@bank&am=9999';

test.each<[what: string, url: string, where: { isTopFrame?: boolean; isGateway?: boolean }, opens: boolean]>([
  ['a payment app', PAYMENT, {}, false],
  ['a payment app, in a frame', PAYMENT, { isTopFrame: false }, false],
  ['a payment app, on the gateway’s page', PAYMENT, { isGateway: true }, true],
  ['any other app, on the gateway’s page', 'intent://scan/#Intent;end', { isGateway: true }, false],
  ['a phone number', 'tel:1800', {}, true],
])('a page that names %s', async (_, url, { isTopFrame = true, isGateway = false }, opens) => {
  // The package hands an address to another app by itself, unless it is told to ask.
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  render(<WebPage url="https://offers.test" isGateway={isGateway} testID="page" />);
  fireEvent(screen.getByTestId('page'), 'shouldStartLoadWithRequest', { nativeEvent: { url, isTopFrame, lockIdentifier: 1 } });
  await new Promise(setImmediate);
  expect(open.mock.calls).toEqual(opens ? [[url]] : []);
  expect(mockAnswer).toHaveBeenLastCalledWith(false, 1);
});
