/*
 * Lays a back button and a row of thumbnails over a pager that fills the screen. `Gallery` holds
 * the state: the pager sets `active` when its page changes, and `jump` sets it when a thumbnail is
 * pressed. Each picture's zoom view sets `zoomed`, which locks the pager. The thumbnails still
 * work during a zoom, so `jump` has to unlock the pager and reset the page that it leaves.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Pager, type PagerHandle } from '@/components/carousel';
import { CachedImage } from '@/components/pictures';
import { Film } from '@/components/pictures/Film';
import { useVideoStill } from '@/components/pictures/useVideoStill';
import { ModalWindow } from '@/components/windows';
import { BackArrowIcon } from '@/icons/features/navigation';
import { ModalGestures } from '@/platform/ModalGestures';
import { ZoomView } from '@/platform/ZoomView';
import { MIST } from '@/utils/colors';
import { exactWidth, responsiveWidth } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { slideName, type Slide } from './slides';

/**
 * `activeSlide` is an index into `slides`, and 0 if it is left out.
 */
type ZoomModalProps = { visible: boolean; slides: Slide[]; activeSlide?: number; onClose: () => void };

/**
 * The zoom view and the picture inside it both take this side, so change them together.
 */
const SIDE = exactWidth(100);
const REST_MS = 100;

/**
 * Draws the preview and, below it, a mark that is coloured only for the active slide. The mark's
 * box is there for the others too, so the row keeps its height when the active slide changes.
 */
function Thumbnail({ slide, index, isActive, onPress }: { slide: Slide; index: number; isActive: boolean; onPress: (index: number) => void }) {
  // Hooks must run on every render, so a picture, or a film with its own thumbnail, passes null
  // instead of skipping the call. Only a film without a thumbnail passes its link, and its `still`
  // is then the fallback below.
  const { still } = useVideoStill(slide.type === 'video' && !slide.thumbnail ? slide.link : null);
  return (
    <Pressable role="button" accessibilityLabel={`Show ${slideName(slide, index)}`} aria-current={isActive} onPress={() => onPress(index)}>
      <CachedImage uri={slide.type === 'video' ? slide.thumbnail || still : slide.src} style={styles.thumbnail} />
      <View style={[styles.mark, isActive && styles.activeMark]} />
    </Pressable>
  );
}

/**
 * `activeSlide` is only the first value of `active`. If the prop changes while the gallery stays
 * mounted, `active` doesn't follow it.
 */
function Gallery({ slides, activeSlide = 0, onClose }: ZoomModalProps) {
  const pager = useRef<PagerHandle>(null);
  const [active, setActive] = useState(activeSlide);
  // The index of the zoomed page, or null. Page 0 can be zoomed too, so compare it with null and
  // don't test it for truthiness.
  const [zoomed, setZoomed] = useState<number | null>(null);
  /** Counts how often each page was left while zoomed. As a part of its key, the count mounts the page again without the zoom. */
  const [leftZoomed, setLeftZoomed] = useState<Record<number, number>>({});
  // The empty dependency list shows the hint once per mount, and not again at each change of page.
  useEffect(() => showNativeAlert('pinch to zoom'), []);

  // Moves to the slide of a pressed thumbnail. `active` is set here at once, so the mark and the
  // film that is on don't wait for the pager to report its new page.
  const jump = (index: number) => {
    // If page 2 is zoomed and thumbnail 4 is pressed, the count of page 2 goes from nothing to 1.
    // Its key changes from "2/undefined" to "2/1", so React mounts it afresh, while the other
    // pages keep their keys and their state. Pressing the zoomed page's own thumbnail resets it in
    // the same way.
    if (zoomed !== null) setLeftZoomed({ ...leftZoomed, [zoomed]: (leftZoomed[zoomed] ?? 0) + 1 });
    // Without this the pager would stay locked on the new page.
    setZoomed(null);
    setActive(index);
    pager.current?.show(index, true);
  };

  return (
    <SafeAreaView style={styles.fill}>
      <ModalGestures style={styles.fill}>
        <Pager ref={pager} height="100%" start={activeSlide} label="Pictures" isLocked={zoomed !== null} restMs={REST_MS} onPage={setActive}>
          {slides.map((slide, index) => (
            <View key={`${index}/${leftZoomed[index]}`} testID={`zoom_page_${index}`} style={styles.page}>
              {slide.type === 'video' ? (
                <Film uri={slide.link} poster={slide.thumbnail} isOn={index === active} contentFit="contain" style={styles.fill} />
              ) : (
                <ZoomView side={SIDE} onZoomed={(isZoomed) => setZoomed(isZoomed ? index : null)}>
                  <CachedImage uri={slide.src} accessibilityLabel={slideName(slide, index)} contentFit="contain" style={styles.picture} />
                </ZoomView>
              )}
            </View>
          ))}
        </Pager>
        <Pressable role="button" accessibilityLabel="Back" onPress={onClose} style={styles.back}>
          <BackArrowIcon clr="black" />
        </Pressable>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.strip}
          contentContainerStyle={styles.thumbnails}>
          {slides.map((slide, index) => (
            <Thumbnail key={index} slide={slide} index={index} isActive={index === active} onPress={jump} />
          ))}
        </ScrollView>
      </ModalGestures>
    </SafeAreaView>
  );
}

/** The slides over the whole screen, where they can be zoomed. */
export const ZoomModal = (props: ZoomModalProps) => (
  <ModalWindow visible={props.visible} label="Pictures" backdropColor="black" onClose={props.onClose}>
    <Gallery {...props} />
  </ModalWindow>
);

/**
 * Also sets the width of the mark, which is 60% of it.
 */
const THUMBNAIL = responsiveWidth(10);

/**
 * `flexGrow` on `thumbnails` lets a short row be centred across the screen, while a longer one
 * still scrolls.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, height: '100%' },
  picture: { width: SIDE, height: SIDE, borderRadius: 15 },
  back: {
    position: 'absolute',
    top: responsiveWidth(4),
    left: responsiveWidth(4),
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: MIST,
  },
  strip: { position: 'absolute', bottom: responsiveWidth(4), left: 0, right: 0 },
  thumbnails: { flexGrow: 1, justifyContent: 'center', gap: 4, paddingHorizontal: responsiveWidth(4) },
  thumbnail: { width: THUMBNAIL, height: THUMBNAIL, borderRadius: 10 },
  mark: { alignSelf: 'center', width: THUMBNAIL * 0.6, height: 4, marginTop: 5, borderRadius: 2 },
  activeMark: { borderWidth: 0.5, borderColor: 'black', backgroundColor: 'white' },
});
