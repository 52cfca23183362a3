import type { Permission, Position } from './position';

const read = (options: PositionOptions) =>
  new Promise<Position>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }), reject, options),
  );

const current = () => read({ enableHighAccuracy: true, timeout: 15_000 });
/** The one that came with the permission is still good. */
const fix = () => read({ timeout: 20_000, maximumAge: 10_000 });

const standing = async () => (await navigator.permissions.query({ name: 'geolocation' })).state;

/** A browser asks when it is first asked for a position. */
const isLetThrough = (reading: Promise<Position>) =>
  reading.then(
    () => true,
    (error: GeolocationPositionError) => error.code !== error.PERMISSION_DENIED,
  );

export const position = {
  isAllowed: async (): Promise<boolean> => (await standing()) === 'granted',

  ask: (): Promise<boolean> => isLetThrough(current()),

  current,

  async request(): Promise<Permission> {
    const state = await standing().catch(() => 'prompt');
    if (state !== 'prompt') return state === 'granted' ? 'granted' : 'barred';
    return (await isLetThrough(fix())) ? 'granted' : 'refused';
  },

  fix,
};
