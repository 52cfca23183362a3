/** Runs a report in the background and ignores its errors. */
export function quietly(report: () => unknown): void {
  // Called inside the promise, so that an error thrown at once is ignored too.
  new Promise((resolve) => resolve(report())).catch(() => undefined);
}
