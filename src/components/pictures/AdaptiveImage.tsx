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
  /** Width divided by height, if the server sends it. The box then has its height before the picture has loaded. */
  ratio?: number;
  styles?: StyleProp<ImageStyle>;
  /** Called with the height at first and after each change; 0 while it is unknown. */
  onHeight?: (height: number) => void;
  accessibilityLabel?: string;
  priority?: PictureProps['priority'];
};

const FadingImage = fadeEffectHOC(CachedImage);

/** A picture of a given width and its own proportions. Two or more screens below the current one, only its empty box stays, to save memory. */
export function AdaptiveImage({ image, width = 0, ratio: sentRatio, styles, onHeight, accessibilityLabel, priority }: AdaptiveImageProps) {
  const address = image || '';
  const isNear = useScreenNear();
  const { ratio = sentRatio, settled, onLoad, onError } = useRatio(address);
  const height = address ? heightFor(width, ratio) : 0;
  useReport(settled ? height : 0, onHeight);

  const box = [{ width, height }, styles];
  if (!isNear || !height) return <View style={box as StyleProp<ViewStyle>} />;
  return (
    <FadingImage
      key={address}
      uri={address}
      // While the proportions are unknown, the picture is cropped: `fill` would distort it.
      contentFit={ratio ? 'fill' : 'cover'}
      accessibilityLabel={accessibilityLabel}
      priority={priority}
      onLoad={onLoad}
      onError={onError}
      style={box}
    />
  );
}
