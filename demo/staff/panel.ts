import type { Reply } from '../http';

/** A text box, which may offer `suggestions`; with `choices`, a list to pick from. */
export type Field = { name: string; label: string; choices?: () => string[]; suggestions?: () => string[] };

export type Action = {
  button: string;
  fields?: Field[];
  /** Gets a text for each field, "" for an empty one. The page shows the message of its `ok` or `refuse`. */
  run: (values: Record<string, string>) => Reply<unknown>;
};

/** A text or a link. */
export type Cell = string | number | { link: string };

/** One box of the shop's page: a table and some actions. Its texts are plain text, which the page escapes. */
export type Panel = {
  title: string;
  note?: string;
  table?: { columns: string[]; rows: () => Cell[][] };
  actions?: Record<string, Action>;
};
