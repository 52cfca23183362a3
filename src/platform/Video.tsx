import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView, type VideoPlayer } from 'expo-video';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

export type VideoProps = {
  uri: string;
  isPlaying: boolean;
  isMuted: boolean;
  contentFit: 'cover' | 'contain' | 'fill';
  /** Called each time the film has played to its end. */
  onEnd?: () => void;
  /** Called with the film's width divided by its height. */
  onRatio?: (ratio: number) => void;
  /** Called if the browser refuses to play it with sound, so that it plays muted. */
  onSilenced?: () => void;
  /** Called if the film can't be loaded or played. To try again, render it with a new `key`. */
  onError?: () => void;
};

function setUp(player: VideoPlayer, isMuted: boolean): void {
  player.loop = true;
  player.muted = isMuted;
  // A silent film must not stop the shopper's music.
  player.audioMixingMode = isMuted ? 'mixWithOthers' : 'auto';
  player.keepScreenOnWhilePlaying = !isMuted;
}

/** A looping film that fills the view around it. It is transparent until its first frame, so that a poster can be shown below it. */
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
      {/* Android's default surface ignores rounded corners and opacity. */}
      <VideoView
        player={player}
        surfaceType="textureView"
        nativeControls={false}
        allowsVideoFrameAnalysis={false}
        contentFit={contentFit}
        onFirstFrameRender={() => setShown(uri)}
        style={styles.film}
      />
    </View>
  );
}

// Not 0, as a view that is completely invisible may never get its first frame.
const styles = StyleSheet.create({ clear: { opacity: 0.01 }, film: { flex: 1 } });
