import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { root } from '../tools.mjs';

/** Checks another commit out into a folder of its own until this process ends, and gives its `scripts/tools.mjs`. */
export async function checkOut(commit) {
  const folder = join(root, 'dist/against');
  const git = (...args) => spawnSync('git', args, { cwd: root, encoding: 'utf8' });
  const remove = () => git('worktree', 'remove', '--force', folder);

  // One is left when an earlier run was killed.
  remove();
  const { status, stderr } = git('worktree', 'add', '--detach', folder, commit);
  if (status !== 0) throw new Error(stderr);
  process.on('exit', remove);

  // Linked packages take no room and two seconds. Where they can't be linked, `install` fetches them.
  const [ours, theirs] = [root, folder].map((place) => readFileSync(join(place, 'package-lock.json'), 'utf8'));
  if (ours === theirs) spawnSync('cp', ['-al', join(root, 'node_modules'), folder]);
  // The demo shop paints each picture once. It would do so during the measurement.
  const pictures = '.cache/pictures';
  [join(root, pictures), join(folder, '.cache')].forEach((place) => mkdirSync(place, { recursive: true }));
  symlinkSync(join(root, pictures), join(folder, pictures), 'junction');
  const tools = await import(pathToFileURL(join(folder, 'scripts/tools.mjs')));
  tools.install();
  return tools;
}
