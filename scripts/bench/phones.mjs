/*
 * Exports the app for each platform with the version's own tools and adds up its Hermes bundles.
 */
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

async function bundleSize({ root, run }, platform) {
  const folder = join(root, 'dist', platform);
  const { code, output } = await run('expo', ['export', '--platform', platform, '--output-dir', folder]);
  if (code !== 0) throw new Error(output);
  const files = join(folder, '_expo/static/js', platform);
  // Only `.hbc` files directly in the folder count; the sum is turned from bytes into kB.
  return readdirSync(files).reduce((sum, file) => sum + (file.endsWith('.hbc') ? statSync(join(files, file)).size : 0), 0) / 1024;
}

export const title = 'The phones';
/**
 * The 1 means one export per version, whatever `--runs` says.
 */
export const measure = ({ compare }) =>
  compare(
    async ({ tools }) => ({
      'Android bundle (Hermes), kB': await bundleSize(tools, 'android'),
      'iOS bundle (Hermes), kB': await bundleSize(tools, 'ios'),
    }),
    1,
  );
