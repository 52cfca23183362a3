/*
 * Puts a button in front of each of several async functions and shows what it resolves to in a
 * toast. A story passes `Call` a function that starts the work; `Call` awaits it through
 * `useAction` and turns the result into text.
 */
import { useAction } from '@/components/async';
import { getCachedImage } from '@/components/pictures/getCachedImage';
import { settings } from '@/config/settings';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { liveCartLines, serverCartLines, shareFirstPicture } from '@/screens/product/olderActions';
import { getCartTitle } from '@/shopper/addToCart';
import { checkAppState } from '@/shopper/appVersion';
import { showAlert } from '@/utils/toast';
import { Opener, type Stories } from '../story';

// No screen calls these functions, but the app has to offer them. Here each can be tried; a toast shows the result.

const PICTURE = `${settings.baseUrl}pictures/pieces/silver-crescent-studs/front.webp`;
const ANKLET = '8829517999130';

/**
 * The result goes through `String`, so a run that resolves to nothing would read 'undefined'.
 * Stories therefore end in something readable, such as the stored version or the word 'Shared'.
 */
function Call({ title, run }: { title: string; run: () => Promise<unknown> }) {
  const call = useAction(async () => showAlert(String(await run()), true));
  return <Opener title={title} onPress={() => call.run()} />;
}

/**
 * An empty list joins to an empty text, which is replaced by 'Nothing'. A line without a title
 * still takes its place: 'Ring' and an untitled line give 'Ring, '.
 */
const titlesOf = (lines: { title?: string }[]) => lines.map(({ title }) => title).join(', ') || 'Nothing';

/**
 * The version is read from storage only after `checkAppState` has resolved, so the toast shows the
 * value as that call left it.
 */
export const uncalled: Stories = {
  getCartTitle: { 'the add button’s words for an anklet': <Call title="Get the title" run={() => getCartTitle({ id: ANKLET })} /> },
  getCachedImage: { 'on a phone, from the second time on, its own copy': <Call title="Find the picture" run={() => getCachedImage(PICTURE)} /> },
  checkAppState: {
    'notes the version that runs': <Call title="Note the version" run={() => checkAppState().then(() => keyValue.get(KEYS.appVersion))} />,
  },
  shareFirstPicture: {
    'the picture itself': (
      <Call title="Share the picture" run={() => shareFirstPicture({ details: { images: [{ src: PICTURE }] } }).then(() => 'Shared')} />
    ),
  },
  serverCartLines: { 'the cart as the server has it': <Call title="Ask the server" run={() => serverCartLines().then(titlesOf)} /> },
  liveCartLines: { 'what can be bought': <Call title="List the lines" run={() => liveCartLines().then(titlesOf)} /> },
};
