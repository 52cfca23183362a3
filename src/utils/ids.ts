type Id = string | number | null | undefined;

/** The backend sends an id now as a number, now as text. Two missing ids are not the same. */
export const isSameId = (one: Id, other: Id): boolean => one != null && String(one) === String(other);

/** `ids` is often a part of an answer, which may lack it. */
export const isAmong = (id: Id, ids: unknown): boolean => Array.isArray(ids) && ids.some((other) => isSameId(id, other));

export const holds = (records: readonly { id: Id }[], id: Id): boolean => records.some((record) => isSameId(record.id, id));
