/*
 * Checks the steps at which the percentage changes: four filled fields give 40, five and nine give
 * 60, ten give none.
 */
import { getProfileProgress } from './profileProgress';

/**
 * Both names count as one field, so this is four.
 */
const FOUR = 'first_name last_name email phone gender';
const NINE = 'last_name email phone gender dob anniversary_date second_occasion second_occasion_date surprise_list';

test.each([
  [FOUR, 40],
  [`${FOUR} dob`, 60],
  [NINE, 60],
  [`${NINE} dp`, undefined],
])('a profile with %s shows %s', (fields, shown) => {
  const profile = Object.fromEntries(fields.split(' ').map((field) => [field, 'given']));
  expect(getProfileProgress(profile)?.percentage).toBe(shown);
});
