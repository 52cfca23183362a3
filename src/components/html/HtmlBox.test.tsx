/*
 * Checks how the box handles what its page sends and asks for: reported heights, tapped links and
 * attempts to load another address.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { links } from '@/platform/links';
import { HtmlBox } from './HtmlBox';
import { heightAfter } from './htmlPage';

// A plain `View` stands in for the web view, so the tests can read its props and fire messages at
// it.
jest.mock('react-native-webview', () => ({ __esModule: true, default: jest.requireActual('react-native').View }));

const show = () => {
  render(<HtmlBox fragment="<p>Silver</p>" title="Description" />);
  return screen.getByLabelText('Description');
};

// From 100, a report of 108 is within the tolerance of 10 and changes nothing, while 111 does.
it.each([
  ['600', 600],
  ['108', 100],
  ['111', 111],
  ['-50', 100],
  ['tall', 100],
  ['99999999', 10_000],
])('a page of 100 that reports %p is %p high', (message, height) => expect(heightAfter(message, 100)).toBe(height));

it('opens only web pages, whatever the page asks for', () => {
  // Must return a promise, as the component chains `catch` to it.
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  const view = show();
  for (const address of ['javascript:alert(1)', 'tel:100', 'upi://pay?pa=a@b', 'file:///etc/hosts', '/cart', 'https://ruvo.example/care'])
    fireEvent(view, 'message', { nativeEvent: { data: `link:${address}` } });
  expect(open.mock.calls).toEqual([['https://ruvo.example/care']]);
});

// A web page may load inside a frame but not replace the whole page.
it.each([
  ['about:blank', true, true],
  ['https://films.example/embed', false, true],
  ['https://elsewhere.example/', true, false],
  ['upi://pay?pa=a@b', true, false],
  ['upi://pay?pa=a@b', false, false],
])('loading %s, as the whole page: %p, is allowed: %p', (url, isTopFrame, isAllowed) =>
  expect(show().props.onShouldStartLoadWithRequest({ url, isTopFrame })).toBe(isAllowed),
);
