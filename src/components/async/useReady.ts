import { useEffect, useState } from 'react';

/**
 * For a press that has to wait, and for one at a time: a second makes it forget the first. The returned function's promise resolves with `value`
 * as it is when it `isReady`. That is decided by the next render, so requests that have just begun again are waited for as well.
 */
export function useReady<Value>(isReady: boolean, value: Value): () => Promise<Value> {
  const [goOn, setGoOn] = useState<(value: Value) => void>();
  useEffect(() => {
    if (isReady) goOn?.(value);
  }, [isReady, value, goOn]);
  return () => new Promise((resolve) => setGoOn(() => resolve));
}
