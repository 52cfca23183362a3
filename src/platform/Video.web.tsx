import { useEffect, useRef } from 'react';
import type { VideoProps } from './Video';

const FILL = { position: 'absolute', inset: 0, width: '100%', height: '100%', pointerEvents: 'none' } as const;

/** A browser may refuse to start a film with sound; without it, it may. */
function play(film: HTMLVideoElement): void {
  film.play().catch((error: DOMException) => {
    if (error.name !== 'NotAllowedError' || film.muted) return;
    film.muted = true;
    play(film);
  });
}

export function Video({ uri, isPlaying, isMuted, contentFit }: VideoProps) {
  const element = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    const film = element.current;
    if (!film || !isPlaying) return;
    play(film);
    return () => film.pause();
  }, [uri, isPlaying]);
  return <video key={uri} ref={element} src={uri} muted={isMuted} loop playsInline disablePictureInPicture aria-hidden style={{ ...FILL, objectFit: contentFit }} />;
}
