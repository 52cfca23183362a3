import type { Permission, Position } from './position';

const read = (options: PositionOptions) =>
  new Promise<Position>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }), reject, options),
  );

const current = () => read({ enableHighAccuracy: true, timeout: 15_000 });
/** Accepts a position of the last seconds, such as the one that was read to ask for permission. */
const fix = () => read({ timeout: 20_000, maximumAge: 10_000 });

const permissionState = async () => (await navigator.permissions.query({ name: 'geolocation' })).state;

/** Whether the shopper allows reading the position. A browser asks for permission when a position is first read. */
const isPermitted = (reading: Promise<Position>) =>
  reading.then(
    () => true,
    (error: GeolocationPositionError) => error.code !== error.PERMISSION_DENIED,
  );

export const position = {
  isAllowed: async (): Promise<boolean> => (await permissionState()) === 'granted',

  ask: (): Promise<boolean> => isPermitted(current()),

  current,

  async request(): Promise<Permission> {
    const state = await permissionState().catch(() => 'prompt');
    if (state !== 'prompt') return state === 'granted' ? 'granted' : 'blocked';
    return (await isPermitted(fix())) ? 'granted' : 'refused';
  },

  fix,
};
