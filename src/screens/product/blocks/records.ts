/** Rupees, as the server sends them. */
export type Amount = number | string | null;

/** Where a product's description may stand. */
export type Described = { body_html?: unknown; content?: unknown };

/** A list of the server's, or none. */
export const listOf = <Item>(list: Item[] | null | undefined): Item[] => (Array.isArray(list) ? list : []);
