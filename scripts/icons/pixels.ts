/**
 * Paints the few icon parts that are stored as pixels, each into a file of src/icons/library/pixels.
 * Run it after a change of the art: npx tsx scripts/icons/pixels.ts
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { initial } from '../../src/icons/brand';
import { rupee } from '../../src/icons/figures';
import type { Picture } from '../../src/icons/picture';
import { box, disc, line, moved, solid, sparkle } from '../../src/icons/shapes';
import { dataAddress, withPainter } from '../painter';

/**
 * Each key names both a file and the constant in it, so it has to be a valid identifier; after a
 * renaming the old file stays behind. In the coin, the dark disc lies 0.6 lower than the light one
 * of the same size and shows as a thin edge below it. The second loop of the gift's bow is the
 * first one mirrored: x becomes 980 − x, which turns it about 490, the middle of the box.
 */
const art: Record<string, Picture> = {
  brownCoin: {
    width: 56,
    height: 56,
    body: [
      disc([28, 28], 28, '#742'),
      disc([28, 28], 25.5, '#C84'),
      disc([28, 28.6], 20.5, '#742'),
      disc([28, 28], 20.5, '#FC8'),
      initial({ left: 18.5, top: 17, width: 19.5, height: 22.5 }, '#742'),
    ].join(''),
  },
  wallet: {
    width: 400,
    height: 400,
    body: [
      box([0, 0, 400, 400], '#06B'),
      box([95, 105, 190, 60, 24], '#FC3'),
      box([85, 130, 220, 160, 30], 'white'),
      box([225, 180, 105, 60, 30], '#FC3'),
      disc([258, 210], 13, '#06B'),
    ].join(''),
  },
  payLater: {
    width: 300,
    height: 300,
    body: [
      box([0, 0, 300, 300], '#0AA'),
      line('M236.7 165.3A88 88 0 1 1 217.4 93.4', 20, 'white'),
      solid('M243 70L249 132 190 115z', 'white'),
      rupee({ left: 125, top: 105, width: 55, height: 88 }, 'white'),
    ].join(''),
  },
  gift: {
    width: 1200,
    height: 1200,
    body: [
      box([110, 480, 760, 540, 50], '#E68'),
      box([110, 480, 760, 130], '#C46'),
      box([405, 480, 170, 540], '#FC5'),
      box([405, 480, 170, 130], '#D93'),
      box([50, 380, 880, 190, 44], '#F8A'),
      box([385, 380, 210, 190], '#FD7'),
      ...['', 'translate(980) scale(-1 1)'].map((side) =>
        moved(
          side,
          solid(
            'M490 385C370 385 140 375 140 230 140 100 310 70 400 180 450 240 480 320 490 385zM470 342C440 280 410 220 360 190 310 160 240 170 240 240 240 310 360 336 470 342z',
            '#FC5',
          ),
        ),
      ),
      box([425, 295, 130, 105, 48], '#D93'),
      solid(sparkle([70, 200], 75), '#FC5'),
      disc([215, 70], 24, '#E68'),
      disc([790, 60], 24, '#F8A'),
    ].join(''),
  },
};

void withPainter(async (painter) => {
  // Of these only the coin, 56 wide, is painted soft. The others go through the palette of 16
  // colours, and the painter throws if a picture has more. The gift needs seven: the six that it
  // names and the transparent ground.
  for (const [name, picture] of Object.entries(art)) {
    // Small art needs soft edges; on large art they would only cost bytes.
    const png = await (picture.width < 100 ? painter.soft(picture, 'image/png') : painter.flat(picture));
    // A complete module with the picture as a data address, so the app needs no separate image
    // file for it.
    const text = `// Made by scripts/icons/pixels.ts, which holds the art.\nexport const ${name} =\n  '${dataAddress('image/png', png)}';\n`;
    // Replaces the file, but doesn't create the folder, which has to exist.
    writeFileSync(join(__dirname, '../../src/icons/library/pixels', `${name}.ts`), text);
    console.log(name, png.length, 'bytes');
  }
});
