/*
 * Checks how a title is split around its first bold part, also with unclosed, repeated or nested
 * tags.
 */
import { titleRuns } from './slideLooks';

test.each([
  ['Plain', ['Plain', '', '']],
  ['Get <b>5%</b> back', ['Get ', '5%', ' back']],
  ['A <b>b</b> c <b>d</b> e', ['A ', 'b', ' c ']],
  ['A <b>never closed', ['A ', 'never closed', '']],
  ['A <b>b<b>c</b> d', ['A ', 'b', '']],
])('the runs of "%s"', (text, runs) => expect(titleRuns(text)).toEqual(runs));
