import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root, start } from './tools.mjs';

// TypeScript takes every import for the phone's file, so no caller is ever checked against `files.web.ts`.
// Beside the project it therefore gets one line for each such form: it must export all that the phone's does, in types that fit.

const FORM = /\.(web|ios|android)\.tsx?$/;
const exportsOf = (path) => `typeof import('@/${path.replaceAll('\\', '/')}')`;

const checks = readdirSync(join(root, 'src'), { recursive: true })
  .filter((path) => FORM.test(path))
  .map((path) => `({}) as ${exportsOf(path.replace(/\.tsx?$/, ''))} satisfies ${exportsOf(path.replace(FORM, ''))};\n`);

const folder = join(root, '.cache/types');
const project = { extends: '../../tsconfig.json', files: ['forms.ts'], compilerOptions: { incremental: true, tsBuildInfoFile: 'known.json' } };
mkdirSync(folder, { recursive: true });
writeFileSync(join(folder, 'forms.ts'), checks.join(''));
writeFileSync(join(folder, 'tsconfig.json'), JSON.stringify(project));

start('tsc', ['--noEmit', '-p', '.cache/types']).on('close', (code) => process.exit(code ?? 1));
