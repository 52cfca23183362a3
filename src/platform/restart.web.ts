/*
 * Reloads the current page, which runs the app from its beginning.
 */
import type * as Phone from './restart';

export const restart: typeof Phone.restart = () => window.location.reload();
