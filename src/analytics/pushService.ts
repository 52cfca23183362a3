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

/** Whatever the shopper answers, a token may still come. */
async function checkPermission(onToken: OnToken) {
  if (!(await push.hasPermission())) await push.requestPermission();
  await getToken(onToken);
}

async function openLaunchMessage<Context>(onOpened: OnOpened<Context>, context: Context) {
  const message = await push.initialMessage();
  if (message) onOpened(message, context);
}

/** The way in for push messages. What a message means is the handlers' business. */
export const fcmService = {
  /** To be done before `register`; only iOS needs it. */
  async registerAppWithFCM(): Promise<void> {
    if (platform !== 'ios') return;
    try {
      await push.registerDevice();
      await push.enableAutoInit();
    } catch {
      // No token will come then; the rest works.
    }
  },

  /** Takes the place of an earlier registration: one tap opens one page. `context` travels to `onOpened`. */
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

  /** Taps and fresh tokens still reach the handlers of the last registration. */
  unRegister: (): void => endForeground(),
};
