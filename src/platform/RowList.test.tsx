import { render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { RowList, type ListedRow } from './RowList';

// The phones' own list, with sizes where there is no screen to measure.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const box = (height: number) => () => ({ x: 0, y: 0, width: 400, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: box(800),
    measureFirstChildLayout: box(800),
    measureItemLayout: box(300),
  };
});

function Row({ name }: { name: string }) {
  const [first] = useState(name);
  return <Text>{`${name}, made for ${first}`}</Text>;
}
const renderRow = ({ key }: ListedRow) => <Row name={key} />;

test.each([
  ['starts afresh', undefined, 'B, made for B'],
  ['starts afresh beside a kind that is reusable', ['products'], 'B, made for B'],
  ['is handed on where its kind is reusable', ['similar'], 'B, made for A'],
])('a row that takes another’s place %s', async (_what, reusable, shown) => {
  const list = (key: string) => <RowList rows={[{ key, kind: 'similar' }]} renderRow={renderRow} reusable={reusable} rowHeight={300} />;
  render(list('A'));
  await screen.findByText('A, made for A');
  screen.rerender(list('B'));
  expect(await screen.findByText(shown)).toBeTruthy();
});
