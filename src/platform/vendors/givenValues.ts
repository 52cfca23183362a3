/** An event's values without the missing ones. NaN counts as missing too. */
export const givenValues = (values: Record<string, unknown> = {}) =>
  Object.entries(values).filter((entry): entry is [string, NonNullable<unknown>] => isGiven(entry[1]));

export const isGiven = (value: unknown): value is NonNullable<unknown> => value !== null && value !== undefined && !Number.isNaN(value);
