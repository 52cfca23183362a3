/*
 * Follows one opening and closing of the tooltip, checking the bubble, the callback and the
 * analytics calls together.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { sendGenericEvent } from '@/analytics/events';
import { Tooltip } from './Tooltip';

// Replaces the module's functions with mocks that record their calls; the last check reads the
// third argument of each.
jest.mock('@/analytics/events');

test('opens from its icon, and a tap on the bubble itself closes it', () => {
  const onActive = jest.fn();
  render(<Tooltip text="Average weight" setIsActiveToolTip={onActive} />);
  expect(screen.queryByText('Average weight')).toBeNull();

  fireEvent.press(screen.getByTestId('tooltip'));
  fireEvent.press(screen.getByText('Average weight'));
  expect(screen.queryByText('Average weight')).toBeNull();
  expect(onActive.mock.calls).toEqual([[true], [false]]);
  expect(jest.mocked(sendGenericEvent).mock.calls.map(([, , values]) => values)).toEqual([{ actionType: 'shown' }, { actionType: 'hidden' }]);
});
