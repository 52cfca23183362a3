/** For tests: the native half of a vendor’s package. */
export type FakeModule = Record<string, unknown>;

/**
 * Loads a real form afresh on a phone with these native modules, so that its package's own scripts run. `load` requires
 * the file; the `react-native` that it then sees is given back with it.
 */
export function overNative<Form>(os: 'android' | 'ios', modules: Record<string, FakeModule>, load: () => Form) {
  jest.resetModules();
  const phone: typeof import('react-native') = require('react-native');
  phone.Platform.OS = os;
  for (const [name, module] of Object.entries(modules)) {
    phone.NativeModules[name] = Object.assign(module, { addListener: module.addListener ?? jest.fn(), removeListeners: module.removeListeners ?? jest.fn() });
  }
  return { form: load(), phone, emit: (event: string, ...values: unknown[]) => phone.DeviceEventEmitter.emit(event, ...values) };
}
