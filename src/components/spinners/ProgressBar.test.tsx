/*
 * Checks the two halves of the loader separately. The table calls the pure choice of a look with
 * stored strings and a fixed time, so it needs neither storage nor a clock. The last test renders
 * the component over a mocked storage read and fake timers to see when the callback fires.
 */
import { act, render } from '@testing-library/react-native';
import { LoaderAnimation } from '@/icons/animations';
import { keyValue } from '@/platform/keyValue';
import { chooseLook } from './ProgressBar';
import { ProgressBar } from '.';

const NOW = 1_700_000_000_000;
/**
 * Enough of an animation to count as playable; the table's last row shows one that doesn't.
 */
const sent = { fr: 30, ip: 0, op: 60, w: 100, h: 100, layers: [] };
const builtIn = (playMs = 2000) => ({ animation: LoaderAnimation, playMs });
const playing = (play_time: unknown) => JSON.stringify({ lottieContent: { loading: { play_time } } });

// The three strings stand in the order content, animation, expiry. One millisecond either side of
// NOW separates fresh from expired, and an expiry in quotes counts as expired because it doesn't
// parse to a number.
test.each([
  ['nothing stored', [null, null, null], builtIn()],
  ['unreadable content', ['{', 'null', `${NOW + 1}`], builtIn()],
  ['a play time', [playing(5000), null, null], builtIn(5000)],
  ['a negative play time', [playing(-1), null, null], builtIn()],
  ['a picture', [JSON.stringify({ app_loader_image: { show_static_image: true, url: 'a.png' } }), null, null], { picture: 'a.png' }],
  ['a picture without address', [JSON.stringify({ app_loader_image: { show_static_image: true, url: '' } }), null, null], builtIn()],
  ['a fresh animation', [null, JSON.stringify(sent), `${NOW + 1}`], { animation: sent, playMs: 2000 }],
  ['an expired animation', [null, JSON.stringify(sent), `${NOW - 1}`], builtIn()],
  ['an expiry in quotes', [null, JSON.stringify(sent), `"${NOW + 1}"`], builtIn()],
  ['an animation that cannot play', [null, '{"layers":3}', `${NOW + 1}`], builtIn()],
] as const)('%s', (_, [content, animation, expiry], expected) => {
  expect(chooseLook(content, animation, expiry, NOW)).toEqual(expected);
});

test('the signal comes once, after the play time, also when the loader is gone by then', async () => {
  jest.useFakeTimers();
  jest.spyOn(keyValue, 'multiGet').mockResolvedValue([playing(3000), null, null]);
  const onPlayed = jest.fn();
  const { unmount } = render(<ProgressBar handleAnimationLoad={onPlayed} />);
  // Lets the mocked read resolve, so that the timer is already set when the loader is unmounted.
  await act(async () => {});
  unmount();
  jest.advanceTimersByTime(2999);
  expect(onPlayed).not.toHaveBeenCalled();
  // Goes far past the 3000 of play time, so that a second call would show up too.
  jest.advanceTimersByTime(5000);
  expect(onPlayed).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
