import type { TrackingStatus } from './tracking';

const unavailable = async (): Promise<TrackingStatus> => 'unavailable';

/** A browser has no such question. */
export const tracking = { status: unavailable, request: unavailable };
