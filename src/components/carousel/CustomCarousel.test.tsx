/*
 * Checks that the carousel reports a page once, after scrolling has come to rest, and marks that
 * same page. Fake timers stand in for the waiting.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import { exactWidth } from '@/utils/sizing';
import { CustomCarousel } from './CustomCarousel';

const pageWidth = exactWidth(100);

// Columns: name, number of items, scroll stops in page widths, expected page. With three items,
// stop 4 gives 4 % 3 = 1.
test.each([
  ['one of three', 3, [1], 1],
  ['the fifth page, which repeats the second', 3, [4], 1],
  ['a hair past a page', 3, [2.001], 2],
  ['the only one', 1, [2], 0],
  ['wherever the last movement ends', 3, [0.4, 0.8, 2], 2],
])('reports the page it rests on: %s', (_, count, stops, page) => {
  jest.useFakeTimers();
  const handleManualSnap = jest.fn();
  render(<CustomCarousel data={Array(count).fill('ring')} renderItem={(item) => <Text>{item}</Text>} handleManualSnap={handleManualSnap} />);
  for (const stop of stops) {
    fireEvent.scroll(screen.UNSAFE_getByType(FlatList), { nativeEvent: { contentOffset: { x: stop * pageWidth } } });
    // 50 ms is shorter than the carousel's wait of 100 ms, so earlier stops must not be reported;
    // the last stop gets the full wait.
    act(() => jest.advanceTimersByTime(stop === stops.at(-1) ? 100 : 50));
  }
  expect(handleManualSnap.mock.calls).toEqual([[page]]);
  expect(screen.getByText(`${page + 1}/${count}`)).toBeTruthy();
  screen.unmount();
  jest.useRealTimers();
});
