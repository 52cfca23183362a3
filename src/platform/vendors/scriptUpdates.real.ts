import { isEmbeddedLaunch, updateId } from 'expo-updates';

/** The package looks for an update at each launch and runs it at the next. An update has no label: the start of its id serves. */
export const runningUpdate = () => (isEmbeddedLaunch || !updateId ? null : { label: `v${updateId.slice(0, 8)}` });
