import { useEffect, useEffectEvent, useState } from 'react';

const loadedFiles = new WeakMap<object, unknown>();

/**
 * Loads a file of the app's code when it is first needed; undefined until it has loaded. Define `load` outside the
 * component, as the file is remembered by that function. After a failure the file is loaded again the next time it is needed.
 */
export function useCode<File>(load: () => Promise<File>, isNeeded: boolean, onFailure?: () => void): File | undefined {
  const [file, setFile] = useState(() => loadedFiles.get(load) as File | undefined);
  const fail = useEffectEvent(() => onFailure?.());
  useEffect(() => {
    if (!isNeeded || file) return;
    let isWanted = true;
    load().then(
      (loaded) => {
        loadedFiles.set(load, loaded);
        if (isWanted) setFile(loaded);
      },
      () => isWanted && fail(),
    );
    return () => void (isWanted = false);
  }, [load, isNeeded, file]);
  return file;
}
