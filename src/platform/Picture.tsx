import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export type PictureSize = { width: number; height: number };

/** A remote address, or a picture that ships with the app. */
export type PictureSource = string | number;

export type PictureProps = {
  source: PictureSource;
  style?: StyleProp<ImageStyle>;
  contentFit?: 'cover' | 'contain' | 'fill';
  /** "high" for what the shopper sees first, "low" for what is below the window. */
  priority?: 'low' | 'normal' | 'high';
  blurRadius?: number;
  /** No grey tile while it loads. For icons, which are shown on other colours. */
  bare?: boolean;
  /** Without one the picture is decoration, and screen readers skip it. */
  accessibilityLabel?: string;
  testID?: string;
  /** Called with the picture's own size once it has loaded. */
  onLoad?: (size: PictureSize) => void;
  onError?: () => void;
};

/** One grey pixel, stretched to fill the box until the picture has loaded. */
const TILE = {
  uri: 'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAIAAACQd1PeAAAADElEQVR42mP49uUzAAXBAt6MaA+hAAAAAElFTkSuQmCC',
};
const FADE_MS = 250;

/** Shows a picture, using the memory and disk caches that all pictures share. If it has to be loaded, it fades in. */
export function Picture({ source, bare = false, accessibilityLabel, onLoad, onError, ...props }: PictureProps) {
  return (
    <Image
      {...props}
      source={source}
      recyclingKey={String(source)}
      cachePolicy="memory-disk"
      placeholder={bare ? undefined : TILE}
      placeholderContentFit="fill"
      transition={FADE_MS}
      accessible={!!accessibilityLabel}
      accessibilityLabel={accessibilityLabel}
      onLoad={onLoad && ((event) => onLoad(event.source))}
      onError={onError}
    />
  );
}

/** Loads a picture into the caches without showing it. Resolves to whether that worked. */
export const preloadPicture = (address: string): Promise<boolean> => Image.prefetch(address, 'memory-disk').catch(() => false);
