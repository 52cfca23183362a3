/*
 * Shows customers' pictures and films in a pager, one page each, with arrows and page dots
 * beneath. The pager leads: swipes and arrows both end in its onPage call, which sets the current
 * place. That place then decides which pages are rendered, which film is on and which arrows can
 * be pressed.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { CarouselPagination, Pager, type PagerHandle } from '@/components/carousel';
import { CachedImage } from '@/components/pictures';
import { Film } from '@/components/pictures/Film';
import { Star, starsOf, useReviewMedia } from '@/features/reviews';
import { ChevronDownIcon } from '@/icons/features/navigation';
import { svgText } from '@/icons/picture';
import { disc } from '@/icons/shapes';
import type { ScreenProps } from '@/navigation/routes';
import { SvgText } from '@/platform/SvgText';
import type { ProductReview, ReviewMediaItem } from '@/records/reviews';
import { EDGE } from '@/utils/colors';
import { getTimeAgo } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { DarkPage } from './DarkPage';

/**
 * Also the size of the substitute drawing, so that it fills the round frame.
 */
const PORTRAIT = responsiveWidth(13);
/**
 * A head and shoulders made of two discs. The lower one spans 15 to 31 in a drawing 24 high, so
 * only its upper part shows.
 */
const NOBODY = svgText({ width: 24, height: 24, body: disc([12, 9.5], 4.2, EDGE) + disc([12, 23], 8, EDGE) });
/** How many pages are rendered on each side of the current one. The others stay empty, as the list can be long. */
const RENDERED_AROUND = 2;

function Reviewer({ review }: { review: ProductReview }) {
  return (
    <View style={styles.reviewer}>
      <View style={styles.portrait}>
        <CachedImage uri={review.user_dp} fallback={<SvgText xml={NOBODY} width={PORTRAIT} height={PORTRAIT} />} style={styles.portrait} />
      </View>
      <View style={styles.who}>
        <View style={styles.pill}>
          <AppText font="demi">{starsOf(review)}</AppText>
          <Star width={responsiveWidth(3)} />
        </View>
        <AppText size={16} color="white">
          {review.nick_name}
          <Span font="demi"> ({getTimeAgo(review.date)})</Span>
        </AppText>
      </View>
    </View>
  );
}

/**
 * A film fills the page without the reviewer or the text. A picture comes in a scroll view, since
 * a long review can push it below the screen.
 */
function MediaPage({ entry: { src, item }, isCurrent }: { entry: ReviewMediaItem; isCurrent: boolean }) {
  const { isVideo, picture } = useReviewMedia(src);
  // Neighbouring pages are rendered as well, so isOn is tied to the current page. Otherwise
  // several films with sound could be on at once.
  if (isVideo) return <Film uri={src} poster={picture} isOn={isCurrent} isMuted={false} style={styles.page} />;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Reviewer review={item ?? {}} />
      {!!item?.review && (
        <AppText size={16} line={22} color="white">
          {item.review}
        </AppText>
      )}
      <CachedImage uri={picture} accessibilityLabel="Customer picture" style={styles.picture} />
    </ScrollView>
  );
}

/**
 * An arrow with nowhere to go is disabled and made transparent, not removed. It keeps its width,
 * and the dots between the arrows don't shift. The downward chevron points left when turned by 90
 * degrees and right by 270.
 */
function Step({ label, rotate, isThere, onPress }: { label: string; rotate: string; isThere: boolean; onPress: () => void }) {
  return (
    <Pressable role="button" accessibilityLabel={label} disabled={!isThere} onPress={onPress} style={[styles.step, !isThere && styles.gone]}>
      <View style={{ transform: [{ rotate }] }}>
        <ChevronDownIcon clr="black" />
      </View>
    </Pressable>
  );
}

/** Customers' pictures and films, one at a time. */
export function ReviewImageScreen({ route }: ScreenProps<'ReviewImageScreen'>) {
  // The defaults cover a route without data: no pager and no arrows are drawn.
  const { images = [], index = 0 } = route.params?.data ?? {};
  const pager = useRef<PagerHandle>(null);
  // Starts at the same index as the pager, so that the first rendered pages are the ones in view.
  const [current, setCurrent] = useState(index);
  // Only asks the pager to move. Setting the current place here too would give it two sources. The
  // optional call does nothing while no pager is mounted.
  const step = (by: number) => pager.current?.show(current + by, true);
  // Pages too far away become false but keep their place among the children, so the pager's
  // numbering stays right. At place 5, pages 3 to 7 are rendered; at place 0, pages 0 to 2.
  return (
    <DarkPage page="ReviewImageScreen">
      <View style={styles.pages}>
        {images.length > 0 && (
          <Pager ref={pager} height="100%" start={index} label="Pictures" onPage={setCurrent}>
            {images.map(
              (entry, place) => Math.abs(place - current) <= RENDERED_AROUND && <MediaPage key={place} entry={entry} isCurrent={place === current} />,
            )}
          </Pager>
        )}
      </View>
      {images.length > 1 && (
        <View style={styles.steps}>
          <Step label="Previous" rotate="90deg" isThere={current > 0} onPress={() => step(-1)} />
          <CarouselPagination totalLength={images.length} activeIndex={current} paginationStyle="loginMode" />
          <Step label="Next" rotate="270deg" isThere={current < images.length - 1} onPress={() => step(1)} />
        </View>
      )}
    </DarkPage>
  );
}

const GUTTER = responsiveWidth(5);

const styles = StyleSheet.create({
  pages: { flex: 1 },
  page: { flexGrow: 1, height: '100%' },
  content: { gap: responsiveWidth(4), padding: GUTTER },
  reviewer: { flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(3) },
  portrait: { width: PORTRAIT, height: PORTRAIT, overflow: 'hidden', borderRadius: PORTRAIT, backgroundColor: 'white' },
  who: { flex: 1, alignItems: 'flex-start', gap: 4 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    minHeight: responsiveWidth(6),
    paddingHorizontal: responsiveWidth(2),
    borderRadius: 15,
    backgroundColor: '#F8D3DB',
  },
  picture: { alignSelf: 'center', width: responsiveWidth(90), height: responsiveWidth(90), borderRadius: 5 },
  steps: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: GUTTER },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 15, backgroundColor: 'white' },
  gone: { opacity: 0 },
});
