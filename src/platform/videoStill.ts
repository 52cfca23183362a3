import { getThumbnailAsync } from 'expo-video-thumbnails';

/** Saves a film's frame at the given time as a picture, and returns its address. Rejects if the film can't be read. */
export const videoStill = async (uri: string, atMs: number): Promise<string> => (await getThumbnailAsync(uri, { time: atMs, quality: 0.7 })).uri;
