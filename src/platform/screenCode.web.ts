// The page runs the entry before the code that screens share, so that the loader shows sooner. What arrives on demand
// builds on both, so it is fetched once the page's own scripts have run.
type LoadFile = (path: string) => Promise<void>;
const scope = globalThis as unknown as { __loadBundleAsync: LoadFile };

const scriptsRan = new Promise<void>((go) => {
  if (document.readyState === 'complete') go();
  else document.addEventListener('DOMContentLoaded', () => go(), { once: true });
});
const loadFile = scope.__loadBundleAsync;
scope.__loadBundleAsync = (path) => scriptsRan.then(() => loadFile(path));
