/*
 * Exercises two of the choice controls through taps and a re-render: one press must report the
 * opposite state exactly once, and a radio list must report its default without being touched.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CheckComp, RadioButtonRN } from '.';

test('a tap on a check row counts once', () => {
  const setActive = jest.fn();
  render(<CheckComp title="Silver" active setActive={setActive} />);
  fireEvent.press(screen.getByText('Silver'));
  expect(setActive.mock.calls).toEqual([[false]]);
});

test('a radio list chooses its initial option by itself, also when the options come later', () => {
  const options = [{ label: 'A' }, { label: 'B' }];
  const onChoice = jest.fn();
  // `initial` counts from 1: with two options, 2 picks `options[1]`, whose row is
  // `radio_button_1`.
  const { rerender } = render(<RadioButtonRN data={null} initial={2} selectedBtn={onChoice} />);
  expect(onChoice).not.toHaveBeenCalled();
  rerender(<RadioButtonRN data={options} initial={2} selectedBtn={onChoice} />);
  expect(onChoice.mock.calls).toEqual([[options[1]]]);
  expect(screen.getByTestId('radio_button_1')).toBeChecked();
  fireEvent.press(screen.getByTestId('radio_button_1'));
  expect(onChoice).toHaveBeenCalledTimes(2);
});
