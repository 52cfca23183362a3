import { act } from '@testing-library/react-native';
import { openTarget } from '@/navigation/openTarget';
import { MAIN_ROUTES, type RouteName } from '@/navigation/routes';
import { shownWindows } from './layout';
import { takeFaults, untilLoaded } from './phone';

/** A screen as a link or a push opens it, and what the shopper does there. */
export type Visit = { name: RouteName; data?: unknown; steps?: (() => Promise<void>)[] };

async function visit({ name, data = null, steps = [] }: Visit) {
  const open = async (pageToOpen: RouteName, pageData: unknown) => act(async () => openTarget({ pageToOpen, pageData }));
  const faults: string[] = [];
  for (const step of [() => open(name, data), ...steps, () => open('Home', null)]) {
    await step();
    await untilLoaded();
    faults.push(...takeFaults());
  }
  return shownWindows().length > 1 ? [...faults, 'a modal stays when the screen is left'] : faults;
}

/** Opens the screens one after another, and leaves each again. Returns the faults of each. */
export async function tour(visits: Visit[]) {
  const { stackTraceLimit } = Error;
  // React records a stack trace for each element, which would take a third of the time.
  Error.stackTraceLimit = 0;
  const found: Partial<Record<RouteName, string[]>> = {};
  for (const planned of visits) {
    const faults = await visit(planned).catch((error: unknown) => [String(error)]);
    if (faults.length) found[planned.name] = [...(found[planned.name] ?? []), ...faults];
  }
  Error.stackTraceLimit = stackTraceLimit;
  return found;
}

export const tourRoutes = (dataOf: (name: RouteName) => unknown) => tour(MAIN_ROUTES.map((name) => ({ name, data: dataOf(name) })));
