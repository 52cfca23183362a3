import { useEffect, useEffectEvent, useRef } from 'react';
import { atRest, GLIDE_MS, movedBy, scaledBy, toggled, WHOLE, type Point, type Zoom, type ZoomViewProps } from './zoom';

const ROOM = { flex: 1, display: 'flex', alignItems: 'center', justifyContent: 'center', overflow: 'hidden', touchAction: 'pan-x', cursor: 'zoom-in', userSelect: 'none' } as const;
const DOUBLE_TAP = { ms: 320, reach: 32 };
/** A finger that taps may move this far. */
const SLACK = 10;

const between = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);
const middleOf = ([a, b = a]: Point[]) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });

/** Moves the picture itself, without a redrawing in between. Returns what ends that. */
function followHands(room: HTMLElement, side: number, onZoomed: (isZoomed: boolean) => void): () => void {
  const picture = room.firstElementChild as HTMLElement;
  let zoom = WHOLE;
  let fingers: Point[] = [];
  let tapping: Point | undefined;
  let lastTap = { x: 0, y: 0, at: -Infinity };

  const frame = () => ({ width: room.clientWidth, height: room.clientHeight, side });
  const pointOf = ({ clientX, clientY }: MouseEvent | Touch) => {
    const { left, top, width, height } = room.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  };
  const show = (next: Zoom, glides = false) => {
    if (next.scale > 1 !== zoom.scale > 1) onZoomed(next.scale > 1);
    zoom = next;
    picture.style.transition = glides ? `transform ${GLIDE_MS}ms ease-out` : 'none';
    picture.style.transform = `translate(${zoom.x}px, ${zoom.y}px) scale(${zoom.scale})`;
    room.style.cursor = zoom.scale > 1 ? 'grab' : ROOM.cursor;
  };

  const touchStart = ({ touches }: TouchEvent) => {
    fingers = Array.from(touches, pointOf);
    tapping = fingers.length === 1 ? fingers[0] : undefined;
  };
  const touchMove = (event: TouchEvent) => {
    const before = fingers;
    fingers = Array.from(event.touches, pointOf);
    if (tapping && between(tapping, fingers[0]) > SLACK) tapping = undefined;
    // One finger on a whole picture turns the page.
    if (fingers.length !== before.length || (fingers.length === 1 && zoom.scale === 1) || !event.cancelable) return;
    event.preventDefault();
    const [from, to] = [middleOf(before), middleOf(fingers)];
    const factor = fingers.length > 1 ? between(fingers[0], fingers[1]) / between(before[0], before[1]) : 1;
    show(movedBy(scaledBy(zoom, factor, from, frame()), { x: to.x - from.x, y: to.y - from.y }, frame()));
  };
  const touchEnd = (event: TouchEvent) => {
    fingers = Array.from(event.touches, pointOf);
    if (fingers.length) return;
    if (!tapping) return show(atRest(zoom), true);
    // Or the browser would make a double click of two taps as well.
    if (event.cancelable) event.preventDefault();
    const isSecond = event.timeStamp - lastTap.at < DOUBLE_TAP.ms && between(tapping, lastTap) < DOUBLE_TAP.reach;
    lastTap = { ...tapping, at: isSecond ? -Infinity : event.timeStamp };
    if (isSecond) show(toggled(zoom, tapping, frame()), true);
  };
  const wheel = (event: WheelEvent) => {
    if (Math.abs(event.deltaX) > Math.abs(event.deltaY)) return;
    event.preventDefault();
    // A trackpad tells a pinch as small steps of the wheel with the control key.
    const next = scaledBy(zoom, Math.exp(-event.deltaY * (event.ctrlKey ? 0.01 : 0.002)), pointOf(event), frame());
    show(event.deltaY > 0 ? atRest(next) : next, !event.ctrlKey);
  };

  const ending = new AbortController();
  const options = { passive: false, signal: ending.signal };
  room.addEventListener('touchstart', touchStart, options);
  room.addEventListener('touchmove', touchMove, options);
  room.addEventListener('touchend', touchEnd, options);
  room.addEventListener('wheel', wheel, options);
  room.addEventListener('dblclick', (event) => show(toggled(zoom, pointOf(event), frame()), true), options);
  room.addEventListener('mousemove', ({ buttons, movementX: x, movementY: y }) => buttons === 1 && show(movedBy(zoom, { x, y }, frame())), options);
  return () => ending.abort();
}

export function ZoomView({ side, onZoomed, children }: ZoomViewProps) {
  const room = useRef<HTMLDivElement>(null);
  const tell = useEffectEvent(onZoomed);
  useEffect(() => followHands(room.current!, side, (isZoomed) => tell(isZoomed)), [side]);
  return (
    <div ref={room} style={ROOM}>
      <div>{children}</div>
    </div>
  );
}
