/*
 * Checks when the offer bar appears: first the plain comparison in `showsOffers`, then the hook's
 * state over scrolling and reloads.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { OfferSnackBarConfig } from '@/utils/pageContent';
import { showsOffers, useOfferBar } from './useOfferBar';

// The earlier state matters only where both numbers are equal: at 300 of 300, true stays true and
// false stays false.
test.each([
  [0, 0, true, true],
  [300, 0, true, false],
  [300, 299, true, false],
  [300, 300, true, true],
  [300, 300, false, false],
  [300, 301, false, true],
])('the offer bar with `visibleScrollOffset` %i, scrolled to %i, shown before: %s', (visibleScrollOffset, offset, before, expected) => {
  expect(showsOffers({ offers: [], visibleScrollOffset }, offset, before)).toBe(expected);
});

test('a reload of the page hides the bar until the page is scrolled again; offers that aren’t a list are never shown', async () => {
  // Each call makes a new object. The hook compares configs by identity, so even equal content
  // counts as a reload.
  const config = (offers: unknown, visibleScrollOffset = 300): OfferSnackBarConfig => ({ offers, visibleScrollOffset });
  const { result, rerender } = await renderHook(useOfferBar, { initialProps: config([{}]) });
  await act(() => result.current.follow(400));
  expect(result.current.offers).toHaveLength(1);
  await rerender(config([{}]));
  expect(result.current.offers).toEqual([]);
  // With an offset of 0 the bar would be shown at once, so only the check for a list can empty the
  // result.
  await rerender(config('three', 0));
  expect(result.current.offers).toEqual([]);
});
