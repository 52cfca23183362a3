/*
 * Starts the app against the demo shop and checks an order of events: the sign-in form exists
 * while the loader still covers it, and the page report and the toast come only once the loader
 * has gone.
 */
import { vendorCalls } from '@/platform/vendors/record';
import { showAlert } from '@/utils/toast';
import { openWire } from '../demo/wire';
import { isThere, PATIENCE_MS, see, startApp, until } from './phone';

const MESSAGE = 'Something was saved';
const hasReported = () => vendorCalls.some(({ values }) => values[0] === 'PageViewed');

test(
  'the sign-in waits ready beneath the loader, but reports no opening and shows no toast until the shopper sees it',
  async () => {
    openWire();
    startApp();
    await see('login_phone_input');
    expect(isThere('Loading')).toBe(true);
    showAlert(MESSAGE);
    let isEarly = false;
    await until(() => {
      if (!isThere('Loading')) return true;
      // Looked up at each poll while the loader shows; one early sighting sticks, as `||=` keeps a
      // true value.
      isEarly ||= hasReported() || isThere(MESSAGE);
      return false;
    }, 'the end of the loader');
    expect(isEarly).toBe(false);
    await see(MESSAGE);
    expect(hasReported()).toBe(true);
  },
  PATIENCE_MS,
);
