import { act } from '@testing-library/react-native';
import { openTarget } from '@/navigation/openTarget';
import { MAIN_ROUTES, type RouteName } from '@/navigation/routes';
import { shownWindows } from './layout';
import { takeFaults, untilLoaded } from './phone';

async function open(pageToOpen: RouteName, pageData: unknown) {
  act(() => openTarget({ pageToOpen, pageData }));
  await untilLoaded();
  return takeFaults();
}

async function visit(name: RouteName, data: unknown) {
  const faults = await open(name, data);
  const faultsAfter = await open('Home', null);
  return [...faults, ...faultsAfter, ...(shownWindows().length > 1 ? ['a modal stays when the screen is left'] : [])];
}

/** Opens every screen as a link or a push would, and leaves it again. Gives what was wrong with each. */
export async function tourRoutes(dataOf: (name: RouteName) => unknown) {
  const { stackTraceLimit } = Error;
  // React asks for one at each element that it makes, which takes a third of the time.
  Error.stackTraceLimit = 0;
  const found: Partial<Record<RouteName, string[]>> = {};
  for (const name of MAIN_ROUTES) {
    const faults = await visit(name, dataOf(name)).catch((error: unknown) => [String(error)]);
    if (faults.length) found[name] = faults;
  }
  Error.stackTraceLimit = stackTraceLimit;
  return found;
}
