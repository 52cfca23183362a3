import { lazy } from 'react';

/** Fetched when a guest wins: the web pages open without it. */
export const LoginScreenNew = lazy(() => import('@/screens/signin/LoginScreenNew'));
