/*
 * Draws one pressable picture, with an optional caption below it and a spinner over it while its
 * target loads. It holds no state and doesn't navigate: the parent sets the width and the busy
 * flag, and decides in onPress what happens.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { AdaptiveImage } from '@/components/pictures';
import { Spinner } from '@/components/spinners/Spinner';
import { INK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import type { DynamicSectionItem } from './types';

type PictureTileProps = {
  item: DynamicSectionItem;
  /** The width of the picture. */
  width: number;
  borderRadius?: number;
  /**
   * Added outside the picture's width, so a parent that fits tiles into a fixed row has to
   * subtract it.
   */
  marginRight?: number;
  testID?: string;
  /** The greatest width of the caption. */
  captionWidth?: number;
  /** The picture is visible when the page opens, so it is loaded first. */
  isFirst?: boolean;
  /** What the tile opens is still loading. */
  isBusy?: boolean;
  onPress: () => void;
};

/** What the tile opens, for screen readers. */
function accessibleName({ itemTitle, pageData }: DynamicSectionItem): string | undefined {
  // The page data can be missing and its fields can have any type, so they are read as unknown and
  // checked below.
  const { displayTitle, title } = (pageData ?? {}) as { displayTitle?: unknown; title?: unknown };
  // Takes the first text that isn't empty, in this order. With an empty itemTitle and a
  // displayTitle of "Gifts" the name is "Gifts"; without any usable text it is undefined and no
  // label is set.
  return [itemTitle, displayTitle, title].find((name): name is string => typeof name === 'string' && name !== '');
}

/** A picture that opens what it shows. */
export function PictureTile({ item, width, borderRadius = 0, marginRight = 0, testID, captionWidth, isFirst, isBusy, onPress }: PictureTileProps) {
  const name = accessibleName(item);
  return (
    <Pressable
      {...testProps(testID)}
      {...(name && { accessibilityLabel: name })}
      role="link"
      onPress={onPress}
      style={({ pressed }) => [{ marginRight }, pressed && styles.pressed]}>
      <View style={[styles.picture, { borderRadius }]}>
        <AdaptiveImage
          image={item.url}
          width={width}
          ratio={item.aspect_ratio || undefined}
          priority={isFirst ? 'high' : undefined}
          styles={{ borderRadius }}
        />
        {isBusy && <Spinner size="large" color="white" style={styles.busy} />}
      </View>
      {!!captionWidth && !!item.itemTitle && (
        <Text numberOfLines={2} style={[styles.caption, { maxWidth: captionWidth }]}>
          {item.itemTitle}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * The hidden overflow also clips the busy overlay to the picture's rounded corners.
 */
const styles = StyleSheet.create({
  picture: { overflow: 'hidden' },
  busy: { ...StyleSheet.absoluteFill, backgroundColor: '#00000066' },
  pressed: { opacity: 0.85 },
  caption: {
    alignSelf: 'center',
    marginTop: responsiveWidth(1.25),
    fontFamily: 'reg',
    fontSize: getDynamicWidth(14),
    textAlign: 'center',
    color: INK,
  },
});
