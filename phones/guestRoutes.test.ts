/*
 * Starts the app, leaves its first screen with Skip and expects the route tour to return an empty
 * object.
 */
import { openWire } from '../demo/wire';
import { PATIENCE_MS, press, see, startApp } from './phone';
import { tourRoutes } from './routes';

test(
  'every screen is sound for a guest, without any data',
  async () => {
    openWire();
    startApp();
    await press('Skip');
    // The tour must not begin before this text has appeared.
    await see('Shop by category');
    expect(await tourRoutes(() => null)).toEqual({});
  },
  PATIENCE_MS,
);
