import { StyleSheet, View } from 'react-native';
import { CachedImage } from '@/components/pictures';
import { useScreenNear } from '@/components/useScreenFocus';
import type { ProductMini } from '@/records';
import { PictureStrip, type PictureHeight, type StripMotion } from './PictureStrip';

type ProductCardImageCompProps = StripMotion & {
  item?: Partial<ProductMini> | null;
  /** The pictures' height. Their width is always that of the component around them. */
  width?: PictureHeight;
  /** Shows several pictures to swipe through, if the product has them. */
  showCarousel?: boolean;
};

/** While several screens cover this one, an empty box replaces the picture to save memory. */
function CardPicture({ uri, height }: { uri?: string; height: PictureHeight }) {
  const isNear = useScreenNear();
  const box = [styles.picture, { height }];
  return isNear ? <CachedImage uri={uri} style={box} /> : <View style={box} />;
}

export function ProductCardImageComp({ item, width = 100, showCarousel = false, ...motion }: ProductCardImageCompProps) {
  const pictures = showCarousel && Array.isArray(item?.low_res_images) ? item.low_res_images.filter(Boolean) : [];
  if (!pictures.length) return <CardPicture uri={item?.image_url} height={width} />;
  return (
    <PictureStrip {...motion} product={item!} pictures={pictures} height={width} renderPicture={(uri) => <CardPicture uri={uri} height={width} />} />
  );
}

const styles = StyleSheet.create({ picture: { width: '100%' } });
