import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { root } from '../tools.mjs';

/** Checks out another commit into its own folder until this process ends. Returns its `scripts/tools.mjs`. */
export async function checkOut(commit) {
  const folder = join(root, 'dist/against');
  const git = (...args) => spawnSync('git', args, { cwd: root, encoding: 'utf8' });
  const remove = () => git('worktree', 'remove', '--force', folder);

  // An earlier run that was killed has left its folder.
  remove();
  const { status, stderr } = git('worktree', 'add', '--detach', folder, commit);
  if (status !== 0) throw new Error(stderr);
  process.on('exit', remove);

  // Links to the same packages take no disk space, and only two seconds. Where they can't be linked, `install` downloads them.
  const [ours, theirs] = [root, folder].map((place) => readFileSync(join(place, 'package-lock.json'), 'utf8'));
  if (ours === theirs) spawnSync('cp', ['-al', join(root, 'node_modules'), folder]);
  // The demo shop renders each picture once, which would slow down the measurement. So it gets the finished pictures.
  const pictures = '.cache/pictures';
  [join(root, pictures), join(folder, '.cache')].forEach((place) => mkdirSync(place, { recursive: true }));
  symlinkSync(join(root, pictures), join(folder, pictures), 'junction');
  const tools = await import(pathToFileURL(join(folder, 'scripts/tools.mjs')));
  tools.install();
  return tools;
}
