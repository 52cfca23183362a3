/*
 * Shows a product's pictures and videos in a swipeable pager, with buttons laid over the picture
 * and a row of dots or thumbnails below to jump between slides. The list of slides is built once
 * per render and shared by the pager, the row below and the zoom view, so an index means the same
 * slide in all three. Swiping reports the page to `active`, while presses below and calls from a
 * parent move the pager through `slideToIndex`. Pressing a picture opens the zoom view at that
 * slide.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Pager, type PagerHandle } from '@/components/carousel';
import { useRemoteConfig } from '@/config/remoteConfig';
import { ReviewBox } from '@/features/cards/ReviewBox';
import type { ProductMini } from '@/records';
import { MIST, MUTED } from '@/utils/colors';
import { exactWidth, responsiveWidth } from '@/utils/sizing';
import { SecondarySlider } from './SecondarySlider';
import { SimilarButton } from './SimilarButton';
import { SlideItem } from './SlideItem';
import { slideName, slidesOf, type ProductPicture, type ProductVideo, type Slide } from './slides';
import { ZoomModal } from './ZoomModal';

/**
 * Lets a parent move the carousel through `carouselRef`, with an index into the combined list of
 * slides, not into `images`.
 */
export type CarouselHandle = { slideToIndex: (index: number) => void };

export type ProductCarouselProps = {
  /** If there are none, the picture in `basicDetails` is shown. */
  images?: ProductPicture[] | null;
  videos?: ProductVideo[] | null;
  /**
   * Besides the fallback picture, this supplies the average and the count shown in the rating box.
   */
  basicDetails?: Pick<ProductMini, 'image_url' | 'avg_review' | 'review_count'> | null;
  /** The recent reviews: without one there is no rating on the picture. */
  reviews?: unknown[] | null;
  isPersonalised?: boolean;
  /** For the page of a box: over the whole width, and without the button for similar products. */
  isBoxConfig?: boolean;
  hideSimilar?: boolean;
  loading?: boolean;
  carouselRef?: Ref<CarouselHandle>;
  onSimilarPress?: () => void;
  onReviewPress?: () => void;
};

/**
 * Used for both the pager and its slides, which have to stay equally high.
 */
const HEIGHT = exactWidth(90);

/**
 * With a single slide there are no dots, but the row keeps its height, so the content below
 * doesn't move when more slides arrive.
 */
function Dots({ slides, active, onPress }: { slides: Slide[]; active: number; onPress: (index: number) => void }) {
  return (
    <View style={styles.dots}>
      {slides.length > 1 &&
        slides.map((slide, index) => (
          <Pressable
            key={index}
            role="button"
            accessibilityLabel={`Show ${slideName(slide, index)}`}
            aria-current={index === active}
            onPress={() => onPress(index)}
            style={styles.dotButton}>
            <View style={[styles.dot, index === active && styles.activeDot]} />
          </Pressable>
        ))}
    </View>
  );
}

/** The pictures and films at the top of a product's page. */
export function ProductCarousel(props: ProductCarouselProps) {
  const {
    images,
    videos,
    basicDetails,
    reviews,
    isPersonalised,
    isBoxConfig = false,
    hideSimilar = false,
    loading = false,
    carouselRef,
    onSimilarPress,
    onReviewPress,
  } = props;
  const remote = useRemoteConfig();
  const pager = useRef<PagerHandle>(null);
  const [active, setActive] = useState(0);
  // Null means closed. The first slide has index 0, so this has to be compared with null and not
  // tested for truth.
  const [zoomedAt, setZoomedAt] = useState<number | null>(null);
  const slideToIndex = (index: number) => pager.current?.show(index, true);
  // Without a dependency list the handle is set again after each render.
  useImperativeHandle(carouselRef, () => ({ slideToIndex }));

  const ownPicture = basicDetails?.image_url;
  // An empty `images` list counts as none, so the single picture from `basicDetails` steps in. If
  // that is missing too, only videos are left, if there are some.
  const slides = slidesOf(images?.length ? images : ownPicture ? [{ id: 'single_image', src: ownPicture }] : [], videos ?? [], isPersonalised);
  // This return has to stay below all the hooks, because React needs them to run in the same order
  // on each render.
  if (slides.length === 0) return null;

  // Only image slides get a press handler, so a video never opens the zoom view. The zoom view is
  // mounted only while an index is set, so each opening starts from the pressed slide.
  return (
    <View style={styles.carousel}>
      <View testID="product_image_swiper_parent" style={isBoxConfig ? styles.boxArea : styles.area}>
        <Pager ref={pager} height={HEIGHT} onPage={setActive}>
          {slides.map((slide, index) => (
            <SlideItem
              key={slide.id ?? index}
              slide={slide}
              index={index}
              idPrefix="carousel_item_"
              isFirst={index === 0}
              onPress={slide.type === 'image' ? setZoomedAt : undefined}
              style={isBoxConfig ? styles.boxSlide : styles.slide}
            />
          ))}
        </Pager>
        <View style={styles.onPicture}>
          {!!reviews?.length && remote.show_rating_above_picture === 'yes' && (
            <Pressable role="button" accessibilityHint="Shows the reviews" testID="small_review_box" hitSlop={6} onPress={() => onReviewPress?.()}>
              <ReviewBox crouselMode ratingObj={{ ratings: basicDetails?.avg_review, views: basicDetails?.review_count }} />
            </Pressable>
          )}
          {!hideSimilar && !isBoxConfig && <SimilarButton loading={loading} onPress={onSimilarPress} />}
        </View>
      </View>
      {remote.pdp_show_secondary_carousel === 'yes' ? (
        <Dots slides={slides} active={active} onPress={slideToIndex} />
      ) : (
        <SecondarySlider slides={slides} onPress={slideToIndex} />
      )}
      {zoomedAt !== null && <ZoomModal visible slides={slides} activeSlide={zoomedAt} onClose={() => setZoomedAt(null)} />}
    </View>
  );
}

/**
 * The active dot is wider but keeps this height and radius, which makes it a pill.
 */
const DOT = responsiveWidth(1.75);
const INSET = responsiveWidth(4);

/**
 * The layer over the picture uses "box-none", so only its buttons take touches and a swipe between
 * them still reaches the pager.
 */
const styles = StyleSheet.create({
  carousel: { alignItems: 'center' },
  area: { width: exactWidth(95) },
  boxArea: { width: exactWidth(100) },
  slide: { alignSelf: 'center', width: exactWidth(92), height: HEIGHT, marginHorizontal: 'auto', borderRadius: 15 },
  boxSlide: { width: exactWidth(100), height: HEIGHT, backgroundColor: 'white' },
  onPicture: {
    position: 'absolute',
    left: INSET,
    right: INSET,
    bottom: responsiveWidth(2.5),
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  dots: { flexDirection: 'row', height: 24 },
  // Clipped, or the touch area of a small button would cover the next dot.
  dotButton: { justifyContent: 'center', paddingHorizontal: 6, overflow: 'hidden' },
  dot: { width: DOT, height: DOT, borderRadius: DOT, backgroundColor: MIST },
  activeDot: { width: responsiveWidth(4.5), backgroundColor: MUTED },
});
