/*
 * Offers collections related to a search, either as picture cards in a sideways strip or as chips
 * on a coloured background. Both forms share one press handler, which turns the collection into a
 * search item for the parent. The block remembers the last pressed collection, to outline its
 * chip.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { CollectionMini } from '@/api/products';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { CachedImage } from '@/components/pictures';
import { INK, LIGHT_PINK, PALE_PINK } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { BlockTitle } from './BlockTitle';
import type { SearchItem } from './searchItems';

type RelatedCollectionsProps = {
  /**
   * Ids must be unique, as they are the React keys. An empty list still shows the title, so the
   * parent decides whether the block appears.
   */
  relatedCollections: CollectionMini[];
  /**
   * True for cards with pictures, false for chips with names alone.
   */
  isImageMode: boolean;
  relatedCollectionsSearchPress: (item: SearchItem) => void;
};

export function RelatedCollections({ relatedCollections, isImageMode, relatedCollectionsSearchPress }: RelatedCollectionsProps) {
  // Holds the object itself, and the chips compare by identity. If the parent passes newly created
  // objects, the outline disappears even if the ids are the same. The cards don't use it.
  const [pressed, setPressed] = useState<CollectionMini | null>(null);
  // The spread comes first, so that the fields after it win. The item keeps the collection's id
  // and other fields, gets an empty string if the name is missing, and is flagged as a related
  // collection and not a search.
  const press = (collection: CollectionMini) => {
    setPressed(collection);
    relatedCollectionsSearchPress({ ...collection, name: collection.name ?? '', is_search: false, is_related: true });
  };
  // The title has its own padding, so that the strip and the background can use the full width. In
  // the style callbacks the argument is called `state`, because `pressed` already means the chosen
  // collection here.
  return (
    <View>
      <View style={styles.title}>
        <BlockTitle title="RELATED COLLECTIONS" />
      </View>
      {isImageMode ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.strip}>
          {relatedCollections.map((collection) => (
            <Pressable
              key={collection.id}
              role="link"
              onPress={() => press(collection)}
              style={(state) => [styles.card, state.pressed && styles.pressed]}>
              <CachedImage uri={collection.image_url} style={styles.picture} />
              <Text numberOfLines={1} style={styles.name}>
                {collection.name}
              </Text>
            </Pressable>
          ))}
        </ScrollView>
      ) : (
        <BackgroundWrapper gradientColors={[PALE_PINK, '#FFFBEA']} style={styles.chips}>
          {relatedCollections.map((collection) => (
            <Pressable
              key={collection.id}
              role="link"
              hitSlop={4}
              onPress={() => press(collection)}
              style={(state) => [styles.chip, collection === pressed && styles.chosen, state.pressed && styles.pressed]}>
              <Text style={styles.name}>{collection.name}</Text>
            </Pressable>
          ))}
        </BackgroundWrapper>
      )}
    </View>
  );
}

/**
 * Shared by the title, the strip and the chips, so that their left edges line up.
 */
const SIDE = getDynamicWidth(20);

/**
 * A card is as wide as its picture, so a long name is cut to one line under it. A chip's white
 * border is invisible until `chosen` colours it, which keeps its size the same.
 */
const styles = StyleSheet.create({
  title: { paddingHorizontal: SIDE },
  strip: { gap: getDynamicWidth(12), paddingHorizontal: SIDE },
  card: { width: responsiveWidth(29), gap: 6 },
  picture: { width: responsiveWidth(29), height: responsiveWidth(27), borderRadius: 10 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: getDynamicWidth(10), paddingHorizontal: SIDE, paddingVertical: getDynamicHeight(16) },
  chip: {
    minHeight: 38,
    justifyContent: 'center',
    paddingHorizontal: getDynamicWidth(14),
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: 8,
    backgroundColor: 'white',
  },
  chosen: { borderColor: LIGHT_PINK },
  pressed: { opacity: 0.6 },
  name: { fontFamily: 'reg', fontSize: getDynamicWidth(13), color: INK },
});
