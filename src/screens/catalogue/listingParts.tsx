/*
 * The pieces that surround a listing's products are drawn here: the cover and count, the badges,
 * the two forms of the empty state and the rail of similar products. They get their data and
 * callbacks as props, and only the rail also reads the store. The full empty screen wraps the
 * smaller block in a scroll view, so the two share picture and texts.
 */
import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { AdaptiveImage, Footer } from '@/components/pictures';
import { RetailSimilarProdsComp } from '@/features/sections/RetailSimilarProdsComp';
import { LinearGradient } from '@/platform/LinearGradient';
import { PullToRefresh } from '@/platform/PullToRefresh';
import { useAppSelector } from '@/store';
import { GREY } from '@/utils/colors';
import { exactWidth, getDynamicHeight, getDynamicWidth, height } from '@/utils/sizing';
import { texts } from '@/utils/texts';
import type { ListingDetails } from './listingDetails';

/** The aspect ratio of most covers, used until the picture has loaded. */
const COVER_RATIO = 2.76;

/**
 * The count is compared with 0 because `count && …` would yield the number 0, which React Native
 * can't render outside a Text.
 */
export const Cover = ({ cover, count }: Pick<ListingDetails, 'cover' | 'count'>) => (
  <>
    {cover && <AdaptiveImage image={cover} width={exactWidth(100)} ratio={COVER_RATIO} priority="high" />}
    {count > 0 && <Text style={styles.count}>{count} products available</Text>}
  </>
);

export const Badges = ({ badges }: Pick<ListingDetails, 'badges'>) => (
  <View style={styles.end}>
    <Footer showCustomImages customImages={badges} />
  </View>
);

/**
 * In here `height` is the prop and hides the imported one, which Empty uses to work out what it
 * passes.
 */
export const NoMatches = ({ height }: { height?: number }) => (
  <EmptyBlock
    src={emptyPictures.search}
    title={texts.collectionproductpage_oops}
    subtitle={texts.collectionproductpage_no_matches}
    width={exactWidth(50)}
    height={height}
    hideButton
  />
);

/**
 * There is nothing to scroll, but a pull to refresh needs a scroll view to act on.
 */
export const Empty = ({ onRefresh }: { onRefresh: () => void }) => (
  <ScrollView style={styles.fill} refreshControl={<PullToRefresh refreshing={false} onRefresh={onRefresh} />}>
    <NoMatches height={height - 32 - 200} />
  </ScrollView>
);

/** Products similar to one that was just put into the cart, shown under its row. */
export function SimilarPieces(rail: Omit<ComponentProps<typeof RetailSimilarProdsComp>, 'userProfile'>) {
  // Selecting just the profile keeps other changes in the store from rendering the rail again. The
  // prop is omitted from the type because it is filled in here.
  const userProfile = useAppSelector(({ settings }) => settings.userProfile);
  return (
    <LinearGradient colors={['#FEDCD0', '#FEECE6', '#FFFFFF']} style={styles.similar}>
      <RetailSimilarProdsComp {...rail} userProfile={userProfile} />
    </LinearGradient>
  );
}

/**
 * Sizes are worked out once, when the module loads, so a later change of the window doesn't reach
 * them.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  count: {
    paddingTop: getDynamicHeight(14),
    paddingBottom: getDynamicHeight(4),
    fontFamily: 'reg',
    fontSize: getDynamicWidth(12),
    letterSpacing: 0.6,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: GREY,
  },
  similar: { width: exactWidth(100) - 10, alignSelf: 'center', marginTop: 10 },
  end: { paddingVertical: getDynamicHeight(10) },
});
