/** A hand that clicks may move this far. */
const SLACK = 6;
/** The farthest that a snapping row glides on, in its own widths: a short drag turns a page, a long one turns no second. */
const MOST_GLIDE = 0.4;
/** A glide that something else has ended never arrives. */
const MOST_GLIDE_MS = 1000;

const movesSideways = (box: HTMLElement) => box.scrollWidth > box.clientWidth + 1 && /auto|scroll/.test(getComputedStyle(box).overflowX);

/** The nearest row around the pointer. A card's own pictures give way to the rail that the card stands in. */
function rowAround(target: HTMLElement): HTMLElement | undefined {
  const rows: HTMLElement[] = [];
  for (let box: HTMLElement | null = target; box; box = box.parentElement) if (movesSideways(box)) rows.push(box);
  return rows.find((row) => !('pageStrip' in row.dataset)) ?? rows[0];
}

/** A row that snaps would jump back at every move of the mouse. The rule stands in `public/index.html`. */
const setLoose = (row: HTMLElement, isLoose: boolean) => row.toggleAttribute('data-loose', isLoose);

let held: HTMLElement | undefined;

/** Lets the row glide to the place where it would snap. */
function settle(row: HTMLElement, moved: number): void {
  const from = row.scrollLeft;
  setLoose(row, false);
  if (getComputedStyle(row).scrollSnapType === 'none') return;
  // Only the browser knows the places: it is asked by a jump that is undone before it draws.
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
  // A scroll view has put its own `scrollTo` in the place of the browser's.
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
    // A drag is no tap. Its click, if there is one, follows at once; the next press or key is the shopper's own.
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

/** Whatever scrolls sideways, anywhere in the app, follows a mouse as it follows a finger. */
export function followMouseDrags(): () => void {
  document.addEventListener('pointerdown', hold, true);
  return () => document.removeEventListener('pointerdown', hold, true);
}
