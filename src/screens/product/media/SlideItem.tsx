import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { CachedImage } from '@/components/pictures';
import { Film } from '@/components/pictures/Film';
import { PAPER } from '@/utils/colors';
import { slideName, type Slide } from './slides';

type SlideItemProps = {
  slide: Slide;
  index: number;
  /** The beginning of its test id. */
  idPrefix: string;
  /** True for the slide that is visible first. */
  isFirst?: boolean;
  onPress?: (index: number) => void;
  style: StyleProp<ViewStyle>;
};

/** One picture or film: a slide of the carousel, or a thumbnail. */
export function SlideItem({ slide, index, idPrefix, isFirst = false, onPress, style }: SlideItemProps) {
  return (
    <Pressable
      role={onPress ? 'button' : 'img'}
      accessibilityLabel={slideName(slide, index)}
      focusable={!!onPress}
      testID={`${idPrefix}${slide.type}_${index}`}
      onPress={() => onPress?.(index)}
      style={[styles.slide, style]}>
      {slide.type === 'video' ? (
        <Film uri={slide.link} poster={slide.thumbnail} style={styles.media} />
      ) : (
        <CachedImage uri={slide.src} contentFit="contain" priority={isFirst ? 'high' : 'low'} style={styles.media} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({ slide: { overflow: 'hidden', backgroundColor: PAPER }, media: { width: '100%', height: '100%' } });
