import { useEffect, useEffectEvent, useState } from 'react';

const fetched = new WeakMap<object, unknown>();

/**
 * A file of the app that is fetched when it is first needed; nothing until it has come. `load` stands outside the component.
 * A file that failed to come is asked for again the next time it is needed.
 */
export function useCode<File>(load: () => Promise<File>, isNeeded: boolean, onFailure?: () => void): File | undefined {
  const [file, setFile] = useState(() => fetched.get(load) as File | undefined);
  const fail = useEffectEvent(() => onFailure?.());
  useEffect(() => {
    if (!isNeeded || file) return;
    let isWanted = true;
    load().then(
      (come) => {
        fetched.set(load, come);
        if (isWanted) setFile(come);
      },
      () => isWanted && fail(),
    );
    return () => void (isWanted = false);
  }, [load, isNeeded, file]);
  return file;
}
