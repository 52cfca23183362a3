/**
 * Paints the app's own icon and those of the seasons, its splash picture and the browser's small one.
 * Run it after a change of the art: npx tsx scripts/icons/appIcon.ts
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import seasons from '../../src/assets/app/seasons.json';
import { box, moved, ring, solid } from '../../src/icons/shapes';
import { brandRing } from '../brandRing';
import { withPainter } from '../painter';

const ASSETS = join(__dirname, '../../src/assets/app');
const PINK = '#E9638A';

type Colours = { metal: string; stone: string[] };

const ON_PINK: Colours = { metal: '#fff', stone: ['#fff', '#FFE3EB', '#FFC1D1', '#FFD3DF', '#FFF4F7'] };
const IN_GOLD: Colours = { metal: '#F2CD7D', stone: ['#fff', '#FFF3D6', '#F6DFA8', '#FBE9BF', '#FFFAEC'] };
const ON_WHITE: Colours = { metal: '#E9718B', stone: ['#FFE3EA', '#F78FA6', '#E9718B', '#F9A5B7', '#FFC2CF'] };

/** The ring with its stone, in the middle of a square of 100. */
function jewel(radius: number, { metal, stone }: Colours) {
  const { band, rise, stone: facets } = brandRing(radius);
  const y = 50 + radius * 0.38;
  return (
    ring([50, y], radius - band / 2, band, metal) +
    moved(
      `translate(50 ${y - rise})`,
      facets.map((facet, index) => solid(facet, stone[index], `stroke="${stone[index]}" stroke-width=".1"`)).join(''),
    )
  );
}

void withPainter(async (painter) => {
  const paint = async (name: string, side: number, body: string) =>
    writeFileSync(join(ASSETS, name), await painter.soft({ width: side, height: side, viewBox: '0 0 100 100', body }, 'image/png'));
  await paint('icon.png', 1024, box([0, 0, 100, 100], PINK) + jewel(25, ON_PINK));
  // Android crops the foreground to the shape of the launcher's icons, by up to a third.
  await paint('foreground.png', 512, jewel(17, ON_PINK));
  for (const [name, colour] of Object.entries(seasons)) await paint(`seasons/${name}.png`, 1024, box([0, 0, 100, 100], colour) + jewel(25, IN_GOLD));
  await paint('seasons/foreground.png', 512, jewel(17, IN_GOLD));
  await paint('splash.png', 512, jewel(27, ON_WHITE));
  await paint('favicon.png', 64, box([0, 0, 100, 100, 22], PINK) + jewel(31, ON_PINK));
});
