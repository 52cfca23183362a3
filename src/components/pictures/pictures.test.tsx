/*
 * Tests the sizes that pictures report, the memory of their ratios, the retries after a failure,
 * and a footer with malformed badges. The platform's picture is replaced by a mock that draws
 * nothing and keeps its props, so the tests call `onLoad` and `onError` themselves. Learned ratios
 * outlive a test, which is why each one uses addresses of its own.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { PictureProps } from '@/platform/Picture';
import { AdaptiveImage, CachedImage, Footer, HeightAdaptiveImage } from '.';

/**
 * Holds the props of the picture rendered last, so take a handler from it before another picture
 * renders.
 */
let mockRendered: PictureProps | undefined;
/**
 * Answers false, so a picture retried in the background stays failed.
 */
const mockPreload = jest.fn(async (_address: string) => false);
jest.mock('@/platform/Picture', () => ({
  // The arrow function reads `mockPreload` only when called; the factory itself runs during the
  // imports, before that constant is set.
  preloadPicture: (address: string) => mockPreload(address),
  Picture: (props: PictureProps) => {
    mockRendered = props;
    return null;
  },
}));

jest.mock('@/platform/useAppActive', () => ({ useAppActive: () => true }));

const onSize = jest.fn();
const adaptive = (image: string) => <AdaptiveImage image={image} width={300} onHeight={onSize} />;
const byHeight = (image: string) => <HeightAdaptiveImage image={image} height={300} onWidth={onSize} />;

beforeEach(() => {
  jest.useFakeTimers();
  onSize.mockClear();
});

// A banner of 1200 by 400 has the ratio 3, so a width of 300 gives a height of 100. A size of 0 by
// 0 gives NaN, which is treated like a picture that can't be read.
test.each([
  ['a banner', adaptive, { width: 1200, height: 400 }, 100],
  ['a tall picture by its height', byHeight, { width: 400, height: 1200 }, 100],
  ['a picture without a size', adaptive, { width: 0, height: 0 }, 300 / 4.54],
  ['one that cannot be read', adaptive, null, 300 / 4.54],
  ['one by its height that cannot be read', byHeight, null, 300 / 4.54],
])('the box of %s', (name, elementOf, size, side) => {
  const image = `https://shop.example/${name}`;
  render(elementOf(image));
  expect(onSize).toHaveBeenLastCalledWith(0);
  act(() => (size ? mockRendered?.onLoad?.(size) : mockRendered?.onError?.()));
  expect(onSize).toHaveBeenCalledTimes(2);
  // Ratios are rounded to four decimals: 400 / 1200 becomes 0.3333, and 300 times that is 99.99,
  // not quite 100.
  expect(onSize.mock.lastCall[0]).toBeCloseTo(side, 1);
});

test('a picture that was seen before has its size at once, and a late result for an earlier picture is ignored', () => {
  const [first, second] = ['https://shop.example/first', 'https://shop.example/second'];
  render(adaptive(first));
  const answerFirst = mockRendered?.onLoad;
  screen.rerender(adaptive(second));
  act(() => mockRendered?.onLoad?.({ width: 300, height: 300 }));
  // This teaches the first address the ratio 300 / 600 = 0.5 but leaves the second picture's
  // height at 300.
  act(() => answerFirst?.({ width: 300, height: 600 }));
  expect(onSize).toHaveBeenLastCalledWith(300);

  screen.unmount();
  onSize.mockClear();
  render(adaptive(first));
  // One report of 300 / 0.5 = 600, with no 0 before it.
  expect(onSize.mock.calls).toEqual([[600]]);
});

test('when a picture loads after a long outage, the failed ones are requested again at once', async () => {
  const pictures = (...addresses: string[]) => (
    <>
      {addresses.map((address) => (
        <CachedImage key={address} uri={address} />
      ))}
    </>
  );
  render(pictures('lost'));
  act(() => mockRendered?.onError?.());
  await act(() => jest.advanceTimersByTimeAsync(5 * 60_000));
  // The failed picture is still requested now and then. Go on to shortly after such a request.
  mockPreload.mockClear();
  while (!mockPreload.mock.calls.length) await act(() => jest.advanceTimersByTimeAsync(1000));
  // Three seconds exceed the two that must pass between a request and a retry prompted by another
  // picture. They also stay well below the 15 to 30 seconds until the next timed retry, so the
  // request expected below comes from the load.
  await act(() => jest.advanceTimersByTimeAsync(3000));
  mockPreload.mockClear();

  screen.rerender(pictures('lost', 'found'));
  act(() => mockRendered?.onLoad?.({ width: 1, height: 1 }));
  expect(mockPreload.mock.calls).toEqual([['lost']]);
});

test.each([[[]], [null], [[null, {}]], ['badges']])('with %p as its badges, a footer shows nothing', (badges) => {
  render(<Footer showCustomImages productPageMode customImages={badges as never} />);
  expect(screen.toJSON()).toBeNull();
});
