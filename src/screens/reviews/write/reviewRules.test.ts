import { objectionTo, uploadNames } from './reviewRules';

it.each([
  ['', 0, false, 'Please add some review before continue.'],
  ['one two three four  ', 5, false, 'Please write at least 5 words before submitting'],
  ['one two\nthree four five', 0, false, 'Please add some rating before continue.'],
  ['one two\nthree four five', 1, false, undefined],
  ['', 0, true, 'Please add some rating before continue.'],
  ['', 4, true, undefined],
])('%j with %i stars, rewarded: %s', (review, rating, grantReward, objection) => expect(objectionTo(review, rating, grantReward)).toBe(objection));

it.each([
  ['a.b.PNG', false, { image: 'a.b.PNG', filename: 'review_file_7.PNG' }],
  [undefined, false, { image: 'review_file_7.jpg', filename: 'review_file_7.jpg' }],
  ['capture', true, { image: 'review_file_7.mp4', filename: 'review_file_7.mp4' }],
])('a file named %s goes up with an extension that tells what it is', (fileName, isVideo, names) =>
  expect(uploadNames({ uri: 'file:///x', fileName }, isVideo, 7)).toEqual(names),
);
