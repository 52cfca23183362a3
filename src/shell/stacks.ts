import { store } from '@/store';
import { setSignedAction } from '@/store/actions';
import { navigate } from './navigation/navigate';
import type { RouteParams } from './navigation/routes';

/** What the shared state's `signed` asks for. 1 is the sign-in too, at the first launch. */
export const LOADER = 0;
export const SIGN_IN = 2;
export const MAIN = 3;

export const isSignIn = (signed: number) => signed === 1 || signed === SIGN_IN;

/** A newly shown stack needs this long before a screen can open on it. */
export const STACK_MS = 1000;

export const showStack = (signed: number) => store.dispatch(setSignedAction(signed));

export async function openOn(signed: number, name: string, params?: RouteParams): Promise<void> {
  showStack(signed);
  await new Promise((resolve) => setTimeout(resolve, STACK_MS));
  navigate(name, params);
}
