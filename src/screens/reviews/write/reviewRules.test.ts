/*
 * Checks the pure rules of the review form with tables of cases: why a review can't be sent, which
 * hint is shown, and how an upload is named.
 */
import { reviewFault, hintFor, uploadNames } from './reviewRules';

// The order of the checks shows here: with neither text nor stars, the text is asked for first.
// Spaces at the end add no word, and a line break separates words as a space does.
it.each([
  ['', 0, false, 'Please add some review before continue.'],
  ['one two three four  ', 5, false, 'Please write at least 5 words before submitting'],
  ['one two\nthree four five', 0, false, 'Please add some rating before continue.'],
  ['one two\nthree four five', 1, false, undefined],
  ['', 0, true, 'Please add some rating before continue.'],
  ['', 4, true, undefined],
])('%j with %i stars, rewarded: %s', (review, rating, grantReward, fault) => expect(reviewFault(review, rating, grantReward)).toBe(fault));

/**
 * The phrase has 17 characters, so six make 102, cut to the 100 that may be kept.
 */
const FULL = 'Light and bright '.repeat(6).slice(0, 100);
// The counter starts at 80, which is 100 − 20, so 79 characters still show nothing.
it.each([
  ['', false, undefined],
  ['Lovely ring', false, 'Write at least 5 words'],
  ['Lovely ring', true, undefined],
  [FULL.slice(0, 79), false, undefined],
  [FULL.slice(0, 80), true, '80/100 characters'],
  [FULL, false, '100/100 characters'],
])('%j, rewarded: %s, shows the hint %j', (review, grantReward, text) => expect(hintFor(review, grantReward)?.text).toBe(text));

// Just the part after the last dot counts as the extension, and its case is kept. The 7 takes the
// place of the time.
it.each([
  ['a.b.PNG', false, { image: 'a.b.PNG', filename: 'review_file_7.PNG' }],
  [undefined, false, { image: 'review_file_7.jpg', filename: 'review_file_7.jpg' }],
  ['capture', true, { image: 'review_file_7.mp4', filename: 'review_file_7.mp4' }],
])('a file named %s is uploaded with an extension that fits its kind', (fileName, isVideo, names) =>
  expect(uploadNames({ uri: 'file:///x', fileName }, isVideo, 7)).toEqual(names),
);
