import { routeOf } from '@/navigation/openTarget';
import { platform } from '@/platform/device';
import { links } from '@/platform/links';
import { MAIN, SIGN_IN } from '@/store/actions';
import { parseJson } from '@/utils/json';
import { openOn } from './stacks';

type Fields = Record<string, unknown>;

const asFields = (value: unknown): Fields => (value && typeof value === 'object' ? (value as Fields) : {});

const parsed = (text: unknown) => (typeof text === 'string' ? parseJson(text) : null);

function goToPage(pageToOpen: unknown, pageData: unknown) {
  const route = routeOf({ pageToOpen, pageData });
  if (route) openOn(route.name === 'Login' ? SIGN_IN : MAIN, route.name, route.params);
}

function openOutside(link: unknown) {
  if (typeof link === 'string' && link) links.open(link).catch(() => undefined);
}

/** `pageData` is JSON text. If it can't be parsed, it is passed to the route as it is. */
function openPayload({ pageToOpen, pageData }: Fields) {
  goToPage(pageToOpen, pageData === undefined || pageData === null ? {} : (parsed(pageData) ?? pageData));
}

function handleAndroidTap(payload: Fields) {
  if (payload.pageToOpen) return openPayload(payload);
  const features = asFields(parsed(payload.moeFeatures));
  const actions = asFields(features.richPush).defaultActions;
  const first = Array.isArray(actions) ? actions[0] : undefined;
  openPayload(asFields(asFields(first).kvPairs));
}

function handleIosLaunch(props: Fields) {
  const extra = asFields(asFields(props.UIApplicationLaunchOptionsRemoteNotificationKey).app_extra);
  if (extra.screenName) return goToPage(extra.screenName, parsed(asFields(extra.screenData).pageData));
  openOutside(extra.moe_deeplink);
}

/** Opens what a tapped push message leads to. `props` are the launch options on iOS, the message's payload on Android. */
export function handleInitialProps(props: unknown): void {
  if (!props) return;
  if (platform === 'ios') handleIosLaunch(asFields(props));
  else handleAndroidTap(asFields(props));
}

/** Like `handleInitialProps`, for a tap on iOS while the app runs. */
export function handleIosNotifFromLive(event: unknown): void {
  const data = asFields(asFields(event).data);
  const action = asFields(data.clickAction);
  if (action.type === 'navigation') {
    const payload = asFields(action.payload);
    goToPage(payload.value, parsed(asFields(payload.kvPair).pageData));
  } else if (data.clickAction) {
    openOutside(asFields(asFields(data.payload).app_extra).moe_deeplink);
  }
}
