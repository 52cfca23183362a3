export type VendorCall = { service: string; call: string; values: unknown[]; at: number };

const LIMIT = 500;

/**
 * What the outside services were told, newest last. The stand-ins write here; development and tests read it,
 * in the browser as `window.ruvoVendorCalls`.
 */
export const vendorCalls: VendorCall[] = [];

export function record(service: string, call: string, ...values: unknown[]): void {
  vendorCalls.push({ service, call, values, at: Date.now() });
  if (vendorCalls.length > LIMIT) vendorCalls.splice(0, vendorCalls.length - LIMIT);
}

(globalThis as { ruvoVendorCalls?: VendorCall[] }).ruvoVendorCalls = vendorCalls;
