import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { buildIfChanged } from './builds.mjs';
import { addGallery, buildForBrowser, buildGallery, chromium, freePort, install, root, run, runScript } from './tools.mjs';

// `npm test -- cart wishlist` runs only the tests with one of these words in their path.
const words = process.argv.slice(2).map((word) => word.toLowerCase());
const isWhole = words.length === 0;

const testsIn = (folder) =>
  readdirSync(join(root, folder), { recursive: true })
    .map((path) => `${folder}/${path.replaceAll('\\', '/')}`)
    .filter((path) => /\.(test|spec)\.tsx?$/.test(path) && (isWhole || words.some((word) => path.toLowerCase().includes(word))));
const unitFiles = ['src', 'demo'].flatMap(testsIn);
const journeyFiles = testsIn('e2e');
if (unitFiles.length + journeyFiles.length === 0) {
  console.error(`No test has "${words.join('" or "')}" in its path.`);
  process.exit(1);
}

install();
// Only now: it loads packages.
const { nativeProjects, phoneBundles } = await import('./phoneProof.mjs');
const browser = journeyFiles.length > 0 && chromium();
const results = join(root, 'test-results');
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });

const count = { passed: 0, failed: 0 };
const failures = [];

async function step(title, work) {
  const began = Date.now();
  const { code, output, isUnchanged } = await work();
  const took = isUnchanged ? 'unchanged' : `${((Date.now() - began) / 1000).toFixed(1)} s`;
  console.log(`${code === 0 ? '✓' : '✗'} ${title} (${took})`);
  if (code !== 0) failures.push({ title, output });
  return code === 0;
}

async function unitTests() {
  const report = join(results, 'unit.json');
  const chosen = isWhole ? [] : ['--runTestsByPath', ...unitFiles];
  const result = await run('jest', ['--silent', '--json', `--outputFile=${report}`, '--maxWorkers=50%', ...chosen]);
  const { numPassedTests, numFailedTests, numFailedTestSuites } = JSON.parse(readFileSync(report, 'utf8'));
  count.passed += numPassedTests;
  count.failed += numFailedTests || numFailedTestSuites;
  return result;
}

async function journeys(app) {
  const report = join(results, 'journeys.json');
  const result = await run('playwright', ['test', '--reporter=list,json', ...(isWhole ? [] : journeyFiles)], {
    CHROMIUM_PATH: browser,
    E2E_APP: app,
    E2E_PORT: String(await freePort()),
    PLAYWRIGHT_JSON_OUTPUT_NAME: report,
  });
  const { stats } = JSON.parse(readFileSync(report, 'utf8'));
  count.passed += stats.expected + stats.flaky;
  count.failed += stats.unexpected;
  return result;
}

async function browserRoad() {
  if (journeyFiles.length === 0) return;
  const [app, gallery] = [join(root, 'dist/web'), join(root, 'dist/gallery')];
  const needsGallery = journeyFiles.some((file) => readFileSync(join(root, file), 'utf8').includes('gallery.html'));
  const built = await Promise.all([
    step('browser bundle', () => buildIfChanged(app, buildForBrowser)),
    !needsGallery || step('gallery', () => buildIfChanged(gallery, buildGallery)),
  ]);
  if (!built.every(Boolean)) return;
  if (needsGallery) addGallery(gallery, app);
  await step('journeys in Chromium', () => journeys(app));
}

async function wholeProject() {
  await Promise.all([
    step('types', () => runScript('types.mjs')),
    step('React Compiler skips nothing', () => runScript('compiler.mjs')),
    step('lint', () => run('eslint', ['.', '--quiet', '--cache', '--cache-strategy', 'content', '--cache-location', '.cache/eslint'])),
    step('unit tests', unitTests),
  ]);
  for (const [keys, hasKeys] of [['without keys', false], ['with made-up keys', true]]) {
    await step(`Android and iOS projects ${keys}`, () => nativeProjects(hasKeys));
    await step(`Android and iOS bundles ${keys}`, () => phoneBundles(hasKeys));
  }
}

await Promise.all([browserRoad(), isWhole ? wholeProject() : unitFiles.length > 0 && step('unit tests', unitTests)]);

for (const { title, output } of failures) console.log(`\n── ${title} ──\n${output.slice(-8000)}`);
console.log(`\n${count.passed} passed, ${Math.max(count.failed, failures.length)} failed`);
process.exit(failures.length ? 1 : 0);
