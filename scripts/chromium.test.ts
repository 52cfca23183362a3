/*
 * Checks which browser each finder picks. A temporary folder of empty files is the whole PATH, so
 * the machine's own browsers can't decide the result; empty files do, because the finders only ask
 * whether a file exists.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { lightestChromium, wholeChromium } from './chromium.cjs';

afterEach(() => jest.restoreAllMocks());

test.each([
  { installed: ['chromium', 'chromium-headless-shell'], journeys: 'chromium-headless-shell', bench: 'chromium' },
  { installed: ['google-chrome'], journeys: 'google-chrome', bench: 'google-chrome' },
  { installed: ['chromium', 'chromium-headless-shell', 'mine'], chosen: 'mine', journeys: 'mine', bench: 'mine' },
])('of $installed the journeys take $journeys and the bench $bench', ({ installed, chosen, journeys, bench }) => {
  const folder = mkdtempSync(join(tmpdir(), 'ruvo-'));
  try {
    for (const name of installed) writeFileSync(join(folder, name), '');
    // Without `chosen` the setting is undefined and the path is searched; with it, both must
    // return that file.
    jest.replaceProperty(process, 'env', { ...process.env, PATH: folder, CHROMIUM_PATH: chosen && join(folder, chosen) });
    expect([lightestChromium(), wholeChromium()]).toEqual([join(folder, journeys), join(folder, bench)]);
  } finally {
    rmSync(folder, { recursive: true });
  }
});
