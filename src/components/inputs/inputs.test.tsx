/*
 * Checks the border rule directly and the two fields through rendering, as a user would meet them.
 * Rerendering with changed props keeps the same mounted component, so its state carries over from
 * step to step within a test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { borderColorOf } from './InputBox';
import { InputBox, MultiLine } from '.';

// The first row sets error, success, value and focus at once, which proves that the error wins.
// The last three leave the messages out, so value and focus decide.
test.each([
  [{ errorText: 'Wrong', successText: 'Right', value: '1' }, true, '#DA3A33'],
  [{ successText: 'Right', value: '1' }, true, '#0EAD69'],
  [{ value: '1' }, false, 'black'],
  [{ value: '' }, true, 'black'],
  [{ value: '' }, false, '#E0E0E0'],
])('the border of %j, focused %s', (state, focused, color) => {
  expect(borderColorOf(state, focused)).toBe(color);
});

test('"no" and false make a field read-only, and `inputProps` override that', () => {
  // A function, so that each call looks the field up again and sees the props of the latest
  // render.
  const field = () => screen.getByTestId('field').props.editable;
  const { rerender } = render(<InputBox textChange={() => {}} testID="field" isEditable />);
  expect(field()).toBe(true);
  rerender(<InputBox textChange={() => {}} testID="field" isEditable="no" />);
  expect(field()).toBe(false);
  rerender(<InputBox textChange={() => {}} testID="field" isEditable={false} />);
  expect(field()).toBe(false);
  // `isEditable` still says "no" here, so a true result can only come from `inputProps`.
  rerender(<InputBox textChange={() => {}} testID="field" isEditable="no" inputProps={{ editable: true }} />);
  expect(field()).toBe(true);
});

test('a running action ignores taps', () => {
  const onAction = jest.fn();
  // Only the loading flag differs between the two renders, so the ignored tap can have no other
  // cause.
  const box = (loading: boolean) => (
    <InputBox textChange={() => {}} clickableText clickableTextTitle="APPLY" clickableLoading={loading} secondOnPress={onAction} />
  );
  const { rerender } = render(box(true));
  // The label is found although the spinner has replaced the visible title, because it is set on
  // the button itself.
  fireEvent.press(screen.getByLabelText('APPLY'));
  expect(onAction).not.toHaveBeenCalled();
  rerender(box(false));
  fireEvent.press(screen.getByLabelText('APPLY'));
  // Exactly one call: the tap made during loading was dropped, not saved for later.
  expect(onAction).toHaveBeenCalledTimes(1);
});

describe('a message field', () => {
  const type = (text: string) => fireEvent.changeText(screen.getByTestId('message'), text);
  // Reads the `value` prop handed to the input, which is what the component decided to show, not
  // what was typed.
  const shown = () => screen.getByTestId('message').props.value;

  test('refuses a line too many, and removes emojis and unusual characters', () => {
    const onChange = jest.fn();
    render(<MultiLine testID="message" onChangeText={onChange} maxLines={2} removeEmojis />);
    // Loses the apostrophe, the hyphen and the ring; the space before the ring is allowed and
    // stays at the end.
    type("It's a well-made ring 💍");
    expect(onChange).toHaveBeenLastCalledWith('Its a wellmade ring ');
    type('a\nb\nc');
    // Three lines exceed `maxLines` 2, so the count stays at 1 from the edit before.
    expect(onChange).toHaveBeenCalledTimes(1);
    expect(shown()).toBe('Its a wellmade ring ');
  });

  test('reports what it shows: text that it keeps itself ends after 100 characters, the screen’s text does not', () => {
    const onChange = jest.fn();
    const long = 'x'.repeat(120);
    const { rerender } = render(<MultiLine testID="message" onChangeText={onChange} />);
    type(long);
    expect(onChange).toHaveBeenLastCalledWith(long.slice(0, 100));
    expect(shown()).toBe(long.slice(0, 100));
    // The own text of 100 characters is still in state, but the field now shows `value`.
    rerender(<MultiLine testID="message" onChangeText={onChange} addValueFromProps value="From the screen" />);
    type(long);
    // All 120 characters are reported, since the cut applies only to text the field keeps itself.
    expect(onChange).toHaveBeenLastCalledWith(long);
    // `value` was not updated by the callback, so the field goes on showing it.
    expect(shown()).toBe('From the screen');
  });
});
