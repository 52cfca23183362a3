// Imported first: nothing that the app writes may show in a shipped device's log.
if (!__DEV__) {
  for (const channel of ['log', 'error', 'warn', 'info'] as const) console[channel] = () => undefined;
}
