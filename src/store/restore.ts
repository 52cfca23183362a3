import { parseJson } from '@/utils/json';

type Fields = Record<string, unknown>;

const typeOf = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'null' : typeof value);

/** Whether a saved value has the type of the initial one. If the initial value is empty, any type will do. */
const fits = (saved: unknown, initial: unknown) => saved !== undefined && (initial === null || initial === '' || typeOf(saved) === typeOf(initial));

/** A saved slice. Fields that are missing or have a wrong type get their initial value. */
function completed(saved: unknown, initial: unknown): unknown {
  if (!fits(saved, initial)) return initial;
  if (typeOf(initial) !== 'object') return saved;
  const fields = Object.entries(initial as Fields);
  return Object.fromEntries(fields.map(([name, value]) => [name, fits((saved as Fields)[name], value) ? (saved as Fields)[name] : value]));
}

/** Reads the saved state, which is a JSON object with each slice as JSON text. */
export function restoredState<State extends object>(text: string | null, initial: State): State {
  const saved = parseJson<Fields>(text);
  const slice = (name: string) => {
    const sliceText = saved?.[name];
    return typeof sliceText === 'string' ? (parseJson(sliceText) ?? undefined) : undefined;
  };
  return Object.fromEntries(Object.entries(initial).map(([name, value]) => [name, completed(slice(name), value)])) as State;
}
