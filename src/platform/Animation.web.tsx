import type { AnimationItem } from 'lottie-web';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { Animated, View } from 'react-native';
import type { AnimationProps } from './Animation';
import { isPlayable } from './animationDocument';

/** This build of the engine leaves out expressions, so a downloaded document can run no script. */
const loadEngine = () => import('lottie-web/build/player/lottie_light').then((engine) => engine.default);

const fit = { contain: 'xMidYMid meet', cover: 'xMidYMid slice' };

// An animated value reports only changes to its listeners, so its first value is read directly.
const valueOf = (progress: Animated.Value) => (progress as unknown as { __getValue(): number }).__getValue();

/** Plays a Lottie document. */
export function Animation({ source, autoPlay = false, loop = false, speed = 1, progress, resizeMode = 'contain', style, onEnd }: AnimationProps) {
  const box = useRef<View>(null);
  const player = useRef<AnimationItem>(null);

  const show = (value: number) => {
    const frames = player.current?.totalFrames ?? 0;
    // `frames` itself is just after the last frame, where nothing is visible.
    player.current?.goToAndStop(Math.min(value * frames, frames - 0.01), true);
  };
  const start = useEffectEvent((item: AnimationItem) => {
    player.current = item;
    item.setSpeed(speed);
    item.addEventListener('complete', () => onEnd?.());
    if (progress !== undefined) show(typeof progress === 'number' ? progress : valueOf(progress));
  });

  // A layout effect, so that an animation that was loaded before is visible in the first paint.
  useLayoutEffect(() => {
    let wanted = true;
    Promise.all([loadEngine(), typeof source === 'function' ? source() : source]).then(
      ([engine, document]) => {
        if (!wanted || !isPlayable(document)) return;
        start(
          engine.loadAnimation({
            container: box.current as unknown as Element,
            renderer: 'svg',
            loop,
            autoplay: autoPlay,
            // Copied, as the engine changes the document it plays.
            animationData: structuredClone(document),
            rendererSettings: { preserveAspectRatio: fit[resizeMode] },
          }),
        );
      },
      () => undefined,
    );
    return () => {
      wanted = false;
      player.current?.destroy();
      player.current = null;
    };
  }, [source, autoPlay, loop, resizeMode]);

  const follow = useEffectEvent(show);
  useEffect(() => {
    if (typeof progress === 'number') follow(progress);
    if (typeof progress !== 'object') return;
    const listener = progress.addListener(({ value }) => follow(value));
    return () => progress.removeListener(listener);
  }, [progress]);

  return <View ref={box} style={style} />;
}
