// Imported first, so that a release build writes nothing to the device's log.
if (!__DEV__) {
  for (const channel of ['log', 'error', 'warn', 'info'] as const) console[channel] = () => undefined;
}
