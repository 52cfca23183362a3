import { createContext, use } from 'react';
import type { NativeScrollEvent, ScrollView, View } from 'react-native';
import { dragging } from '@/platform/dragging';
import { height as windowHeight, responsiveHeight } from '@/utils/sizing';

/** How far below the window's upper edge sections are rendered in advance. */
const AHEAD = 2 * windowHeight;
const WITHOUT_SECTION = responsiveHeight(10);
const FOLLOW_MS = 20_000;
const MOST_FOLLOWS = 5;

type Jump = {
  /** Room left above the section. */
  above?: number;
  /** How long the page must keep its height before the section is followed to its new place. */
  settleMs?: number;
};

type Owner = {
  /** The sections in their order. */
  keys: string[];
  /** At least so many of them are needed now, or soon. */
  render(count: number, isUrgent: boolean): void;
  /** The shopper let go, and has been this far down, in percent. */
  onDepth(percent: number): void;
};

/** Follows the page's scrolling without a new rendering. */
export function scroller({ keys, render, onDepth }: Owner) {
  const frames = new Map<string, View>();
  let list: ScrollView | null = null;
  let content: View | null = null;
  let [offset, way, renderedHeight, deepest] = [0, 0, 0, 0];
  /** The next section is asked for only when the one before it has been painted. */
  let [asked, painted] = [1, 0];
  /** Sections above the one jumped to may still grow. It is followed for a while, until the shopper scrolls herself. */
  let followed: (Required<Jump> & { key: string; until: number; times: number }) | null = null;
  let settling: ReturnType<typeof setTimeout> | undefined;

  const scrollTo = (y: number) => list?.scrollTo({ y: Math.max(0, y), animated: true });
  function show(key: string, above: number) {
    const frame = frames.get(key);
    if (frame && content) frame.measureLayout(content, (_x, y) => scrollTo(y - above));
    else scrollTo(WITHOUT_SECTION);
  }
  function follow() {
    if (followed && Date.now() < followed.until && ++followed.times <= MOST_FOLLOWS) show(followed.key, followed.above);
  }
  function renderAhead() {
    if (painted >= asked && asked < keys.length && renderedHeight < offset + AHEAD) render(++asked, false);
  }

  return {
    holdList: (view: ScrollView | null) => void (list = view),
    holdContent: (view: View | null) => void (content = view),
    holdFrame(key: string, view: View | null) {
      if (view) frames.set(key, view);
      else frames.delete(key);
    },

    onRendered(count: number) {
      const awaited = followed ? keys.indexOf(followed.key) : -1;
      if (awaited >= painted && awaited < count) follow();
      painted = count;
      renderAhead();
    },
    onRenderedHeight(height: number) {
      renderedHeight = height;
      renderAhead();
      clearTimeout(settling);
      if (followed) settling = setTimeout(follow, followed.settleMs);
    },
    onScroll({ contentOffset, contentSize }: NativeScrollEvent) {
      offset = contentOffset.y;
      way = contentSize.height - windowHeight;
      deepest = Math.max(deepest, offset);
      renderAhead();
    },
    drags: dragging(
      () => (followed = null),
      // Divided only now: the page grows while she scrolls.
      () => way > 0 && deepest > 0 && onDepth((deepest / way) * 100),
    ),

    jumpTo(key: string, { above = 0, settleMs = 200 }: Jump = {}) {
      followed = { key, above, settleMs, until: Date.now() + FOLLOW_MS, times: 0 };
      const place = keys.indexOf(key);
      if (place < painted) return show(key, above);
      asked = Math.max(asked, place + 1);
      render(asked, true);
    },
    /** A press on the page may open or close a section; that is no reason to scroll. It leaves the press to whom it is for. */
    letGo() {
      followed = null;
      return false;
    },
  };
}

export const JumpContext = createContext<ReturnType<typeof scroller>['jumpTo']>(() => undefined);

/** Scrolls the page to the section of a key. */
export const useJump = () => use(JumpContext);
