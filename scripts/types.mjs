import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root, start } from './tools.mjs';

// TypeScript resolves every import to the phone's file, so callers are never checked against a file such as `files.web.ts`.
// So this script generates one check for each of those files: it must export all that the phone's does, with matching types.

const VARIANT = /\.(web|ios|android)\.tsx?$/;
const exportsOf = (path) => `typeof import('@/${path.replaceAll('\\', '/')}')`;

const checks = readdirSync(join(root, 'src'), { recursive: true })
  .filter((path) => VARIANT.test(path))
  .map((path) => `({}) as ${exportsOf(path.replace(/\.tsx?$/, ''))} satisfies ${exportsOf(path.replace(VARIANT, ''))};\n`);

const folder = join(root, '.cache/types');
const project = { extends: '../../tsconfig.json', files: ['forms.ts'], compilerOptions: { incremental: true, tsBuildInfoFile: 'known.json' } };
mkdirSync(folder, { recursive: true });
writeFileSync(join(folder, 'forms.ts'), checks.join(''));
writeFileSync(join(folder, 'tsconfig.json'), JSON.stringify(project));

start('tsc', ['--noEmit', '-p', '.cache/types']).on('close', (code) => process.exit(code ?? 1));
