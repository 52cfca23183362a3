type VendorCall = { service: string; call: string; values: unknown[]; at: number };

const LIMIT = 500;
const PRIVATE = /e-?mail|phone|token|key$/i;

/**
 * All calls to the stand-ins of outside services, the newest last. For development and tests, in the browser as
 * `window.ruvoVendorCalls`.
 */
export const vendorCalls: VendorCall[] = [];

/** A copy in which the values of personal and secret fields are hidden. */
function masked(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(masked);
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, PRIVATE.test(key) && inner ? '•••' : masked(inner)]));
}

export function record(service: string, call: string, ...values: unknown[]): void {
  // Not on a shopper's phone, where nobody reads it and it would hold her name and what she looked at.
  if (process.env.EXPO_OS !== 'web' && !__DEV__) return;
  vendorCalls.push({ service, call, values: values.map(masked), at: Date.now() });
  if (vendorCalls.length > LIMIT) vendorCalls.splice(0, vendorCalls.length - LIMIT);
}

const shared = globalThis as { ruvoVendorCalls?: VendorCall[]; ruvoVendors?: Record<string, unknown> };
shared.ruvoVendorCalls = vendorCalls;

/** Lets a tester reach a stand-in from the browser's console as `window.ruvoVendors.<name>`. */
export function expose<Service>(name: string, service: Service): Service {
  shared.ruvoVendors = { ...shared.ruvoVendors, [name]: service };
  return service;
}
