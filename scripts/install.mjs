// `npm ci` prints nothing for a minute, so this script prints its progress.
import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * The path is relative, so the script has to run in the project's root.
 */
const { packages } = JSON.parse(readFileSync('package-lock.json', 'utf8'));
/**
 * Leaves out the project's own entry and the optional packages: npm skips those made for other
 * platforms, and the count would never reach its total.
 */
const wanted = Object.keys(packages).filter((folder) => folder && !packages[folder].optional);
const began = Date.now();
const seconds = () => Math.round((Date.now() - began) / 1000);

console.log(`Installing ${wanted.length} packages. This is needed once and takes about a minute.`);
const ticker = setInterval(() => {
  const here = wanted.filter((folder) => existsSync(join(folder, 'package.json'))).length;
  console.log(`  ${here} of ${wanted.length} (${seconds()} s)`);
}, 5000);

// On Windows npm is a command script, which needs a shell.
spawn('npm', ['ci', '--no-audit', '--no-fund', '--no-progress', '--loglevel=error'], { stdio: 'inherit', shell: process.platform === 'win32' }).on(
  'close',
  (code) => {
    clearInterval(ticker);
    // The code is null if a signal ended npm; that counts as a failure.
    process.exitCode = code ?? 1;
  },
);
