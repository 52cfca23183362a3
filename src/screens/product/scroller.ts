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
  /** The space left above the section. */
  above?: number;
  /** How long the page's height must stay the same before the page scrolls to the section's new position. */
  settleMs?: number;
};

type ScrollerProps = {
  /** The sections in their order. */
  keys: string[];
  /** Called when at least `count` sections are needed, now or soon. */
  render(count: number, isUrgent: boolean): void;
  /** Called at the end of a drag, with the lowest position that the shopper has reached, in percent. */
  onDepth(percent: number): void;
};

/** Handles the page's scrolling without rendering the page again. */
export function scroller({ keys, render, onDepth }: ScrollerProps) {
  const frames = new Map<string, View>();
  let list: ScrollView | null = null;
  let content: View | null = null;
  let [offset, scrollable, renderedHeight, deepest] = [0, 0, 0, 0];
  /** The next section is requested only when the one before it has been painted. */
  let [requested, painted] = [1, 0];
  /** The section jumped to. Sections above it may still grow, so the page scrolls to it again for a while, until the shopper scrolls herself. */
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
    if (painted >= requested && requested < keys.length && renderedHeight < offset + AHEAD) render(++requested, false);
  }

  return {
    setList: (view: ScrollView | null) => void (list = view),
    setContent: (view: View | null) => void (content = view),
    setFrame(key: string, view: View | null) {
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
      scrollable = contentSize.height - windowHeight;
      deepest = Math.max(deepest, offset);
      renderAhead();
    },
    drags: dragging(
      () => (followed = null),
      // Calculated only now, as the page grows while the shopper scrolls.
      () => scrollable > 0 && deepest > 0 && onDepth((deepest / scrollable) * 100),
    ),

    jumpTo(key: string, { above = 0, settleMs = 200 }: Jump = {}) {
      followed = { key, above, settleMs, until: Date.now() + FOLLOW_MS, times: 0 };
      const place = keys.indexOf(key);
      if (place < painted) return show(key, above);
      requested = Math.max(requested, place + 1);
      render(requested, true);
    },
    /** Called at a press on the page, which may open or close a section: that mustn't scroll the page. False leaves the press to its button. */
    stopFollowing() {
      followed = null;
      return false;
    },
  };
}

export const JumpContext = createContext<ReturnType<typeof scroller>['jumpTo']>(() => undefined);

/** Scrolls the page to the section of a key. */
export const useJump = () => use(JumpContext);
