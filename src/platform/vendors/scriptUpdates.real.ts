import { isEmbeddedLaunch, updateId } from 'expo-updates';

/** The package looks for an update at each launch and runs it from the next one on. Updates have no label, so the start of the id is used. */
export const runningUpdate = () => (isEmbeddedLaunch || !updateId ? null : { label: `v${updateId.slice(0, 8)}` });
