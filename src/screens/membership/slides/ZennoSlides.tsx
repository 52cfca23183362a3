/*
 * Shows the stored slides in a pager, with a back button, dots and a "Join Now" button lying over
 * it. `readSlides` loads the list and then the animation of each slide; `ZennoSlides` passes the
 * result to `SlidePager`, which measures its own height and follows the active page. `RuvoZenno`
 * adds the navigation for the two buttons.
 */
import { useState } from 'react';
import { Pressable, StatusBar, StyleSheet, Text, View } from 'react-native';
import { Span } from '@/components/AppText';
import { useLoaded } from '@/components/async';
import { Pager } from '@/components/carousel';
import { CachedImage } from '@/components/pictures';
import { BackArrowIcon } from '@/icons/features/navigation';
import { useGo } from '@/navigation/go';
import { Animation } from '@/platform/Animation';
import { LIGHT_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { AnimatedButton } from './AnimatedButton';
import { getZennoAnimations, getZennoSlidesFromLocal, type ZennoSlide } from './slideCache';
import { getStyles, getTitleStyles, titleRuns } from './slideLooks';

/**
 * The playing time, in milliseconds, of an animation whose slide gives no duration or 0.
 */
const USUAL_MS = 3000;

function renderBreakTexts(text: string) {
  const [before, bold, after] = titleRuns(text);
  return (
    <>
      {before}
      <Span font="bold">{bold}</Span>
      {after}
    </>
  );
}

/**
 * The speed is the film's natural length divided by the wanted one. For example, 120 frames at 30
 * per second last 4000 ms: a duration of 2000 gives speed 2, and no duration gives 4000 / 3000,
 * about 1.33. The picture comes first in the view, so the film and the title lie on top of it;
 * `imageUrl` takes precedence over the background's own address.
 */
function Slide({ slide: { bg, title, imageUrl, anim_configurations: playing, animationData: film }, height }: { slide: ZennoSlide; height: number }) {
  return (
    <View style={[styles.slide, { height, backgroundColor: bg?.bg_color || 'white' }]}>
      <CachedImage uri={imageUrl || bg?.url} priority="high" fallback={null} style={getStyles(bg)} />
      {film && (
        <Animation
          source={film}
          autoPlay={!!playing?.autoplay}
          loop={!!playing?.loop}
          speed={(1000 * (film.op - film.ip)) / film.fr / (playing?.duration || USUAL_MS)}
          style={StyleSheet.absoluteFill}
        />
      )}
      {title && <Text style={getTitleStyles(title)}>{renderBreakTexts(String(title.text ?? ''))}</Text>}
    </View>
  );
}

type ZennoSlidesProps = { goToZennoPage?: () => void; goBack?: () => void };

/** Not in use. */
export function SlidePager({ slides, goToZennoPage, goBack }: ZennoSlidesProps & { slides: ZennoSlide[] }) {
  const [active, setActive] = useState(0);
  // Stays 0 until the first layout reports the real height, which the pager and its slides then
  // share.
  const [height, setHeight] = useState(0);
  // With no slides this compares 0 with -1, so the button keeps its white look.
  const isLast = active === slides.length - 1;
  // The pager is mounted only when there are slides, and its key mounts it afresh if their number
  // changes.
  return (
    <View style={styles.screen} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <StatusBar barStyle="light-content" />
      {slides.length > 0 && (
        <Pager key={slides.length} height={height} label="Pictures" onPage={setActive}>
          {slides.map((slide, at) => (
            <Slide key={at} slide={slide} height={height} />
          ))}
        </Pager>
      )}
      <Pressable role="button" aria-label="Back" onPress={goBack} style={styles.back}>
        <BackArrowIcon clr="white" size={30} />
      </Pressable>
      <View style={styles.band}>
        <View style={styles.dots}>
          {slides.map((_, at) => (
            <View key={at} style={[styles.dot, at !== active && styles.otherDot]} />
          ))}
        </View>
        <AnimatedButton
          title="Join Now"
          backgroundColor={isLast ? 'black' : 'white'}
          textColor={isLast ? 'white' : 'black'}
          onPress={goToZennoPage}
        />
      </View>
    </View>
  );
}

/**
 * Nothing stored, or something other than a list, counts as no slides.
 */
const readSlides = async () => getZennoAnimations((await getZennoSlidesFromLocal()) ?? []);

/** Not in use. The membership's promotional slides, as stored on the device. */
export function ZennoSlides(props: ZennoSlidesProps) {
  // Until there is data the list is empty: the pager and the dots are missing, but the back and
  // join buttons can already be pressed.
  const slides = useLoaded('slides', readSlides).data ?? [];
  return <SlidePager {...props} slides={slides} />;
}

/** Not in use. The slides as a screen. No route opens it: the route called "RuvoZenno" opens the membership itself. */
export function RuvoZenno() {
  const go = useGo();
  return <ZennoSlides goBack={go.back} goToZennoPage={() => go.to('Zenno2')} />;
}

/**
 * The band covers part of the pager. With `box-none` it takes no touches itself, and the dots take
 * none either, so a swipe that starts there still reaches the slides, while the button stays
 * pressable.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  slide: { overflow: 'hidden' },
  back: {
    position: 'absolute',
    left: responsiveWidth(2.5),
    top: responsiveWidth(10),
    padding: 6,
    borderRadius: 5,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  band: { position: 'absolute', left: 0, right: 0, bottom: responsiveWidth(5), pointerEvents: 'box-none' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 12, pointerEvents: 'none' },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: LIGHT_PINK },
  otherDot: { opacity: 0.3 },
});
