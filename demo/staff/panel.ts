import type { Reply } from '../http';

/** A text box, which may offer `suggestions`; with `choices`, a list to pick from. */
export type Field = { name: string; label: string; choices?: () => string[]; suggestions?: () => string[] };

export type Action = {
  button: string;
  fields?: Field[];
  /** Gets a text for each field, "" for one left out. The message of its `ok` or `refuse` is shown on the page. */
  run: (values: Record<string, string>) => Reply<unknown>;
};

/** A text, or an address that can be followed. */
export type Cell = string | number | { link: string };

/** One box of the shop's page: how things stand, and what can be done about them. All its texts are plain: the page escapes them. */
export type Panel = {
  title: string;
  note?: string;
  table?: { columns: string[]; rows: () => Cell[][] };
  actions?: Record<string, Action>;
};
