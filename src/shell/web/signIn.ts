import { lazy } from 'react';

/** Fetched when a guest wins: the web pages open without it. */
export const LoginScreenNew = lazy(async () => ({ default: (await import('@/screens/signin/screens')).LoginScreenNew }));
