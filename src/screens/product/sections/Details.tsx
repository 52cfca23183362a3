/*
 * Lays out the top of the page: the carousel, the price card and, for some rings, the variant
 * chooser under them. The pieces take their data from the page's state and not from props, so
 * `Details` itself reads just the flag that decides where the chooser goes.
 */
import { View } from 'react-native';
import { responsiveWidth } from '@/utils/sizing';
import { VariantCard } from '../choosers/VariantCard';
import { ProductCarousel } from '../media';
import { showsRing, usePage, usePageState } from '../page';
import { useJumps } from '../useJumps';
import { PriceCard } from './PriceCard';

function Media() {
  const page = usePage();
  const { onReviewPress } = useJumps();
  const product = usePageState((state) => state.product);
  const details = usePageState((state) => state.details);
  const isPersonalised = usePageState((state) => state.isPersonalised);
  // With an empty `youMayLike` the carousel is told to hide the way to the 'similar' list, which
  // `onSimilarPress` opens.
  const hideSimilar = usePageState(({ youMayLike }) => youMayLike.length === 0);
  return (
    <ProductCarousel
      images={details.images}
      videos={details.videos}
      reviews={details.recent_reviews}
      basicDetails={product}
      isPersonalised={isPersonalised}
      hideSimilar={hideSimilar}
      onSimilarPress={() => page.open('similar')}
      onReviewPress={onReviewPress}
    />
  );
}

/** The first section of the page: pictures, price and variants. */
export function Details() {
  // `PriceCard` tests the same selector the other way round, so the chooser appears once: here or
  // inside that card.
  const isRingWithVariants = usePageState(showsRing);
  return (
    <View style={{ paddingTop: responsiveWidth(2.5) }}>
      <Media />
      <PriceCard />
      {isRingWithVariants && <VariantCard />}
    </View>
  );
}
