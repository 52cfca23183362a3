import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { ReactTestRendererJSON, ReactTestRendererNode } from 'react-test-renderer';
import type { Host } from './host';
import { SIZE } from './size';

type Style = Record<string, unknown>;

/** One view in the phones' layout engine. Each style has a setter. */
type Node = Record<`set${string}`, (...values: unknown[]) => void> & {
  insertChild: (child: Node, index: number) => void;
  calculateLayout: (width: number, height: number) => void;
  getComputedLayout: () => { left: number; top: number; width: number; height: number };
  getOverflow: () => number;
  freeRecursive: () => void;
};
type Config = Record<'setErrata' | 'setPointScaleFactor', (value: number) => void> & { free: () => void };

/** The engine itself: `environment.js` loads it. Its words are numbers, as FLEX_DIRECTION_ROW. */
declare const yoga: { Node: { create: (config: Config) => Node }; Config: { create: () => Config } } & Record<Uppercase<string>, number>;

/** `x` and `y` from the view around it; `left` and `top` from the window's corner as if nothing were scrolled. */
export type Frame = { x: number; y: number; width: number; height: number; left: number; top: number; scrollers: Host[]; parts: Host[] };

const NOWHERE: Frame = { x: 0, y: 0, width: 0, height: 0, left: 0, top: 0, scrollers: [], parts: [] };

/** The styles whose values are words, and what the engine calls each kind of word. */
const WORDS: Record<string, string> = {
  alignContent: 'ALIGN',
  alignItems: 'ALIGN',
  alignSelf: 'ALIGN',
  display: 'DISPLAY',
  flexDirection: 'FLEX_DIRECTION',
  flexWrap: 'WRAP',
  justifyContent: 'JUSTIFY',
  overflow: 'OVERFLOW',
  position: 'POSITION_TYPE',
};
const SIZES = /^((min|max)?(width|height)|flex(Grow|Shrink|Basis)?|aspectRatio)$/i;
const GAPS: Record<string, string> = { gap: 'ALL', rowGap: 'ROW', columnGap: 'COLUMN' };
const EDGED = /^(margin|padding|border|inset)?(left|right|top|bottom|start|end|horizontal|vertical)?(width)?$/i;

const capital = (name: string) => name[0].toUpperCase() + name.slice(1);
const constant = (kind: string, value: unknown) => yoga[`${kind}_${String(value).replace('-', '_')}`.toUpperCase() as Uppercase<string>];

/** Hands a view's style to the engine, without what only paints it. */
function applyStyle(node: Node, style: Style) {
  for (const [name, value] of Object.entries(style)) {
    if (value === undefined || value === null) continue;
    const [isEdged, kind = 'inset', edge = 'all', width] = EDGED.exec(name) ?? [];
    if (name in WORDS) node[`set${name === 'position' ? 'PositionType' : capital(name)}`](constant(WORDS[name], value));
    else if (SIZES.test(name)) node[`set${capital(name)}`](value);
    else if (name in GAPS) node.setGap(constant('GUTTER', GAPS[name]), value);
    else if (isEdged && !!width === (kind === 'border')) node[`set${kind === 'inset' ? 'Position' : capital(kind)}`](constant('EDGE', edge), value);
  }
}

const wordsOf = (node: ReactTestRendererNode): string => (typeof node === 'string' ? node : (node.children ?? []).map(wordsOf).join(''));

/** A letter's width and a line's height to the size of the font, about as in the shop's own. */
const LETTER = 0.5;
const LINE = 1.25;

/** Gives a text the room that its lines take. */
function applyText(node: Node, text: string, { fontSize = 14, lineHeight = Number(fontSize) * LINE }: Style, lineLimit?: number) {
  node.setMeasureFunc((room: number, mode: number) => {
    const widest = mode === yoga.MEASURE_MODE_UNDEFINED ? Infinity : room;
    const widths = text.split('\n').map((line) => line.length * Number(fontSize) * LETTER);
    const lines = widths.reduce((sum, width) => sum + Math.max(1, Math.ceil(width / widest)), 0);
    return { width: Math.min(widest, Math.max(...widths)), height: Math.min(lines, lineLimit || Infinity) * Number(lineHeight) };
  });
}

let frames = new Map<Host, Frame>();
/** Nothing but the uppermost window can be touched. */
let touchable = new Set<Host>();
let isStale = true;

/** What was drawn outside of any text view. A phone ends the app there. */
export const strayTexts = new Set<string>();

const WINDOWS = ['Modal', 'RNSFullWindowOverlay'];
type Laid = { node: Node; host?: Host; parts: Laid[] };

function layOut(views: ReactTestRendererJSON[]) {
  frames = new Map();
  const config = yoga.Config.create();
  config.setErrata(yoga.ERRATA_ALL);
  config.setPointScaleFactor(SIZE.scale);
  /** The app, and then each modal, however deep it stands in the app. */
  const windows: Laid[] = [];

  function build(view: ReactTestRendererJSON): Laid {
    const laid: Laid = { node: yoga.Node.create(config), host: view.props.host, parts: [] };
    const style = (StyleSheet.flatten(view.props.style) ?? {}) as Style;
    applyStyle(laid.node, style);
    if (view.type === 'Text') applyText(laid.node, wordsOf(view), style, view.props.numberOfLines);
    else if (view.type === 'TextInput') applyText(laid.node, view.props.text ?? view.props.placeholder ?? '', style, 1);
    else addParts(laid, view);
    return laid;
  }

  function addParts(laid: Laid, { type, children }: ReactTestRendererJSON) {
    // A phone shows only the uppermost screen of a stack.
    for (const part of (children ?? []).slice(type === 'RNSScreenStack' ? -1 : 0)) {
      if (typeof part === 'string') strayTexts.add(part);
      else if (WINDOWS.includes(part.type)) addWindow([part]);
      else {
        const inner = build(part);
        laid.node.insertChild(inner.node, laid.parts.push(inner) - 1);
      }
    }
  }

  function addWindow(views: ReactTestRendererJSON[]) {
    const window: Laid = { node: yoga.Node.create(config), parts: [] };
    windows.push(window);
    for (const view of views) {
      const inner = build(view);
      inner.node.setPositionType(yoga.POSITION_TYPE_ABSOLUTE);
      inner.node.setWidth(SIZE.width);
      inner.node.setHeight(SIZE.height);
      window.node.insertChild(inner.node, window.parts.push(inner) - 1);
    }
  }

  function place({ node, host, parts }: Laid, left: number, top: number, scrollers: Host[]) {
    const { left: x, top: y, width, height } = node.getComputedLayout();
    const frame = { x, y, width, height, left: left + x, top: top + y, scrollers, parts: parts.flatMap((part) => part.host ?? []) };
    if (host) frames.set(host, frame);
    if (host) touchable.add(host);
    const around = host && node.getOverflow() === yoga.OVERFLOW_SCROLL ? [...scrollers, host] : scrollers;
    for (const part of parts) place(part, frame.left, frame.top, around);
  }

  addWindow(views);
  for (const window of windows) {
    touchable = new Set();
    window.node.calculateLayout(SIZE.width, SIZE.height);
    place(window, 0, 0, []);
    window.node.freeRecursive();
  }
  config.free();
}

/** Something was drawn: the places of all views are calculated anew when next asked for. */
export const markStale = () => void (isStale = true);

function refresh() {
  if (!isStale || !screen) return;
  isStale = false;
  const drawn = screen.toJSON();
  if (drawn) layOut([drawn].flat());
}

/** Where a view lies. */
export function frameOf(host: Host): Frame {
  refresh();
  return frames.get(host) ?? NOWHERE;
}

export function isTouchable(host: Host): boolean {
  refresh();
  return touchable.has(host);
}

/** How large the content of a scrolling view is. */
export function contentOf(scroller: Host) {
  const parts = frameOf(scroller).parts.map(frameOf);
  return { width: Math.max(0, ...parts.map(({ x, width }) => x + width)), height: Math.max(0, ...parts.map(({ y, height }) => y + height)) };
}
