import { keyValue } from '../keyValue';
import { record } from './record';

const STORED = 'vendors:icon';

/** "ChangeIcon": the app's picture on the phone's home screen. */
export const iconSwitcher = {
  getIcon: async (): Promise<string> => (await keyValue.get(STORED)) || 'Default',

  async changeIcon(name: string): Promise<void> {
    record('iconSwitcher', 'changeIcon', name);
    await keyValue.set(STORED, name);
  },
};
