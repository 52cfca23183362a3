import LottieView from 'lottie-react-native';
import { useEffect, useState } from 'react';
import { Animated, View, type StyleProp, type ViewStyle } from 'react-native';
import { isPlayable, type AnimationDocument, type AnimationSource } from './animationDocument';

export type AnimationProps = {
  source: AnimationSource;
  /** Plays from the start as soon as it is shown. */
  autoPlay?: boolean;
  loop?: boolean;
  speed?: number;
  /** From 0, the first frame, to 1, the last. Drive an animated value with `useNativeDriver: false`. */
  progress?: number | Animated.Value;
  resizeMode?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
  /** Called when an animation that doesn't loop has played to its end. */
  onEnd?: () => void;
};

const AnimatedLottie = Animated.createAnimatedComponent(LottieView);

function useDocument(source: AnimationSource) {
  const [loaded, setLoaded] = useState<{ source: AnimationSource; document: AnimationDocument }>();
  useEffect(() => {
    let wanted = true;
    if (typeof source === 'function') {
      source().then(
        (document) => wanted && setLoaded({ source, document }),
        () => undefined,
      );
    }
    return () => {
      wanted = false;
    };
  }, [source]);
  if (typeof source !== 'function') return source;
  return loaded?.source === source ? loaded.document : null;
}

/** Plays a Lottie document. */
export function Animation({ source, autoPlay = false, loop = false, speed = 1, progress, resizeMode = 'contain', style, onEnd }: AnimationProps) {
  const document = useDocument(source);
  if (!document || !isPlayable(document)) return <View style={style} />;
  return (
    <AnimatedLottie
      source={document as never}
      autoPlay={autoPlay}
      loop={loop}
      speed={speed}
      progress={progress}
      resizeMode={resizeMode}
      style={style}
      onAnimationFinish={(cancelled) => {
        if (!cancelled) onEnd?.();
      }}
    />
  );
}
