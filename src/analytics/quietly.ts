/** Runs a report that nobody waits for: whatever it meets never reaches the screen. */
export function quietly(report: () => unknown): void {
  // The promise also takes what is thrown before the first wait.
  new Promise((resolve) => resolve(report())).catch(() => undefined);
}
