/** Rupees, as the server sends them. */
export type Amount = number | string | null;

/** The fields in which a record may have a product's description. */
export type Described = { body_html?: unknown; content?: unknown };

/** A list from the server, or an empty one. */
export const listOf = <Item>(list: Item[] | null | undefined): Item[] => (Array.isArray(list) ? list : []);
