import type * as Phone from './dragging';

const QUIET_MS = 150;

/** Browsers don't report drags. Here the wheel, touches and keys count as a drag, which ends after a short pause. */
export const dragging: typeof Phone.dragging = (onBegin, onEnd) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const move = () => {
    onBegin();
    clearTimeout(timer);
    timer = setTimeout(onEnd, QUIET_MS);
  };
  const onKeyDown = ({ key }: KeyboardEvent) => /^(Arrow(Up|Down)|Page|Home|End)/.test(key) && move();
  return { onTouchMove: move, ...{ onWheel: move, onKeyDown } };
};
