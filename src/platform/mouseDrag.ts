/** How far the mouse may move in a click. */
const SLACK = 6;
/** How far a snapping row may glide on after a drag, in row widths. So a short drag can turn a page, but a long one doesn't turn two. */
const MOST_GLIDE = 0.4;
/** After this time a glide counts as ended, as an interrupted one never reaches its place. */
const MOST_GLIDE_MS = 1000;

const movesSideways = (box: HTMLElement) => box.scrollWidth > box.clientWidth + 1 && /auto|scroll/.test(getComputedStyle(box).overflowX);

/** The row that a drag at this element moves: the nearest one, but for a card in a rail that is the rail, not the strip of the card's pictures. */
function rowAround(target: HTMLElement): HTMLElement | undefined {
  const rows: HTMLElement[] = [];
  for (let box: HTMLElement | null = target; box; box = box.parentElement) if (movesSideways(box)) rows.push(box);
  return rows.find((row) => !('pageStrip' in row.dataset)) ?? rows[0];
}

/** Turns scroll snapping off, as a row would otherwise jump back at every move of the mouse. The CSS rule is in `public/index.html`. */
const setLoose = (row: HTMLElement, isLoose: boolean) => row.toggleAttribute('data-loose', isLoose);

let held: HTMLElement | undefined;

/** Lets the row glide to the place where it would snap. */
function settle(row: HTMLElement, moved: number): void {
  const from = row.scrollLeft;
  setLoose(row, false);
  if (getComputedStyle(row).scrollSnapType === 'none') return;
  // Only the browser knows where the row snaps. So the row jumps there, its position is read, and the jump is undone before anything is painted.
  row.scrollLeft = from + Math.sign(moved) * Math.min(2 * Math.abs(moved), MOST_GLIDE * row.clientWidth);
  const left = row.scrollLeft;
  if (Math.abs(left - from) < 1) return;
  setLoose(row, true);
  row.scrollLeft = from;
  const latest = performance.now() + MOST_GLIDE_MS;
  const snapOnArrival = () => {
    if (held === row) return;
    if (row.clientWidth && Math.abs(row.scrollLeft - left) >= 1 && performance.now() < latest) requestAnimationFrame(snapOnArrival);
    else setLoose(row, false);
  };
  // Not `scrollTo`, which scroll views replace with a function of their own.
  row.scroll({ left, behavior: 'smooth' });
  requestAnimationFrame(snapOnArrival);
}

function swallow(event: Event): void {
  event.preventDefault();
  event.stopPropagation();
}

function hold(press: PointerEvent): void {
  const target = press.target as HTMLElement;
  if (press.pointerType !== 'mouse' || press.button !== 0 || target.closest('input, textarea')) return;
  const row = rowAround(target);
  if (!row) return;
  const start = row.scrollLeft;
  const ending = new AbortController();
  const whileHeld = { capture: true, signal: ending.signal };

  const move = ({ clientX }: PointerEvent) => {
    if (held !== row && Math.abs(clientX - press.clientX) <= SLACK) return;
    held = row;
    setLoose(row, true);
    row.scrollLeft = start + press.clientX - clientX;
  };
  const letGo = () => {
    ending.abort();
    if (held !== row) return;
    held = undefined;
    settle(row, row.scrollLeft - start);
    // Ignores the click that may follow a drag. It comes at once, so this ends with the next press or key.
    const over = new AbortController();
    const untilNext = { capture: true, signal: over.signal };
    window.addEventListener('click', swallow, untilNext);
    ['click', 'pointerdown', 'keydown'].forEach((name) => window.addEventListener(name, () => over.abort(), untilNext));
  };
  window.addEventListener('pointermove', move, whileHeld);
  window.addEventListener('pointerup', letGo, whileHeld);
  window.addEventListener('pointercancel', letGo, whileHeld);
  window.addEventListener('selectstart', swallow, whileHeld);
  window.addEventListener('dragstart', swallow, whileHeld);
}

/** Lets the mouse drag everything in the app that scrolls sideways, as a finger does. */
export function followMouseDrags(): () => void {
  document.addEventListener('pointerdown', hold, true);
  return () => document.removeEventListener('pointerdown', hold, true);
}
