import { StackActions } from '@react-navigation/native';
import { dispatchWhenReady, navigate, navigationRef } from './navigate';
import { validData } from './outsideData';
import type { PageTarget, RouteName } from './routes';

/** These routes show a different page for different data, so a target opens a new screen instead of returning to an old one. */
const MANY_PAGES: string[] = [
  'CollectionProductPage',
  'DynamicSectionPage',
  'GenericWebView',
  'PersonalizedPage',
  'ProductPage',
] satisfies RouteName[];

/** The route and parameters of a target. Undefined when it names no screen, or a web page without an address. */
export function routeOf(target: { pageToOpen?: unknown; pageData?: unknown } | null | undefined) {
  const { pageToOpen: name, pageData: data = null } = target ?? {};
  if (typeof name !== 'string' || !name) return undefined;
  if (name !== 'Webview') return { name, params: { data: validData(name, data) } };
  const { url } = (data ?? {}) as { url?: unknown };
  return typeof url === 'string' && url ? { name: 'GenericWebView', params: { data: { url } } } : undefined;
}

/** True for the second tap of a double tap, as the first has opened the page. */
function isOnTop({ name, params }: NonNullable<ReturnType<typeof routeOf>>): boolean {
  const top = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  return top?.name === name && JSON.stringify(top.params) === JSON.stringify(params);
}

/** Opens the screen that server content names. An invalid target is ignored. */
export function openTarget(target: Partial<PageTarget> | null | undefined): void {
  const route = routeOf(target);
  if (!route) return;
  if (!MANY_PAGES.includes(route.name)) navigate(route.name, route.params);
  else if (!isOnTop(route)) dispatchWhenReady(StackActions.push(route.name, route.params));
}
