import { getThumbnailAsync } from 'expo-video-thumbnails';

/** The address of a picture on this device: the film's frame at that time. Rejects when it is no film, or can't be read. */
export const videoStill = async (uri: string, atMs: number): Promise<string> => (await getThumbnailAsync(uri, { time: atMs, quality: 0.7 })).uri;
