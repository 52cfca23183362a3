type Id = string | number | null | undefined;

/** The backend sends the same id sometimes as a number and sometimes as text. Two missing ids are not the same. */
export const isSameId = (one: Id, other: Id): boolean => one != null && String(one) === String(other);

/** `ids` may come straight from an answer: anything but a list contains no id. */
export const isAmong = (id: Id, ids: unknown): boolean => Array.isArray(ids) && ids.some((other) => isSameId(id, other));

export const holds = (records: readonly { id: Id }[], id: Id): boolean => records.some((record) => isSameId(record.id, id));
