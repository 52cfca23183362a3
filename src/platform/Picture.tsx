import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export type PictureSize = { width: number; height: number };

/** A remote address, or a picture that ships with the app. */
export type PictureSource = string | number;

export type PictureProps = {
  source: PictureSource;
  style?: StyleProp<ImageStyle>;
  contentFit?: 'cover' | 'contain' | 'fill';
  /** What the shopper looks at first is "high", what lies below the window "low". */
  priority?: 'low' | 'normal' | 'high';
  blurRadius?: number;
  /** No grey holds its place while it loads: for icons, which stand on the colour of their surroundings. */
  bare?: boolean;
  /** Without one the picture is decoration, and screen readers pass it by. */
  accessibilityLabel?: string;
  testID?: string;
  /** Told the picture's own size once it shows. */
  onLoad?: (size: PictureSize) => void;
  onError?: () => void;
};

/** One pixel of the grey that holds a picture's place. */
const TILE = {
  uri: 'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAIAAACQd1PeAAAADElEQVR42mP49uUzAAXBAt6MaA+hAAAAAElFTkSuQmCC',
};
const FADE_MS = 250;

/** Draws a picture from the memory and disk caches that all pictures share. It fades in where it had to load. */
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

/** Fetches a picture into the caches without drawing it. Tells whether it came. */
export const preloadPicture = (address: string): Promise<boolean> => Image.prefetch(address, 'memory-disk').catch(() => false);
