/*
 * Plays a film in a video element that follows `isPlaying`. Starts go through `play`, which falls
 * back to muted playback if sound is refused. With `onEnd`, the film is restarted by hand instead
 * of looping.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import type { VideoProps } from './Video';

const FILL = { position: 'absolute', inset: 0, width: '100%', height: '100%', pointerEvents: 'none' } as const;

/** Starts a film. If the browser refuses to play it with sound, it plays muted. */
function play(film: HTMLVideoElement, onSilenced?: () => void): void {
  film.play().catch((error: DOMException) => {
    // A pause before playback has begun also rejects, under another name, and mustn't mute the
    // film. A muted film that is refused again stops here instead of retrying forever.
    if (error.name !== 'NotAllowedError' || film.muted) return;
    film.muted = true;
    onSilenced?.();
    play(film);
  });
}

export function Video({ uri, isPlaying, isMuted, contentFit, onEnd, onRatio, onSilenced, onError }: VideoProps) {
  const element = useRef<HTMLVideoElement>(null);
  // Calls the latest callback without making it a dependency that would restart the effect.
  const reportSilenced = useEffectEvent(() => onSilenced?.());
  useEffect(() => {
    const film = element.current;
    if (!film || !isPlaying) return;
    play(film, () => reportSilenced());
    return () => film.pause();
  }, [uri, isPlaying]);
  return (
    <video
      key={uri}
      ref={element}
      src={uri}
      muted={isMuted}
      // With `loop`, the browser never reports the end.
      loop={!onEnd}
      onEnded={({ currentTarget: film }) => {
        play(film);
        onEnd?.();
      }}
      onLoadedMetadata={({ currentTarget: film }) => film.videoHeight > 0 && onRatio?.(film.videoWidth / film.videoHeight)}
      onError={() => onError?.()}
      playsInline
      disablePictureInPicture
      aria-hidden
      style={{ ...FILL, objectFit: contentFit }}
    />
  );
}
