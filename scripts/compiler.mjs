// React Compiler silently skips components and hooks that it can't analyse. This script lists them and fails.
// node scripts/compiler.mjs [file …]: the given files, or all of src/.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join, relative, resolve } from 'node:path';
import { root } from './tools.mjs';

/**
 * An ES module has no `require` of its own; it is needed here to load Babel and the compiler, and
 * to read the compiler's package.json.
 */
const require = createRequire(import.meta.url);

const ADVICE = `React Compiler skips these functions, so they and all that they contain render again every time. The usual solutions:
  try with finally, or with ?: ?. ?? && || or throw inside   move it to a plain function outside, or use .catch() and .finally()
  a default such as (a = b.c) or (a = <View />)               write a ?? b.c in the body
  ??= ||= &&=, or count++ inside a callback                   write the assignment out
  a computed key such as { [a ?? b]: c }                      give the key a const first
  a prop or variable called useSomething                      rename it, or call it from a plain function outside
  eslint-disable of a react-hooks rule                        list the dependencies, or use useEffectEvent
  ref.current, or a change to a prop, while rendering         do it in a handler or an effect, or keep it in state`;

/**
 * Expects a path relative to the root: src/a/b.tsx passes, src/a/b.test.tsx and src/a/b.d.ts
 * don't.
 */
const isAppCode = (file) => /^src[\\/].*\.tsx?$/.test(file) && !/\.(test|d)\.tsx?$/.test(file);

/**
 * Compiles a file only for the compiler's messages: `code: false` drops the result, and the
 * threshold 'none' lets the compiler log a function and go on instead of throwing. The set merges
 * equal messages about the same line.
 */
function skipsIn(file, code) {
  const skips = new Set();
  const logEvent = (_, { kind, fnLoc, detail, data }) => {
    if (kind !== 'CompileError' && kind !== 'PipelineError') return;
    // Prefers the place of the cause, which a detail gives by a method or as `loc`, and falls back
    // on the start of the function.
    const line = (detail?.primaryLocation?.() ?? detail?.loc)?.start?.line ?? fnLoc?.start.line;
    skips.add(`${file}:${line}  ${detail?.reason ?? data}`);
  };
  require('@babel/core').transformSync(code, {
    filename: join(root, file),
    configFile: false,
    babelrc: false,
    code: false,
    parserOpts: { plugins: file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'] },
    plugins: [[require('babel-plugin-react-compiler'), { target: '19', panicThreshold: 'none', logger: { logEvent } }]],
  });
  return [...skips];
}

// The cache: an empty file for each source text that passed, named after a hash of the text, the compiler's version and this script.
const passed = join(root, '.cache/compiler');
/**
 * Part of the name of each mark, so a new compiler or any edit of this script, the advice
 * included, has all files checked again.
 */
const checker = require('babel-plugin-react-compiler/package.json').version + readFileSync(new URL(import.meta.url), 'utf8');
mkdirSync(passed, { recursive: true });

function check(file) {
  const code = readFileSync(join(root, file), 'utf8');
  // The path isn't hashed, so a file that is only moved keeps its mark.
  const mark = join(passed, createHash('sha1').update(checker).update(code).digest('hex'));
  if (existsSync(mark)) return [];
  const skips = skipsIn(file, code);
  // A file with skips gets no mark, so it is reported at every run until it is corrected.
  if (!skips.length) writeFileSync(mark, '');
  return skips;
}

/**
 * Arguments count from the current folder, but `isAppCode` and `check` need paths from the root.
 */
const given = process.argv.slice(2).map((file) => relative(root, resolve(file)));
const files = given.length ? given : readdirSync(join(root, 'src'), { recursive: true }).map((file) => join('src', file));
const skips = files.filter(isAppCode).flatMap(check);
if (skips.length) {
  console.error(`${skips.join('\n')}\n\n${ADVICE}`);
  process.exitCode = 1;
}
