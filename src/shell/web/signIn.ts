import { lazy } from 'react';

/** Lazy, as it is needed only if a guest wins a coupon. */
export const LoginScreenNew = lazy(async () => ({ default: (await import('@/screens/signin/screens')).LoginScreenNew }));
