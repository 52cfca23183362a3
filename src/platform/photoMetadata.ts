import { File } from 'expo-file-system';
import { files } from './files';

type Picked = { uri: string; base64?: string | null };

/**
 * Replaces a photo's file by one that holds only the picture. The original also says where and when it was taken, and the
 * picker copies that into its own file. But the picker's `base64` holds only the picture, always as a JPEG.
 */
export async function withoutMetadata({ uri, base64 }: Picked, _quality: number): Promise<{ uri: string; base64: string }> {
  if (!base64) throw new Error('The picker gave no picture');
  const clean = new File(uri.replace(/\.\w+$/, '') + '.jpg');
  clean.write(base64, { encoding: 'base64' });
  if (clean.uri !== uri) files.discard(uri);
  return { uri: clean.uri, base64 };
}
