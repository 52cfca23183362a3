/** A report's values without the missing ones. A sum that came to no number is missing too. */
export const givenValues = (values: Record<string, unknown> = {}) =>
  Object.entries(values).filter((entry): entry is [string, NonNullable<unknown>] => isGiven(entry[1]));

export const isGiven = (value: unknown): value is NonNullable<unknown> => value !== null && value !== undefined && !Number.isNaN(value);
