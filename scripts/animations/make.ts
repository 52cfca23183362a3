/**
 * Writes the app's built-in animations to src/icons/animations.
 * Run it after a change of the art: npx tsx scripts/animations/make.ts
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Picture } from '../../src/icons/picture';
import { dataAddress, withPainter } from '../painter';
import { celebration, success } from './celebrations';
import * as couponStars from './couponStars';
import * as diwaliTab from './diwaliTab';
import { key } from './key';
import { loader } from './loader';
import * as pageLoad from './pageLoad';
import * as storesTab from './storesTab';
import * as tabs from './tabs';

/**
 * The path starts from this script's folder, so the working directory doesn't matter. The target
 * folder has to exist: writeFileSync doesn't create it.
 */
const write = (name: string, document: object) => {
  const text = `${JSON.stringify(document)}\n`;
  writeFileSync(join(__dirname, '../../src/icons/animations', `${name}.json`), text);
  console.log(name, text.length, 'bytes');
};

// Every export of the module becomes a file, so a helper exported from there would be written as
// an animation too.
for (const [name, document] of Object.entries(tabs)) write(`${name}Tab`, document);
for (const [name, document] of Object.entries({ celebration, key, loader, success })) write(name, document);

void withPainter(async ({ flat }) => {
  // `bits` is optional for each picture; one that isn't named passes undefined on to `flat`.
  const embed = async <Name extends string>(pictures: Record<Name, Picture>, bits: Partial<Record<Name, 4 | 8>> = {}) => {
    const assets = {} as Record<Name, object>;
    // Waiting for one picture at a time also adds the assets in the order of `pictures`.
    // `diwaliTab` numbers its images by that order, so painting them in parallel and storing each
    // as it finishes could mix them up.
    for (const name of Object.keys(pictures) as Name[]) {
      const { width: w, height: h } = pictures[name];
      assets[name] = { w, h, u: '', p: dataAddress('image/png', await flat(pictures[name], bits[name])), e: 1 };
    }
    return assets;
  };
  write('pageLoad', pageLoad.pageLoad(await embed(pageLoad.pictures, { ring: 8 })));
  write('couponStars', couponStars.couponStars(await embed(couponStars.pictures, { light: 8 })));
  write('diwaliTab', diwaliTab.diwaliTab(await embed(diwaliTab.pictures)));
  write('storesTab', storesTab.storesTab(await embed(storesTab.pictures)));
});
