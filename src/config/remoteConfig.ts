import { remoteConfigService } from '@/platform/vendors/remoteConfigService';
import { holder, useHeld } from '@/utils/holder';
import { REMOTE_CONFIG_DEFAULTS } from './remoteDefaults';

export { REMOTE_CONFIG_DEFAULTS };

type Defaults = typeof REMOTE_CONFIG_DEFAULTS;

/** After the refresh the numbers and the list are text. Only the Valentine's tab has a switch without a default. */
export type RemoteConfig = {
  readonly [Key in keyof Defaults]: Defaults[Key] extends string ? string : Defaults[Key] | string;
} & { readonly disable_valentine_tab_animation?: string };

const current = holder<RemoteConfig>({ ...REMOTE_CONFIG_DEFAULTS });

/** Callers may keep the object: the refresh at start-up replaces it and doesn't change it. */
export const getCurrentRemoteConfig = current.get;
export const useRemoteConfig = () => useHeld(current);

/** Adopts the service's active values, each as text. */
export function refreshCurrentRemoteConfig(): void {
  current.set(remoteConfigService.allAsText() as RemoteConfig);
}
