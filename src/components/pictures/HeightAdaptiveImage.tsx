import type { ImageStyle, StyleProp } from 'react-native';
import { CachedImage } from './CachedImage';
import { useRatio, useReport, widthFor } from './ratios';

type HeightAdaptiveImageProps = {
  /** A remote address. */
  image?: string | null;
  height?: number;
  styles?: StyleProp<ImageStyle>;
  /** Called with the width at first and after each change; 0 while it is unknown. */
  onWidth?: (width: number) => void;
};

/** A picture of a given height and its own proportions. */
export function HeightAdaptiveImage({ image, height = 0, styles, onWidth }: HeightAdaptiveImageProps) {
  const address = image || '';
  const { ratio, settled, onLoad, onError } = useRatio(address);
  const width = widthFor(height, ratio);
  useReport(settled ? width : 0, onWidth);

  if (!address || !height) return null;
  return (
    <CachedImage
      key={address}
      uri={address}
      contentFit={ratio ? 'fill' : 'cover'}
      onLoad={onLoad}
      onError={onError}
      style={[{ width, height }, styles]}
    />
  );
}
