import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactTestInstance, ReactTestRendererJSON, ReactTestRendererNode } from 'react-test-renderer';
import { RuvoApp } from '@/shell/RuvoApp';
import type { Host } from './host';
import { frameOf, isTouchable, strayTexts } from './layout';
import { INSETS, SIZE } from './size';

/** What a phone tells a view once, when it has drawn it. */
const FIRST_EVENTS: Record<string, object> = {
  onAppear: {},
  onInsetsChange: { insets: INSETS, frame: { x: 0, y: 0, ...SIZE } },
  onLoad: { source: { width: 300, height: 300, url: '' } },
  onShow: {},
};

function tellView({ props }: ReactTestRendererJSON) {
  const host: Host | undefined = props.host;
  if (!host) return;
  const { x, y, width, height } = frameOf(host);
  const { told } = host;
  if (!told) for (const [name, event] of Object.entries(FIRST_EVENTS)) props[name]?.({ nativeEvent: { ...event } });
  if (told && told.x === x && told.y === y && told.width === width && told.height === height) return;
  host.told = { x, y, width, height };
  props.onLayout?.({ nativeEvent: { layout: host.told } });
}

/** Tells every view what has changed for it, as a phone does after each drawing. */
function tellViews(drawn: ReactTestRendererNode[]) {
  for (const view of drawn) {
    if (typeof view === 'string') continue;
    tellView(view);
    tellViews(view.children ?? []);
  }
}

export async function pass(ms: number) {
  await act(() => jest.advanceTimersByTimeAsync(ms));
  await act(async () => tellViews([screen.toJSON() ?? []].flat()));
  // React Native's stand-ins keep all that they are called with, which are whole screens.
  jest.clearAllMocks();
}

const shownTexts = () =>
  screen
    .queryAllByText(/./)
    .filter(({ props }) => isTouchable(props.host))
    .flatMap(({ children }) => children.filter((part) => typeof part === 'string'));

/** Waits for a state, by the clock of the test. */
export async function until(isSo: () => unknown, what: unknown) {
  for (let waited = 0; !isSo(); waited += 200) {
    if (waited > 60_000) throw new Error(`She waits in vain for ${what}, and sees: ${shownTexts().join(' | ')}`);
    await pass(200);
  }
}

const complaints: string[] = [];

/** What a phone's log would hold against the app since the last look. */
export const takeFaults = () => {
  const faults = [...complaints.splice(0), ...[...strayTexts].map((text) => `Outside of a text view: ${text}`)];
  strayTexts.clear();
  return faults;
};

export function startApp() {
  jest.useFakeTimers();
  for (const channel of ['error', 'warn'] as const) jest.spyOn(console, channel).mockImplementation((...all) => void complaints.push(all.join(' ')));
  render(<RuvoApp />);
}

const found = (what: string | RegExp) =>
  [screen.queryAllByTestId(what), screen.queryAllByLabelText(what), screen.queryAllByText(what), screen.queryAllByPlaceholderText(what)]
    .flat()
    .filter(({ props }) => isTouchable(props.host));

/** Gives what has this test id, label, text or placeholder, as soon as it is on the screen. */
export async function see(what: string | RegExp): Promise<ReactTestInstance> {
  await until(() => found(what).length, what);
  return found(what)[0];
}

/** A disabled button takes no touch. */
function takesTouch(element: ReactTestInstance | null): boolean {
  if (!element) return false;
  const { onStartShouldSetResponder: takes } = element.props;
  return typeof element.type === 'string' && takes ? takes() : takesTouch(element.parent);
}

export async function press(what: string | RegExp) {
  const open = () => found(what).find(takesTouch);
  await until(open, what);
  fireEvent.press(open()!);
  await pass(0);
}

export async function type(field: string, text: string) {
  fireEvent(await see(field), 'change', { nativeEvent: { text } });
  await pass(0);
}
