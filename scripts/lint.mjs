// Checks formatting, lint rules and import circles. Prints only what is wrong; `npm run lint -- --fix` corrects what it can.
import { run } from './tools.mjs';

const isFixing = process.argv.includes('--fix');

const prettier = [
  '.',
  isFixing ? '--write' : '--check',
  '--log-level=warn',
  '--cache',
  '--cache-strategy=content',
  '--cache-location=.cache/prettier',
];
const eslint = ['.', '--max-warnings=0', '--cache', '--cache-strategy=content', '--cache-location=.cache/eslint', ...(isFixing ? ['--fix'] : [])];
// ESLint has a rule for circles too, but takes minutes for what takes this program a moment.
const oxlint = ['.', '--import-plugin', '--allow=all', '--deny=import/no-cycle', '--disable-nested-config'];

const checks = [() => run('eslint', eslint), () => run('prettier', prettier), () => run('oxlint', oxlint)];
const results = [];
// Two programs that correct the same file at once would overwrite each other.
if (isFixing) for (const check of checks) results.push(await check());
else results.push(...(await Promise.all(checks.map((check) => check()))));

const faults = results.filter(({ code }) => code !== 0);
for (const { output } of faults) console.error(output.trim());
if (faults.length && !isFixing) console.error('\n`npm run lint -- --fix` corrects formatting and the order of imports.');
process.exitCode = faults.length ? 1 : 0;
