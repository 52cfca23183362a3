import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { root } from './tools.mjs';

/** Files that no bundle contains. Any other change causes a new build, because a needless build does less harm than a stale one. */
const APART = /^(\.(git|cache|expo|ci)|node_modules|dist|coverage|test-results|playwright-report|android|ios|demo|docs|e2e)$|\.(md|log|test\.tsx?)$/;

function sourcesIn(folder = '') {
  return readdirSync(join(root, folder), { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    if (APART.test(path)) return [];
    return entry.isDirectory() ? sourcesIn(path) : [path];
  });
}

/** A hash of all sources and settings. The lock file stands for the installed packages. */
function fingerprint() {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_'));
  const hash = createHash('sha256').update(JSON.stringify(settings.sort()));
  for (const path of sourcesIn().sort()) hash.update(`\0${path}\0`).update(readFileSync(join(root, path)));
  return hash.digest('hex');
}

/** Builds into a folder, unless it already holds a build of the same sources. Any other export empties the folder, its stamp too. */
export async function buildIfChanged(folder, build) {
  const stamp = join(folder, `.${basename(folder)}-sources`);
  const sources = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === sources) return { code: 0, output: '', isUnchanged: true };
  rmSync(stamp, { force: true });
  const result = await build(folder);
  // No stamp if a source changed during the build: the bundle may lack the change.
  if (result.code === 0 && fingerprint() === sources) writeFileSync(stamp, sources);
  return result;
}
