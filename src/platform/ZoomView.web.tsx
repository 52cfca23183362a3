/*
 * Touches, the wheel and the mouse each compute a new zoom, and `show` writes it straight into the
 * picture's style. The zoom lives in the closure of `followGestures`, not in React state, so
 * moving the picture renders nothing by itself. The parent hears only when the picture changes
 * between normal and enlarged. The effect attaches the listeners to the box and removes them on
 * unmount or when `side` changes.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { atRest, GLIDE_MS, movedBy, scaledBy, toggled, WHOLE, type Point, type Zoom, type ZoomViewProps } from './zoom';

const BOX = {
  flex: 1,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  overflow: 'hidden',
  touchAction: 'pan-x',
  cursor: 'zoom-in',
  userSelect: 'none',
} as const;
const DOUBLE_TAP = { ms: 320, reach: 32 };
/** How far a finger may move in a tap. */
const SLACK = 10;

const between = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);
/**
 * With one finger, `b` falls back to `a`, so the middle is the finger itself.
 */
const middleOf = ([a, b = a]: Point[]) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });

/** Lets fingers and the mouse move the picture, without rendering anything. Returns the function that ends this. */
function followGestures(box: HTMLElement, side: number, onZoomed: (isZoomed: boolean) => void): () => void {
  const picture = box.firstElementChild as HTMLElement;
  let zoom = WHOLE;
  let fingers: Point[] = [];
  let tapping: Point | undefined;
  // Minus infinity makes the time since the last tap infinite, so the first tap can't count as a
  // second one.
  let lastTap = { x: 0, y: 0, at: -Infinity };

  const frame = () => ({ width: box.clientWidth, height: box.clientHeight, side });
  // Counts from the middle of the box: with its left edge at 100 and a width of 400, a touch at
  // 350 gets x = 50.
  const pointOf = ({ clientX, clientY }: MouseEvent | Touch) => {
    const { left, top, width, height } = box.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  };
  const show = (next: Zoom, glides = false) => {
    // Must come before `zoom` is replaced, as it compares the old state with the new one.
    if (next.scale > 1 !== zoom.scale > 1) onZoomed(next.scale > 1);
    zoom = next;
    picture.style.transition = glides ? `transform ${GLIDE_MS}ms ease-out` : 'none';
    picture.style.transform = `translate(${zoom.x}px, ${zoom.y}px) scale(${zoom.scale})`;
    box.style.cursor = zoom.scale > 1 ? 'grab' : BOX.cursor;
  };

  const touchStart = ({ touches }: TouchEvent) => {
    fingers = Array.from(touches, pointOf);
    // A second finger ends the tap, and lifting it again doesn't bring the tap back.
    tapping = fingers.length === 1 ? fingers[0] : undefined;
  };
  const touchMove = (event: TouchEvent) => {
    const before = fingers;
    fingers = Array.from(event.touches, pointOf);
    if (tapping && between(tapping, fingers[0]) > SLACK) tapping = undefined;
    // While the picture isn't enlarged, one finger turns the page.
    if (fingers.length !== before.length || (fingers.length === 1 && zoom.scale === 1) || !event.cancelable) return;
    event.preventDefault();
    // Scales around the old middle of the fingers, then shifts by the way that middle has moved.
    // Fingers that go from 100 to 150 pixels apart give a factor of 1.5. A change in the number of
    // fingers was skipped above, as the middle would jump.
    const [from, to] = [middleOf(before), middleOf(fingers)];
    const factor = fingers.length > 1 ? between(fingers[0], fingers[1]) / between(before[0], before[1]) : 1;
    show(movedBy(scaledBy(zoom, factor, from, frame()), { x: to.x - from.x, y: to.y - from.y }, frame()));
  };
  const touchEnd = (event: TouchEvent) => {
    // The fingers still down become the new starting point, so the gesture can go on with one of
    // two.
    fingers = Array.from(event.touches, pointOf);
    if (fingers.length) return;
    if (!tapping) return show(atRest(zoom), true);
    // Otherwise the browser would also report two taps as a double click.
    if (event.cancelable) event.preventDefault();
    const isSecond = event.timeStamp - lastTap.at < DOUBLE_TAP.ms && between(tapping, lastTap) < DOUBLE_TAP.reach;
    // After a double tap the time is reset, so a quick third tap starts a new pair instead of
    // toggling again.
    lastTap = { ...tapping, at: isSecond ? -Infinity : event.timeStamp };
    if (isSecond) show(toggled(zoom, tapping, frame()), true);
  };
  const wheel = (event: WheelEvent) => {
    // A mostly sideways turn is left to the browser.
    if (Math.abs(event.deltaX) > Math.abs(event.deltaY)) return;
    event.preventDefault();
    // Browsers report a pinch on a trackpad as small steps of the wheel with the control key.
    const next = scaledBy(zoom, Math.exp(-event.deltaY * (event.ctrlKey ? 0.01 : 0.002)), pointOf(event), frame());
    // The exponent makes equal turns up and down cancel out: a deltaY of -100 enlarges by e^0.2,
    // about 1.22. Only zooming out goes through `atRest`. The small steps of a trackpad pinch
    // follow at once, without a glide.
    show(event.deltaY > 0 ? atRest(next) : next, !event.ctrlKey);
  };

  const ending = new AbortController();
  // The handlers call `preventDefault`, which a passive listener can't do.
  const options = { passive: false, signal: ending.signal };
  box.addEventListener('touchstart', touchStart, options);
  box.addEventListener('touchmove', touchMove, options);
  box.addEventListener('touchend', touchEnd, options);
  box.addEventListener('wheel', wheel, options);
  box.addEventListener('dblclick', (event) => show(toggled(zoom, pointOf(event), frame()), true), options);
  // Moves only while the main button alone is held.
  box.addEventListener('mousemove', ({ buttons, movementX: x, movementY: y }) => buttons === 1 && show(movedBy(zoom, { x, y }, frame())), options);
  return () => ending.abort();
}

export function ZoomView({ side, onZoomed, children }: ZoomViewProps) {
  const box = useRef<HTMLDivElement>(null);
  // Calls the latest `onZoomed`, so a new callback doesn't attach the listeners anew and lose the
  // zoom.
  const reportZoomed = useEffectEvent(onZoomed);
  useEffect(() => followGestures(box.current!, side, (isZoomed) => reportZoomed(isZoomed)), [side]);
  return (
    <div ref={box} style={BOX}>
      <div>{children}</div>
    </div>
  );
}
