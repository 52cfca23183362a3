/*
 * Chooses test files by the words on the command line, then runs two chains at the same time. One
 * builds the app and drives it in a browser; the other checks types, compiler, lint and units and,
 * on a whole run, the native projects and bundles. Both send their work through `step`, which
 * collects failed steps in `failures`, while the test runners add to `count`. The report and the
 * exit code read these two only after both chains have ended.
 */
import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { buildIfChanged } from './builds.mjs';
import { lightestChromium } from './chromium.cjs';
import { addGallery, buildForBrowser, buildGallery, freePort, install, root, run, runScript } from './tools.mjs';

// `npm test -- cart wishlist` runs only the tests with one of these words in their path, and the checks that read all code.
const words = process.argv.slice(2).map((word) => word.toLowerCase());
const isWhole = words.length === 0;

/**
 * Gives paths from the root with forward slashes on every system. The folder is part of the path,
 * so the word `demo` selects all tests in `demo`.
 */
const testsIn = (folder) =>
  readdirSync(join(root, folder), { recursive: true })
    .map((path) => `${folder}/${path.replaceAll('\\', '/')}`)
    .filter((path) => /\.(test|spec)\.tsx?$/.test(path) && (isWhole || words.some((word) => path.toLowerCase().includes(word))));
// Those in `phones` run twice, as iOS and as Android.
const unitFiles = ['src', 'demo', 'scripts', 'phones', 'phones'].flatMap(testsIn);
const journeyFiles = testsIn('e2e');
if (unitFiles.length + journeyFiles.length === 0) {
  console.error(`No test has "${words.join('" or "')}" in its path.`);
  process.exit(1);
}

const browser = journeyFiles.length > 0 && lightestChromium();
install();
// Imported only now, as it needs the installed packages.
const { nativeProjects, phoneBundles } = await import('./phoneProof.mjs');
const results = join(root, 'test-results');
// Without this, a report left by an earlier run could be read as the result of this one.
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });

/** After this long without output, the run prints what it is doing. */
const SILENCE_MS = 20_000;

const count = { passed: 0, failed: 0 };
const failures = [];

/** The running steps, each with its progress if that is known. */
const running = new Map();
const printProgress = () => console.log(`  still running: ${[...running].map(([title, progress]) => title + progress).join(', ')}`);
const silence = setInterval(printProgress, SILENCE_MS);

/**
 * `work` must resolve with `code` and `output`. A failing code doesn't throw: it is recorded, and
 * the caller gets `false`. Titles are the keys of `running`, so steps that run together need
 * different ones.
 */
async function step(title, work) {
  const began = Date.now();
  running.set(title, '');
  const { code, output, isUnchanged } = await work((done, all) => running.set(title, ` (${done} of ${all})`));
  running.delete(title);
  const took = isUnchanged ? 'unchanged' : `${((Date.now() - began) / 1000).toFixed(1)} s`;
  console.log(`${code === 0 ? '✓' : '✗'} ${title} (${took})`);
  // Starts the wait again, so the reminder comes 20 seconds after this line at the earliest.
  silence.refresh();
  if (code !== 0) failures.push({ title, output });
  return code === 0;
}

/**
 * `line` needs the `g` flag, or `match` would return one match with its groups and the length
 * would count those.
 */
const timesIn = (output, line) => output.match(line)?.length ?? 0;

async function unitTests(onProgress) {
  const report = join(results, 'unit.json');
  const chosen = isWhole ? [] : ['--runTestsByPath', ...unitFiles];
  const result = await run('jest', ['--silent', '--json', `--outputFile=${report}`, '--maxWorkers=50%', ...chosen], {}, root, (output) =>
    onProgress(timesIn(output, /^(PASS|FAIL) /gm), unitFiles.length),
  );
  const { numPassedTests, numFailedTests, numFailedTestSuites } = JSON.parse(readFileSync(report, 'utf8'));
  count.passed += numPassedTests;
  // A suite that can't even load has no failed tests, so failed suites count instead: 0 tests and
  // 2 suites give 2, but 3 tests in 1 suite give 3.
  count.failed += numFailedTests || numFailedTestSuites;
  return result;
}

async function journeys(app, onProgress) {
  const report = join(results, 'journeys.json');
  const settings = { CHROMIUM_PATH: browser, E2E_APP: app, E2E_PORT: String(await freePort()), PLAYWRIGHT_JSON_OUTPUT_NAME: report };
  const result = await run('playwright', ['test', '--reporter=list,json', ...(isWhole ? [] : journeyFiles)], settings, root, (output) => {
    const [, all] = /^Running (\d+) test/m.exec(output) ?? [];
    if (all) onProgress(timesIn(output, /^ +\S+ +\d+ .*\.spec\.ts:/gm), all);
  });
  const { stats } = JSON.parse(readFileSync(report, 'utf8'));
  // A flaky test failed at first and passed when it was retried.
  count.passed += stats.expected + stats.flaky;
  count.failed += stats.unexpected;
  return result;
}

async function testInBrowser() {
  if (journeyFiles.length === 0) return;
  const [app, gallery] = [join(root, 'dist/web'), join(root, 'dist/gallery')];
  const needsGallery = journeyFiles.some((file) => readFileSync(join(root, file), 'utf8').includes('gallery.html'));
  const built = await Promise.all([
    step('browser bundle', () => buildIfChanged(app, buildForBrowser)),
    !needsGallery || step('gallery', () => buildIfChanged(gallery, buildGallery)),
  ]);
  // A gallery that isn't needed stands as `true` in this list, so only a failed build ends the
  // chain here.
  if (!built.every(Boolean)) return;
  if (needsGallery) addGallery(gallery, app);
  await step('journeys in Chromium', (onProgress) => journeys(app, onProgress));
}

async function testCode() {
  await Promise.all([
    step('types', () => runScript('types.mjs')),
    step('React Compiler skips nothing', () => runScript('compiler.mjs')),
    step('formatting and lint', () => runScript('lint.mjs')),
    unitFiles.length > 0 && step('unit tests', unitTests),
  ]);
  if (!isWhole) return;
  for (const [keys, hasKeys] of [
    ['without keys', false],
    ['with made-up keys', true],
  ]) {
    await step(`Android and iOS projects ${keys}`, () => nativeProjects(hasKeys));
    await step(`Android and iOS bundles ${keys}`, () => phoneBundles(hasKeys));
  }
}

await Promise.all([testInBrowser(), testCode()]);
clearInterval(silence);

for (const { title, output } of failures) console.log(`\n── ${title} ──\n${output.slice(-8000)}`);
// A failed step such as lint has no test count. With no failed test and one failed step this
// prints 1; with three failed tests in one step, 3.
console.log(`\n${count.passed} passed, ${Math.max(count.failed, failures.length)} failed`);
process.exit(failures.length ? 1 : 0);
