/*
 * Signs a shopper in, opens each main route with the same nonsense as its data, and expects no
 * faults from any.
 */
import { openWire } from '../demo/wire';
import { NONSENSE } from '../e2e/nonsense';
import { PATIENCE_MS, signIn, startApp } from './phone';
import { tourRoutes } from './routes';

test(
  'every screen is sound for a shopper, with data that makes no sense',
  async () => {
    const shopper = openWire().newShopper();
    startApp();
    await signIn(shopper);
    expect(await tourRoutes(() => NONSENSE)).toEqual({});
  },
  PATIENCE_MS,
);
