/**
 * Lets work that shares a key run one after the other, in the order it was asked for. Other keys don't wait, and a
 * failure holds up nobody.
 */
export function takeTurns<Key>() {
  const last = new Map<Key, Promise<unknown>>();
  return function inTurn<Result>(key: Key, work: () => Result | Promise<Result>): Promise<Result> {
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
