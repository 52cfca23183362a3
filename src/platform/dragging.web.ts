import type * as Phone from './dragging';

const QUIET_MS = 150;

/** A browser tells of no drags: wheel, finger and keys stand for them, and a moment of quiet for their end. */
export const dragging: typeof Phone.dragging = (onBegin, onEnd) => {
  let quiet: ReturnType<typeof setTimeout> | undefined;
  const move = () => {
    onBegin();
    clearTimeout(quiet);
    quiet = setTimeout(onEnd, QUIET_MS);
  };
  const onKeyDown = ({ key }: KeyboardEvent) => /^(Arrow(Up|Down)|Page|Home|End)/.test(key) && move();
  return { onTouchMove: move, ...{ onWheel: move, onKeyDown } };
};
