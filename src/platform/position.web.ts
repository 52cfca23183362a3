import type { Position } from './position';

const current = () =>
  new Promise<Position>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }), reject, {
      enableHighAccuracy: true,
      timeout: 15000,
    }),
  );

export const position = {
  isAllowed: async (): Promise<boolean> => (await navigator.permissions.query({ name: 'geolocation' })).state === 'granted',

  /** A browser asks when it is first asked for a position. */
  ask: (): Promise<boolean> =>
    current().then(
      () => true,
      (error: GeolocationPositionError) => error.code !== error.PERMISSION_DENIED,
    ),

  current,
};
