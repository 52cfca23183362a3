import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from '../tools.mjs';
import { kB, print } from './figures.mjs';

async function bundleSize(platform) {
  const folder = join(root, 'dist', platform);
  const { code, output } = await run('expo', ['export', '--platform', platform, '--output-dir', folder]);
  if (code !== 0) throw new Error(output);
  const files = join(folder, '_expo/static/js', platform);
  return readdirSync(files).reduce((sum, file) => sum + (file.endsWith('.hbc') ? statSync(join(files, file)).size : 0), 0);
}

export const title = 'The phones';

export async function measure() {
  print('Android bundle (Hermes)', kB(await bundleSize('android')));
  print('iOS bundle (Hermes)', kB(await bundleSize('ios')));
}
