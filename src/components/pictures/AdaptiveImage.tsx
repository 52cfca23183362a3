import { View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import type { PictureProps } from '@/platform/Picture';
import { useScreenNear } from '../useScreenFocus';
import { CachedImage } from './CachedImage';
import { fadeEffectHOC } from './fadeEffectHOC';
import { heightFor, useRatio, useReport } from './ratios';

type AdaptiveImageProps = {
  /** A remote address. */
  image?: string | null;
  width?: number;
  /** Width to height as the server tells it, so that the box has its height before the picture comes. */
  ratio?: number;
  styles?: StyleProp<ImageStyle>;
  /** Told the height at first and at each change; 0 while it is not known. */
  onHeight?: (height: number) => void;
  accessibilityLabel?: string;
  priority?: PictureProps['priority'];
};

const FadingImage = fadeEffectHOC(CachedImage);

/** A picture of a given width and its own proportions. Deep under other screens it is let go, and only its box stays. */
export function AdaptiveImage({ image, width = 0, ratio: told, styles, onHeight, accessibilityLabel, priority }: AdaptiveImageProps) {
  const address = image || '';
  const isNear = useScreenNear();
  const { ratio = told, settled, onLoad, onError } = useRatio(address);
  const height = address ? heightFor(width, ratio) : 0;
  useReport(settled ? height : 0, onHeight);

  const box = [{ width, height }, styles];
  if (!isNear || !height) return <View style={box as StyleProp<ViewStyle>} />;
  return (
    <FadingImage
      key={address}
      uri={address}
      // Until its shape is known the picture may not be squeezed into the box.
      contentFit={ratio ? 'fill' : 'cover'}
      accessibilityLabel={accessibilityLabel}
      priority={priority}
      onLoad={onLoad}
      onError={onError}
      style={box}
    />
  );
}
