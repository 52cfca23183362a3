import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { ReactTestRendererJSON, ReactTestRendererNode } from 'react-test-renderer';
import type { Host } from './host';
import { INSETS, SIZE } from './size';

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

/** The engine, loaded by `environment.js`. Its constants, such as FLEX_DIRECTION_ROW, are numbers. */
declare const yoga: { Node: { create: (config: Config) => Node }; Config: { create: () => Config } } & Record<Uppercase<string>, number>;

/** The styles whose values are words, with the prefix of the engine's constants for them. */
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

/** Passes a view's style to the engine, without colours and other things that don't change the layout. */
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

/** Such a view keeps its content clear of the notch and of the bar at the lower edge. */
function applyInsets(node: Node, edges: Record<string, string>, style: Style) {
  const around = { top: style.paddingVertical, bottom: style.paddingVertical, left: style.paddingHorizontal, right: style.paddingHorizontal };
  for (const [edge, inset] of Object.entries(INSETS) as [keyof typeof INSETS, number][]) {
    const own = style[`padding${capital(edge)}`] ?? around[edge] ?? style.padding ?? 0;
    if (edges[edge] === 'additive') node.setPadding(constant('EDGE', edge), Number(own) + inset);
  }
}

/** A letter's width and a line's height, relative to the font size. Roughly those of the shop's own fonts. */
const LETTER = 0.5;
const LINE = 1.25;

/** Makes a text as large as its lines. */
function applyText(node: Node, text: string, { fontSize = 14, lineHeight = Number(fontSize) * LINE }: Style, lineLimit?: number) {
  node.setMeasureFunc((room: number, mode: number) => {
    const widest = mode === yoga.MEASURE_MODE_UNDEFINED ? Infinity : room;
    const widths = text.split('\n').map((line) => line.length * Number(fontSize) * LETTER);
    const lines = widths.reduce((sum, width) => sum + Math.max(1, Math.ceil(width / widest)), 0);
    return { width: Math.min(widest, Math.max(...widths)), height: Math.min(lines, lineLimit || Infinity) * Number(lineHeight) };
  });
}

/** A view with its layout. `x` and `y` are relative to its parent. */
export type View = {
  host: Host;
  type: string;
  text: string;
  /** Its `pointerEvents`: whether a finger reaches the view itself and its parts. */
  touches: 'auto' | 'none' | 'box-none' | 'box-only';
  x: number;
  y: number;
  width: number;
  height: number;
  around?: View;
  parts: View[];
};

/** Includes the views of covered screens, which keep their last position. */
const views = new WeakMap<Host, View>();
/** The app first, then each open modal; the topmost is last. */
let windows: View[][] = [[]];
let isStale = true;

/** Texts that were rendered outside a text view. On a phone, such a text crashes the app. */
export const strayTexts = new Set<string>();

const WINDOWS = ['Modal', 'RNSFullWindowOverlay'];

const textIn = (node: ReactTestRendererNode): string => (typeof node === 'string' ? node : (node.children ?? []).map(textIn).join(''));

function layOut(rendered: ReactTestRendererJSON[]) {
  const config = yoga.Config.create();
  config.setErrata(yoga.ERRATA_ALL);
  config.setPointScaleFactor(SIZE.scale);
  const nodes = new Map<View, Node>();
  windows = [];

  function build({ type, props, children }: ReactTestRendererJSON, window: View[], around?: View): View {
    const node = yoga.Node.create(config);
    const text = type === 'TextInput' ? (props.text ?? '') : type === 'Text' ? (children ?? []).map(textIn).join('') : '';
    const style = (StyleSheet.flatten(props.style) ?? {}) as Style;
    const touches = (style.pointerEvents ?? props.pointerEvents ?? 'auto') as View['touches'];
    const view: View = { host: props.host, type, text, touches, x: 0, y: 0, width: 0, height: 0, around, parts: [] };
    nodes.set(view, node);
    if (view.host) {
      views.set(view.host, view);
      window.push(view);
    }
    applyStyle(node, style);
    if (type === 'RNCSafeAreaView') applyInsets(node, props.edges, style);
    if (type === 'Text') applyText(node, text, style, props.numberOfLines);
    else if (type === 'TextInput') applyText(node, text || (props.placeholder ?? ''), style, 1);
    // A phone shows only the uppermost screen of a stack.
    else for (const part of (children ?? []).slice(type === 'RNSScreenStack' ? -1 : 0)) addPart(view, part, window);
    return view;
  }

  function addPart(view: View, part: ReactTestRendererNode, window: View[]) {
    if (typeof part === 'string') return strayTexts.add(part);
    if (WINDOWS.includes(part.type)) return addWindow([part]);
    const inner = build(part, window, view);
    nodes.get(view)!.insertChild(nodes.get(inner)!, view.parts.push(inner) - 1);
  }

  function addWindow(parts: ReactTestRendererJSON[]) {
    const window: View[] = [];
    windows.push(window);
    for (const part of parts) {
      const root = build(part, window);
      const node = nodes.get(root)!;
      node.setWidth(SIZE.width);
      node.setHeight(SIZE.height);
      node.calculateLayout(SIZE.width, SIZE.height);
      place(root);
      node.freeRecursive();
    }
  }

  function place(view: View) {
    const { left: x, top: y, width, height } = nodes.get(view)!.getComputedLayout();
    Object.assign(view, { x, y, width, height });
    view.parts.forEach(place);
  }

  addWindow(rendered);
  config.free();
}

/** Called after each render. The layout is calculated again when it is next needed. */
export const markStale = () => void (isStale = true);

function refresh() {
  if (!isStale || !screen) return;
  isStale = false;
  const rendered = screen.toJSON();
  if (rendered) layOut([rendered].flat());
}

const NOWHERE = { x: 0, y: 0, width: 0, height: 0 };

export function viewOf(host: Host): Pick<View, 'x' | 'y' | 'width' | 'height'> & Partial<View> {
  refresh();
  return views.get(host) ?? NOWHERE;
}

/** The views of the app, then those of each open modal; the topmost is last, and only that one can be touched. */
export function shownWindows(): View[][] {
  refresh();
  return windows;
}
