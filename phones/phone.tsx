import { act, render } from '@testing-library/react-native';
import { NativeModules, Platform } from 'react-native';
import { RuvoApp } from '@/shell/RuvoApp';
import { latestPassword } from '../demo/shoppers/passwords';
import type { TestShopper } from '../demo/wire';
import type { Host } from './host';
import { shownWindows, strayTexts, type View } from './layout';
import { INSETS, SIZE } from './size';

/** The time limit of a whole test. Loading the app takes a while when other builds are running. */
export const PATIENCE_MS = 600_000;

/** The events that a phone sends to a new view once. */
const FIRST_EVENTS: Record<string, object> = {
  onAppear: {},
  onInsetsChange: { insets: INSETS, frame: { x: 0, y: 0, ...SIZE } },
  onLoad: { source: { width: 300, height: 300, url: '' } },
  onShow: {},
};

/** Sends a view its events, as a phone does after each render. */
function tell({ host, x, y, width, height }: View) {
  const { told, props } = host;
  if (!told) for (const [name, event] of Object.entries(FIRST_EVENTS)) props[name]?.({ nativeEvent: { ...event } });
  if (told && told.x === x && told.y === y && told.width === width && told.height === height) return;
  host.told = { x, y, width, height };
  props.onLayout?.({ nativeEvent: { layout: host.told } });
}

export async function pass(ms: number) {
  await act(() => jest.advanceTimersByTimeAsync(ms));
  await act(async () => shownWindows().flat().forEach(tell));
  // React Native's mocks keep the arguments of all calls, among them whole screens.
  jest.clearAllMocks();
}

/** The views that the shopper can read and touch. */
export const shownViews = () => shownWindows().at(-1)!;
const shownTexts = () => shownViews().flatMap(({ text }) => text || []);

/** Waits for a state. The time that passes is the test's, not the real one. */
export async function until(isSo: () => unknown, what: unknown) {
  for (let waited = 0; !(await isSo()); waited += 200) {
    if (waited > 60_000) throw new Error(`She waits in vain for ${what}, and sees: ${shownTexts().join(' | ')}`);
    await pass(200);
  }
}

const complaints: string[] = [];

/** Whether the shopper can scroll it into the window. */
const isScrolled = (view: View, isSideways: boolean): boolean =>
  !!view.around &&
  ((view.around.type === 'RCTScrollView' && !!view.around.host.props.horizontal === isSideways) || isScrolled(view.around, isSideways));

/** Why a text can't be read. */
function hidesText(view: View): string | false {
  const { x, y } = view.host.corner(false);
  if (!view.text.trim() || !view.width) return false;
  if (y < INSETS.top && y + view.height > 0) return 'under the notch';
  // The font sizes are only estimated, so one pixel too many is no fault.
  if ((x < -1 || x + view.width > SIZE.width + 1) && !isScrolled(view, true)) return 'cut off at the side';
  return y + view.height > SIZE.height + 1 && !isScrolled(view, false) && 'cut off at the lower edge';
}

/** Pictures without a label are decoration. */
const isRendered = ({ text, type, host }: View) =>
  !!text.trim() || type === 'RNCWebView' || (type.endsWith('Image') && !!host.props.accessibilityLabel);

/** Returns the faults of the current screen, and the errors and warnings that were logged since the last call. */
export function takeFaults(): string[] {
  const hidden = shownViews().flatMap((view) => {
    const reason = hidesText(view);
    return reason ? `"${view.text}" is ${reason}` : [];
  });
  const stray = [...strayTexts].map((text) => `"${text}" is outside of any text view, where a phone ends the app`);
  strayTexts.clear();
  const empty = shownViews().some(isRendered) ? [] : ['nothing is drawn'];
  const failed = isThere('The shop isn’t answering') ? ['its code or data can’t be loaded'] : [];
  return [...complaints.splice(0), ...stray, ...hidden, ...empty, ...failed];
}

let requestsUnderWay = 0;

/** Wraps the connection to the demo shop. */
function countRequests() {
  const ask = globalThis.fetch;
  globalThis.fetch = (...asked) => {
    requestsUnderWay++;
    return ask(...asked).finally(() => requestsUnderWay--);
  };
}

/** Loaders below the window don't count: what they stand for may load only when it is scrolled to. */
const isLoader = ({ host }: View) =>
  (host.props.role ?? host.props.accessibilityRole) === 'progressbar' &&
  /^Loading/.test(host.props.accessibilityLabel) &&
  host.corner(true).y < SIZE.height;

/** Waits until nothing is loading. */
export async function untilLoaded() {
  let calm = 0;
  await until(() => (calm = requestsUnderWay || shownViews().some(isLoader) ? 0 : calm + 1) > 3, 'the end of the loading');
}

export function startApp() {
  countRequests();
  jest.useFakeTimers();
  for (const channel of ['error', 'warn'] as const) jest.spyOn(console, channel).mockImplementation((...all) => void complaints.push(all.join(' ')));
  render(<RuvoApp />);
}

export async function signIn({ login }: TestShopper) {
  const { phone } = login.userProfile;
  await type('login_phone_input', phone);
  await press('Request OTP');
  await until(() => latestPassword(phone), 'her one-time password');
  await type('otp_box_1', latestPassword(phone)!);
  await press('Verify');
  await see('Shop by category');
}

const isCalled = (name: string | RegExp, { host: { props }, text }: View) =>
  [props.testID, props.accessibilityLabel, text, props.placeholder].some((own) => own && (typeof name === 'string' ? own === name : name.test(own)));

const find = (name: string | RegExp) => shownViews().filter((view) => isCalled(name, view));

/** Waits for a view with this test id, label, text or placeholder. */
export const see = (name: string | RegExp) => until(() => find(name).length, name);

export const isThere = (name: string | RegExp) => find(name).length > 0;

/** Waits until its middle is in the window. */
export const seeInWindow = (name: string | RegExp) =>
  until(
    () =>
      find(name).some(({ host, width, height }) => {
        const { x, y } = host.corner(true);
        const middle = { x: x + width / 2, y: y + height / 2 };
        return middle.x > 0 && middle.x < SIZE.width && middle.y > 0 && middle.y < SIZE.height;
      }),
    `${name} in the window`,
  );

const letsPartsBeTouched = (view?: View): boolean =>
  !view || (view.touches !== 'none' && view.touches !== 'box-only' && letsPartsBeTouched(view.around));

/** Whether a finger reaches the view itself. */
const isInReach = ({ touches, around }: View) => touches !== 'none' && touches !== 'box-none' && letsPartsBeTouched(around);

/** The view that receives a touch at this one. A disabled button receives none. */
function buttonAt(view: View | undefined): View | undefined {
  if (!view) return undefined;
  const { onClick, onStartShouldSetResponder } = view.host?.props ?? {};
  if (!onClick || !onStartShouldSetResponder) return buttonAt(view.around);
  return isInReach(view) && onStartShouldSetResponder() ? view : undefined;
}

export async function press(name: string | RegExp) {
  const button = () => find(name).flatMap((view) => buttonAt(view) ?? [])[0];
  await until(button, name);
  await act(async () => button().host.props.onClick({}));
  await pass(0);
}

export async function type(field: string, text: string) {
  const input = () => find(field).find((view) => view.type === 'TextInput');
  await until(input, field);
  await act(async () => input()!.host.props.onChange({ nativeEvent: { text } }));
  await pass(0);
}

/** Picks a day on the system's wheel. Android shows that in a dialog, which opens from a button with the current day. */
export async function pickDay(day: Date) {
  const picked = { timestamp: day.getTime(), utcOffset: 0 };
  if (Platform.OS === 'android') {
    NativeModules.RNCDatePicker.open = async () => ({ action: 'dateSetAction', ...picked });
    return press(/^\d+ \w+ \d{4}$/);
  }
  const wheel = () => shownViews().find((view) => view.type === 'RNDateTimePicker' && isInReach(view));
  await until(wheel, 'a wheel with days');
  await act(async () => wheel()!.host.props.onChange({ nativeEvent: picked }));
}

/** The largest area that scrolls up and down. */
const scrollArea = (): Host | undefined =>
  shownViews()
    .filter(({ type, host }) => type === 'RCTScrollView' && !host.props.horizontal)
    .sort((a, b) => b.width * b.height - a.width * a.height)[0]?.host;

async function slideTo(area: Host, y: number) {
  await act(async () => area.slideTo({ x: 0, y }));
  await pass(200);
}

/** Scrolls to the end of the screen, and back to its start. */
export async function scrollThrough() {
  const area = scrollArea();
  if (!area) return;
  for (let y = 0; y <= area.end().y; y += SIZE.height / 2) await slideTo(area, y);
  await slideTo(area, 0);
}

/** Scrolls down until it is there. At the end of the screen, more may still be loading. */
export async function scrollDownTo(name: string) {
  const area = scrollArea()!;
  await until(async () => {
    if (isThere(name)) return true;
    await slideTo(area, Math.min(area.offset.y + SIZE.height / 2, area.end().y));
  }, name);
}

/** Moves a finger back and forth over it. */
export async function rub(name: string) {
  await see(name);
  const { host, width, height } = find(name)[0];
  const touch = async (event: string, locationX: number, locationY: number) =>
    act(async () => host.props[event]({ nativeEvent: { locationX, locationY } }));
  await touch('onResponderGrant', 0, 0);
  for (let y = 0; y < height; y += 20) for (const x of [width, 0]) await touch('onResponderMove', x, y);
}
