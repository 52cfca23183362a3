import type { Box, Size } from '../measure';

type Preferences = {
  /** The space between icon and bubble, where the pointer is. */
  gap: number;
  /** How far the bubble sticks out past the icon on its shorter side. */
  reach: number;
  above: boolean;
  toRight: boolean;
};

/** The least distance to the window's edges. */
const EDGE = 8;

/**
 * Where to put an icon's bubble: on the preferred side if it fits there, and never outside the window. `pointer` is the
 * icon's middle, measured from the bubble's left.
 */
export function placeBubble(icon: Box, bubble: Size, area: Size, { gap, reach, above, toRight }: Preferences) {
  const spaceAbove = icon.y - gap - EDGE;
  const spaceBelow = area.height - icon.y - icon.height - gap - EDGE;
  const [preferred, other] = above ? [spaceAbove, spaceBelow] : [spaceBelow, spaceAbove];
  const isAbove = preferred < bubble.height && other > preferred ? !above : above;

  const preferredLeft = toRight ? icon.x - reach : icon.x + icon.width + reach - bubble.width;
  const left = Math.max(EDGE, Math.min(preferredLeft, area.width - bubble.width - EDGE));
  return {
    isAbove,
    left,
    top: isAbove ? icon.y - gap - bubble.height : icon.y + icon.height + gap,
    pointer: icon.x + icon.width / 2 - left,
  };
}
