import { remoteConfigService } from '@/platform/vendors/remoteConfigService';
import { holder, useHeld } from '@/utils/holder';
import { REMOTE_CONFIG_DEFAULTS } from './remoteDefaults';

export { REMOTE_CONFIG_DEFAULTS };

type Value = string | number | readonly string[];
type Defaults = typeof REMOTE_CONFIG_DEFAULTS;

/** The numbers and the list are text after the refresh. Keys beside the defaults exist only when the service sets them. */
export type RemoteConfig = {
  readonly [Key in keyof Defaults]: Defaults[Key] extends string ? string : Defaults[Key] | string;
} & { readonly [key: string]: Value | undefined };

const current = holder<RemoteConfig>({ ...REMOTE_CONFIG_DEFAULTS });

/** Replaced whole by the one refresh at start-up, so a reader may keep the map it took. */
export const getCurrentRemoteConfig = current.get;
export const useRemoteConfig = () => useHeld(current);

/** Takes over what the service holds active: every key, each value as text. */
export function refreshCurrentRemoteConfig(): void {
  current.set(remoteConfigService.allAsText() as RemoteConfig);
}
