import { platform } from '@/platform/device';
import type { Unsubscribe } from '@/platform/vendors/eventSource';
import { push, type PushMessage } from '@/platform/vendors/push';
import { quietly } from './quietly';

type OnToken = (token: string) => void;
/** On iOS the message's own `notification` entry, which may be missing. */
type OnMessage = (message: unknown) => void;
type OnOpened<Context> = (message: PushMessage, context: Context) => void;

let endForeground: Unsubscribe = () => {};
let endOthers: Unsubscribe = () => {};

async function getToken(onToken: OnToken) {
  const token = await push.getToken();
  if (token) onToken(token);
}

/** Requests the token even if the shopper refuses, as a device can have one without the permission. */
async function checkPermission(onToken: OnToken) {
  if (!(await push.hasPermission())) await push.requestPermission();
  await getToken(onToken);
}

async function openLaunchMessage<Context>(onOpened: OnOpened<Context>, context: Context) {
  const message = await push.initialMessage();
  if (message) onOpened(message, context);
}

/** Passes push messages on to callbacks, which decide what a message does. */
export const fcmService = {
  /** Call it before `register`. Does nothing on Android. */
  async registerAppWithFCM(): Promise<void> {
    if (platform !== 'ios') return;
    try {
      await push.registerDevice();
      await push.enableAutoInit();
    } catch {
      // Without it no push message arrives, but the rest of the app works.
    }
  },

  /** Replaces an earlier registration, or one tap would open two pages. `context` is passed on to `onOpened`. */
  register<Context>(onToken: OnToken, onMessage: OnMessage, onOpened: OnOpened<Context>, context: Context): void {
    quietly(() => checkPermission(onToken));
    endForeground();
    endOthers();
    const endOpened = push.onOpened((message) => onOpened(message, context));
    quietly(() => openLaunchMessage(onOpened, context));
    endForeground = push.onForeground((message) => onMessage(platform === 'ios' ? message.data?.notification : message));
    const endTokens = push.onTokenRefresh(onToken);
    endOthers = () => {
      endOpened();
      endTokens();
    };
  },

  /** Stops only `onMessage`. Taps and new tokens still reach the last callbacks. */
  unRegister: (): void => endForeground(),
};
