import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { HeightAdaptiveImage } from '@/components/pictures';
import { openTarget } from '@/navigation/openTarget';
import type { PageTarget } from '@/navigation/routes';
import { responsiveWidth } from '@/utils/sizing';

type RailHeadProps = {
  /** A title inside the row instead of above it. */
  title?: ReactNode;
  picture?: { image?: string; navigation?: Partial<PageTarget> | null } | null;
  /** The rail has no title with which the picture could be aligned. */
  isUntitled: boolean;
};

/** Shown before the first card of a rail: its title, or a picture as high as the cards. */
export function RailHead({ title, picture, isUntitled }: RailHeadProps) {
  const [height, setHeight] = useState(0);
  const open = () => openTarget(picture?.navigation);
  return (
    <View style={styles.head} onLayout={({ nativeEvent }) => setHeight((known) => known || nativeEvent.layout.height)}>
      {title && <View style={styles.title}>{title}</View>}
      {!!picture?.image && height > 0 && (
        <Pressable
          role="link"
          accessibilityLabel="Offer"
          onPress={open}
          style={({ pressed }) => [styles.picture, isUntitled && styles.untitled, pressed && styles.pressed]}>
          <HeightAdaptiveImage image={picture.image} height={height - 2} styles={styles.corners} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingVertical: 2 },
  title: { justifyContent: 'center', maxWidth: responsiveWidth(40), paddingRight: responsiveWidth(5) },
  picture: { marginRight: responsiveWidth(2.5) },
  untitled: { marginLeft: responsiveWidth(5) },
  corners: { borderRadius: 8 },
  pressed: { opacity: 0.85 },
});
