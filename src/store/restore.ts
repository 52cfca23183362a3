import { parseJson } from '@/utils/json';

type Fields = Record<string, unknown>;

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'null' : typeof value);

/** An initial value that is empty says nothing about the kind of what may follow it. */
const fits = (saved: unknown, initial: unknown) =>
  saved !== undefined && (initial === null || initial === '' || kindOf(saved) === kindOf(initial));

/** A saved slice with every field of its initial value: what is missing or of another kind is taken from there. */
function mended(saved: unknown, initial: unknown): unknown {
  if (!fits(saved, initial)) return initial;
  if (kindOf(initial) !== 'object') return saved;
  const fields = Object.entries(initial as Fields);
  return Object.fromEntries(
    fields.map(([name, value]) => [name, fits((saved as Fields)[name], value) ? (saved as Fields)[name] : value]),
  );
}

/** The state as it was saved: JSON text that holds each slice as JSON text again. */
export function restoredState<State extends object>(text: string | null, initial: State): State {
  const saved = parseJson<Fields>(text);
  const slice = (name: string) => {
    const sliceText = saved?.[name];
    return typeof sliceText === 'string' ? (parseJson(sliceText) ?? undefined) : undefined;
  };
  return Object.fromEntries(Object.entries(initial).map(([name, value]) => [name, mended(slice(name), value)])) as State;
}
