/** For tests: the native module of a vendor’s package. */
export type FakeModule = Record<string, unknown>;

/**
 * Loads a file again, as on a phone with these native modules, so that the JavaScript of the vendor's package runs in the
 * test. `load` requires the file. The `react-native` that the file uses is returned too.
 */
export function overNative<Form>(os: 'android' | 'ios', modules: Record<string, FakeModule>, load: () => Form) {
  jest.resetModules();
  const phone: typeof import('react-native') = require('react-native');
  phone.Platform.OS = os;
  for (const [name, module] of Object.entries(modules)) {
    phone.NativeModules[name] = Object.assign(module, {
      addListener: module.addListener ?? jest.fn(),
      removeListeners: module.removeListeners ?? jest.fn(),
    });
  }
  return { form: load(), phone, emit: (event: string, ...values: unknown[]) => phone.DeviceEventEmitter.emit(event, ...values) };
}
