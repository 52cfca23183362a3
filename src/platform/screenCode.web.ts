// In the release build a screen's file builds on parts of the code that screens share; the page tells which
// (`scripts/sharedCode.cjs`). All travel side by side, and each runs once those before it have.
type LoadFile = (path: string) => Promise<void>;
const scope = globalThis as unknown as { __loadBundleAsync: LoadFile; screenFiles?: Record<string, string[]> };

const fetched = new Map<string, Promise<unknown>>();

/** Into the browser's cache, where the script then finds it. A file that failed to come is asked for again the next time. */
function fetchOnce(path: string): Promise<unknown> {
  const file = fetched.get(path) ?? fetch(path).then((answer) => answer.blob());
  fetched.set(path, file);
  file.catch(() => fetched.delete(path));
  return file;
}

const loadFile = scope.__loadBundleAsync;
scope.__loadBundleAsync = async (path) => {
  const files = scope.screenFiles?.[path];
  if (!files) return loadFile(path);
  await Promise.all(files.map(fetchOnce));
  for (const file of files) await loadFile(file);
};
