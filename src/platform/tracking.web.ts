import type { TrackingStatus } from './tracking';

const unavailable = async (): Promise<TrackingStatus> => 'unavailable';

/** Browsers have no such permission. */
export const tracking = { status: unavailable, request: unavailable };
