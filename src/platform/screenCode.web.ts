// In the release build, a screen's code needs other files, which several screens share. `scripts/sharedCode.cjs` lists them in
// the page. They are downloaded at the same time, but run one after the other.
type LoadFile = (path: string) => Promise<void>;
const scope = globalThis as unknown as { __loadBundleAsync: LoadFile; screenFiles?: Record<string, string[]> };

const downloads = new Map<string, Promise<unknown>>();

/** Downloads a file into the browser's cache, from which it is then run. After a failure it is downloaded again the next time. */
function download(path: string): Promise<unknown> {
  const file = downloads.get(path) ?? fetch(path).then((answer) => answer.blob());
  downloads.set(path, file);
  file.catch(() => downloads.delete(path));
  return file;
}

const loadFile = scope.__loadBundleAsync;
scope.__loadBundleAsync = async (path) => {
  const files = scope.screenFiles?.[path];
  if (!files) return loadFile(path);
  await Promise.all(files.map(download));
  for (const file of files) await loadFile(file);
};
