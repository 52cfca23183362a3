/**
 * Creates a queue for each key: work with the same key runs one after another, in the order of the calls. Other keys
 * don't wait, and work that fails doesn't stop the next.
 */
export function queuesByKey<Key>() {
  const last = new Map<Key, Promise<unknown>>();
  return function enqueue<Result>(key: Key, work: () => Result | Promise<Result>): Promise<Result> {
    const done = Promise.resolve(last.get(key)).then(work);
    const over = done
      .catch(() => undefined)
      .then(() => {
        if (last.get(key) === over) last.delete(key);
      });
    last.set(key, over);
    return done;
  };
}
