import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { addGallery, buildForBrowser, buildGallery, chromium, freePort, install, root, run } from './tools.mjs';

install();
const browser = chromium();
const results = join(root, 'test-results');
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });

const count = { passed: 0, failed: 0 };
const failures = [];

async function step(title, work) {
  const began = Date.now();
  const { code, output } = await work();
  console.log(`${code === 0 ? '✓' : '✗'} ${title} (${((Date.now() - began) / 1000).toFixed(1)} s)`);
  if (code !== 0) failures.push({ title, output });
  return code === 0;
}

async function unitTests() {
  const report = join(results, 'unit.json');
  const result = await run('jest', ['--silent', '--json', `--outputFile=${report}`, '--maxWorkers=50%']);
  const { numPassedTests, numFailedTests, numFailedTestSuites } = JSON.parse(readFileSync(report, 'utf8'));
  count.passed += numPassedTests;
  count.failed += numFailedTests || numFailedTestSuites;
  return result;
}

async function journeys(app) {
  const report = join(results, 'journeys.json');
  const result = await run('playwright', ['test', '--reporter=list,json'], {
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

/** A phone bundle that wasn't compiled would start slowly without anyone noticing. */
function checkHermes(folder, platform, result) {
  const code = join(folder, '_expo/static/js', platform);
  const compiled = result.code === 0 && readdirSync(code).some((file) => file.endsWith('.hbc'));
  return compiled ? result : { code: 1, output: `${result.output}\nNo Hermes bundle was written.` };
}

async function phoneBundle(platform) {
  const folder = join(root, 'dist', platform);
  return checkHermes(folder, platform, await run('expo', ['export', '--platform', platform, '--output-dir', folder]));
}

const app = join(root, 'dist/web');
const gallery = join(root, 'dist/gallery');
const browserRoad = Promise.all([step('browser bundle', () => buildForBrowser(app)), step('gallery', () => buildGallery(gallery))]).then((built) => {
  if (!built.every(Boolean)) return false;
  addGallery(gallery, app);
  return step('journeys in Chromium', () => journeys(app));
});
await Promise.all([
  browserRoad,
  step('types', () => run('tsc', ['--noEmit', '-p', '.'])),
  step('lint', () => run('eslint', ['.', '--quiet', '--cache', '--cache-location', '.cache/eslint'])),
  step('unit tests', unitTests),
]);
await step('Android bundle', () => phoneBundle('android'));
await step('iOS bundle', () => phoneBundle('ios'));

for (const { title, output } of failures) console.log(`\n── ${title} ──\n${output.slice(-8000)}`);
console.log(`\n${count.passed} passed, ${Math.max(count.failed, failures.length)} failed`);
process.exit(failures.length ? 1 : 0);
