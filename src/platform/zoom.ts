import type { ReactNode } from 'react';

export type ZoomViewProps = {
  /** The side of the square in the middle. */
  side: number;
  /** Called when the zoom starts and ends. Meanwhile nothing around the picture may scroll. */
  onZoomed: (isZoomed: boolean) => void;
  children: ReactNode;
};

/** Measured from the middle of the frame. */
export type Point = { x: number; y: number };
export type Zoom = Point & { scale: number };
/** The size of the view, and the side of the square that is zoomed in it. */
export type Frame = { width: number; height: number; side: number };

export const WHOLE: Zoom = { scale: 1, x: 0, y: 0 };
export const MOST_ZOOM = 2;
/** Below this scale, the picture returns to its normal size when the fingers are lifted. */
const NEARLY_WHOLE = 1.05;
export const GLIDE_MS = 220;

/** Moves the picture, but never so far that a gap appears between its edge and the frame's. */
export function movedBy({ scale, x, y }: Zoom, by: Point, { width, height, side }: Frame): Zoom {
  'worklet';
  const within = (value: number, available: number) => {
    const most = Math.max(0, (side * scale - available) / 2);
    return Math.min(most, Math.max(-most, value)) || 0;
  };
  return { scale, x: within(x + by.x, width), y: within(y + by.y, height) };
}

/** Changes the scale. The spot of the picture at `at` stays there. */
export function scaledBy(zoom: Zoom, factor: number, at: Point, frame: Frame): Zoom {
  'worklet';
  const scale = Math.min(MOST_ZOOM, Math.max(1, zoom.scale * factor));
  const growth = scale / zoom.scale - 1;
  return movedBy({ ...zoom, scale }, { x: (zoom.x - at.x) * growth, y: (zoom.y - at.y) * growth }, frame);
}

/** The zoom after a double tap. */
export function toggled(zoom: Zoom, at: Point, frame: Frame): Zoom {
  'worklet';
  return zoom.scale > 1 ? WHOLE : scaledBy(zoom, MOST_ZOOM, at, frame);
}

export function atRest(zoom: Zoom): Zoom {
  'worklet';
  return zoom.scale < NEARLY_WHOLE ? WHOLE : zoom;
}
