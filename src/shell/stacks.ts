import { navigate } from '@/navigation/navigate';
import type { RouteParams } from '@/navigation/routes';
import { store } from '@/store';
import { FIRST_SIGN_IN, setSignedAction, SIGN_IN } from '@/store/actions';

export const isSignIn = (signed: number) => signed === FIRST_SIGN_IN || signed === SIGN_IN;

const STACK_MS = 1000;

/** A newly shown stack needs a moment before a screen can open on it. */
export const stackReady = () => new Promise<void>((resolve) => setTimeout(resolve, STACK_MS));

export const showStack = (signed: number) => store.dispatch(setSignedAction(signed));

export async function openOn(signed: number, name: string, params?: RouteParams): Promise<void> {
  showStack(signed);
  await stackReady();
  navigate(name, params);
}
