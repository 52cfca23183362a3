/*
 * Shows a list with the single row A, replaces it with B of the same kind, and reads from the text
 * whether B got a fresh component or the one that A used.
 */
import { render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { RowList, type ListedRow } from './RowList';

// The real list that phones use, with fixed sizes, as tests have no screen to measure.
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
  // The state keeps the name from the first mount, so a reused component shows the new name beside
  // the old one.
  const [first] = useState(name);
  return <Text>{`${name}, made for ${first}`}</Text>;
}
const renderRow = ({ key }: ListedRow) => <Row name={key} />;

test.each([
  ['has a state of its own', undefined, 'B, made for B'],
  ['has a state of its own if only another kind is reusable', ['products'], 'B, made for B'],
  ['takes over the state if its kind is reusable', ['similar'], 'B, made for A'],
])('a row that replaces another %s', async (_what, reusable, shown) => {
  const list = (key: string) => <RowList rows={[{ key, kind: 'similar' }]} renderRow={renderRow} reusable={reusable} rowHeight={300} />;
  render(list('A'));
  // A must be on screen before the swap, or there would be no component for B to take over.
  await screen.findByText('A, made for A');
  screen.rerender(list('B'));
  expect(await screen.findByText(shown)).toBeTruthy();
});
