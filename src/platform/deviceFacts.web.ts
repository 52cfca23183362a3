/**
 * Only the manufacturer and user agent come from the browser; the rest is fixed.
 */
export const deviceFacts = async () => ({
  id: '',
  model: 'browser',
  manufacturer: navigator.vendor,
  systemVersion: '',
  memory: 0,
  freeDisk: 0,
  userAgent: navigator.userAgent,
});
