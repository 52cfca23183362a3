import { holder } from './holder';

/** False while the start-up's loader still covers the first screen, which is rendered beneath it. */
export const appInSight = holder(true);

/** Calls back as soon as the shopper sees the app: at once, or when the loader is gone. Returns a function that cancels. */
export function onceInSight(callback: () => void): () => void {
  if (appInSight.get()) {
    callback();
    return () => undefined;
  }
  const end = appInSight.subscribe(() => {
    if (!appInSight.get()) return;
    end();
    callback();
  });
  return end;
}
