/*
 * Runs scripts in a copy without node_modules. The copy lies in the system's temporary folder,
 * where Node finds no packages of this project in a parent folder either, so a script that imports
 * one at its start fails before it can print its own answer.
 */
import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

test.each([
  ['test.mjs', 'No test has "nothing"'],
  ['phone.mjs', 'Say which'],
])('%s starts before any package is installed', (script, answer) => {
  const clone = mkdtempSync(join(tmpdir(), 'ruvo-'));
  try {
    for (const folder of ['scripts', 'services']) cpSync(join(__dirname, '..', folder), join(clone, folder), { recursive: true });
    for (const folder of ['src', 'demo', 'e2e', 'phones']) mkdirSync(join(clone, folder));
    expect(spawnSync(process.execPath, [join(clone, 'scripts', script), 'nothing'], { encoding: 'utf8' }).stderr).toContain(answer);
  } finally {
    rmSync(clone, { recursive: true, force: true });
  }
});
