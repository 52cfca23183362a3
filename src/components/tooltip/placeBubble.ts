import type { Box, Size } from '../measure';

type Wish = {
  /** The space between icon and bubble, where the pointer is. */
  gap: number;
  /** How far the bubble sticks out past the icon on its shorter side. */
  reach: number;
  above: boolean;
  toRight: boolean;
};

/** The least distance to the window's edges. */
const EDGE = 8;

/** Where to put an icon's bubble: as wished if it fits, and never outside the window. `pointer` is the icon's middle, measured from the bubble's left. */
export function placeBubble(icon: Box, bubble: Size, area: Size, { gap, reach, above, toRight }: Wish) {
  const roomAbove = icon.y - gap - EDGE;
  const roomBelow = area.height - icon.y - icon.height - gap - EDGE;
  const [wished, other] = above ? [roomAbove, roomBelow] : [roomBelow, roomAbove];
  const isAbove = wished < bubble.height && other > wished ? !above : above;

  const wishedLeft = toRight ? icon.x - reach : icon.x + icon.width + reach - bubble.width;
  const left = Math.max(EDGE, Math.min(wishedLeft, area.width - bubble.width - EDGE));
  return {
    isAbove,
    left,
    top: isAbove ? icon.y - gap - bubble.height : icon.y + icon.height + gap,
    pointer: icon.x + icon.width / 2 - left,
  };
}
