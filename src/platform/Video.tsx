import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView, type VideoPlayer } from 'expo-video';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

export type VideoProps = {
  uri: string;
  isPlaying: boolean;
  isMuted: boolean;
  contentFit: 'cover' | 'contain' | 'fill';
  /** Each time it has played through. */
  onEnd?: () => void;
  /** Told its width to its height. */
  onRatio?: (ratio: number) => void;
  /** A browser would play it only without sound. */
  onSilenced?: () => void;
  /** It can't be loaded or played. A new `key` tries again. */
  onError?: () => void;
};

function setUp(player: VideoPlayer, isMuted: boolean): void {
  player.loop = true;
  player.muted = isMuted;
  // A silent film must not stop the shopper's music.
  player.audioMixingMode = isMuted ? 'mixWithOthers' : 'auto';
  player.keepScreenOnWhilePlaying = !isMuted;
}

/** A looping film that fills the view around it. It is clear until its first frame, so what lies under it is its poster. */
export function Video({ uri, isPlaying, isMuted, contentFit, onEnd, onRatio, onError }: VideoProps) {
  const player = useVideoPlayer(uri, (made) => setUp(made, isMuted));
  const [shown, setShown] = useState<string>();
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'statusChange', ({ status }) => status === 'error' && onError?.());
  useEventListener(player, 'sourceLoad', ({ availableVideoTracks: [track] }) => {
    if (track?.size.height) onRatio?.(track.size.width / track.size.height);
  });
  useEffect(() => setUp(player, isMuted), [player, isMuted]);
  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, shown !== uri && styles.clear]}>
      {/* Android's other surface follows neither round corners nor opacity. */}
      <VideoView player={player} surfaceType="textureView" nativeControls={false} allowsVideoFrameAnalysis={false} contentFit={contentFit} onFirstFrameRender={() => setShown(uri)} style={styles.film} />
    </View>
  );
}

// Not 0: a view that can't be seen at all may never be given a frame.
const styles = StyleSheet.create({ clear: { opacity: 0.01 }, film: { flex: 1 } });
