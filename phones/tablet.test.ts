import './asTablet';
import { openWire } from '../demo/wire';
import type { View } from './layout';
import { PATIENCE_MS, press, scrollDownTo, shownViews, startApp, takeFaults } from './phone';
import { SIZE } from './size';

/** On a tablet, a narrower one cuts off prices and "Add To Cart". */
const LEAST_CARD = 150;

/** The picture of a tile, which may be narrower than the tile itself. */
const pictureOf = (view: View): View => (view.parts.length > 0 ? pictureOf(view.parts[0]) : view);

test(
  'on a tablet the pictures of the home page fill its width, and the cards have room for their texts',
  async () => {
    openWire();
    startApp();
    await press('Skip');
    await scrollDownTo('Come and try it on');

    const ends: Record<string, number> = {};
    const cards: number[] = [];
    for (const view of shownViews()) {
      const { testID } = view.host.props;
      const [section] = /^home_zenno_banner$|^.+(?=_\d+_(dynamic|carousel)$)/.exec(testID) ?? [];
      const { x } = view.host.corner(false);
      // Banners come in pages as wide as the window, so only the first counts.
      if (section && x < SIZE.width) ends[section] = Math.max(ends[section] ?? 0, x + pictureOf(view).width);
      if (/_product_card$/.test(testID)) cards.push(view.width);
    }
    expect(Object.keys(ends).length).toBeGreaterThan(10);
    expect(ends).toHaveProperty('home_zenno_banner');
    expect(Object.entries(ends).filter(([, end]) => end < 0.9 * SIZE.width)).toEqual([]);
    expect(Math.min(...cards)).toBeGreaterThan(LEAST_CARD);

    const film = shownViews().find(({ host }) => /^dynamic_video/.test(host.props.testID))!;
    expect(film.width / film.height).toBeCloseTo(1);
    expect(takeFaults()).toEqual([]);
  },
  PATIENCE_MS,
);
