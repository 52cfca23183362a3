import { File } from 'expo-file-system';
import { files } from './files';

type Picked = { uri: string; base64?: string | null };

/**
 * A photo's file tells where and when it was taken, and the picker copies all of that into its own. Its `base64` is drawn
 * anew from the picture alone: that takes the file's place, always as a JPEG.
 */
export async function redraw({ uri, base64 }: Picked, _quality: number): Promise<{ uri: string; base64: string }> {
  if (!base64) throw new Error('The picker gave no picture');
  const drawn = new File(uri.replace(/\.\w+$/, '') + '.jpg');
  drawn.write(base64, { encoding: 'base64' });
  if (drawn.uri !== uri) files.discard(uri);
  return { uri: drawn.uri, base64 };
}
