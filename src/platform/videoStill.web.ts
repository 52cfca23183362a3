/**
 * Loads the film into a video element outside the page, seeks to the asked time once the metadata
 * is there, then draws that frame on a canvas and returns it as a JPEG data URL.
 */
const WIDEST = 640;
const TIMEOUT_MS = 15_000;

function frameOf(film: HTMLVideoElement): string {
  const width = Math.min(WIDEST, film.videoWidth);
  // Keeps the film's proportions: 1920 × 1080 becomes 640 × 360, while a narrower film keeps its
  // size.
  const canvas = Object.assign(document.createElement('canvas'), { width, height: (width * film.videoHeight) / film.videoWidth });
  canvas.getContext('2d')?.drawImage(film, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', 0.7);
}

/** For a film of another site, this works only if that site allows it. */
export async function videoStill(uri: string, atMs: number): Promise<string> {
  const film = Object.assign(document.createElement('video'), { crossOrigin: 'anonymous', muted: true, playsInline: true, preload: 'metadata' });
  try {
    await new Promise((resolve, reject) => {
      const giveUp = () => reject(new Error('The film gives no picture'));
      setTimeout(giveUp, TIMEOUT_MS);
      film.onerror = giveUp;
      film.onloadedmetadata = () => (film.currentTime = Math.min(atMs / 1000, film.duration));
      // A film without a picture, such as mere sound, has a width of 0.
      film.onseeked = () => (film.videoWidth ? resolve(film) : giveUp());
      film.src = uri;
    });
    return frameOf(film);
  } finally {
    film.removeAttribute('src');
    film.load();
  }
}
