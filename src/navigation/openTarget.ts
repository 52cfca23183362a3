import { navigate } from './navigate';
import type { PageTarget } from './routes';

/** Opens the screen that server content names; anything else opens nothing. */
export function openTarget(target: Partial<PageTarget> | null | undefined): void {
  if (typeof target?.pageToOpen !== 'string' || !target.pageToOpen) return;
  navigate(target.pageToOpen, { data: target.pageData ?? null });
}
