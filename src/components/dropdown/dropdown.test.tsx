/*
 * Drives the drop-down as a shopper would, by pressing the header and then a row, and reads back
 * the order of the rows and the header's text.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DropdownComponent } from '.';

describe('a drop-down', () => {
  const header = () => screen.getAllByRole('combobox')[0];
  // Reads the raw text of each row; `findByType` throws unless a row holds exactly one `Text`.
  const listed = () => screen.getAllByRole('option').map((row) => row.findByType('Text' as never).props.children);
  const choose = (option: string) => {
    fireEvent.press(header());
    fireEvent.press(screen.getAllByRole('option').find((row) => row.findByType('Text' as never).props.children === option)!);
  };

  test('lists the last sort order first, the others as they came', () => {
    render(<DropdownComponent options={['A', 'B', 'C']} isSortBy />);
    choose('C');
    // After "C" the list is C, A, B. Choosing "B" rebuilds it from the original options, giving B,
    // A, C and not B, C, A.
    choose('B');
    fireEvent.press(header());
    expect(listed()).toEqual(['B', 'A', 'C']);
  });

  test("shows an anklet's style only when the cart confirms it, and follows new options", () => {
    const onChange = jest.fn();
    const props = { isAnklets: true, onValueChange: onChange };
    const { rerender } = render(<DropdownComponent {...props} options={['Single', 'Pair']} initialValue="Single" />);
    // "Single" is no longer among the options, yet the header must keep it.
    rerender(<DropdownComponent {...props} options={['Single piece', 'Pair']} initialValue="Single" />);
    choose('Pair');
    expect(onChange).toHaveBeenCalledWith('Pair');
    expect(header()).toHaveTextContent('Single');
    rerender(<DropdownComponent {...props} options={['Single piece', 'Pair']} selectedVal="Pair" />);
    expect(header()).toHaveTextContent('Pair');
    // An empty `selectedVal` must not wipe the choice already confirmed.
    rerender(<DropdownComponent {...props} options={['Single piece', 'Pair']} selectedVal="" />);
    expect(header()).toHaveTextContent('Pair');
  });
});
