/*
 * Checks the order and the limit of the slides by their ids, joined with spaces.
 */
import { slidesOf } from './slides';

/**
 * `pictures(3, 1)` gives the ids p3 and p1, so each id shows the position that it is sorted by.
 */
const pictures = (...positions: number[]) => positions.map((position) => ({ id: `p${position}`, position }));
const films = (...ids: string[]) => ids.map((id) => ({ id }));

it.each([
  ['films follow the first picture', slidesOf(pictures(3, 1, 2), films('a', 'b')), 'p1 a b p2 p3'],
  ['five at most', slidesOf(pictures(7, 6, 5, 4, 3, 2, 1), []), 'p1 p2 p3 p4 p5'],
  ['a film alone', slidesOf([], films('a')), 'a'],
  ['a personalised page keeps its order', slidesOf(pictures(3, 1), films('a'), true), 'p3 a p1'],
])('%s', (_, slides, expected) => expect(slides.map(({ id }) => id).join(' ')).toBe(expected));
