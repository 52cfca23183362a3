/*
 * Tells the shopper that a search found nothing or couldn't be made, under a looping picture.
 * Whether `onRetry` is given decides between the two cases: it changes both sentences and adds the
 * button. The picture consists of two drawings of equal size, of which just the upper one moves.
 */
import { StyleSheet, Text, View } from 'react-native';
import { EmptyBlock } from '@/components/display';
import { svgText } from '@/icons/picture';
import { disc, line, ring } from '@/icons/shapes';
import { LoopingView } from '@/platform/LoopingView';
import { SvgText } from '@/platform/SvgText';
import { GREY, INK, PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';

/**
 * The side of both drawings and of the box that holds them.
 */
const SIDE = responsiveWidth(40);
/**
 * How far the magnifier moves to each side. In a drawing 120 units wide this is 15 units. Its path
 * names each end twice in a row, so that it rests there, and finishes where it began, so that the
 * loop has no jump.
 */
const REACH = SIDE / 8;

/**
 * The layer that stands still. It sits in the normal flow, and the other is laid over it.
 */
const tray = svgText({
  width: 120,
  height: 120,
  body:
    disc([60, 60], 50, PALE_PINK) +
    line('M32 82H88M40 90H80', 2, '#F5BDC9') +
    line('M34 44L37 50 43 53 37 56 34 62 31 56 25 53 31 50ZM90 34L92 38 96 40 92 42 90 46 88 42 84 40 88 38Z', 1.5, '#F5BDC9'),
});
/**
 * Drawn on the same 120 by 120 canvas as the tray and shown at the same size, so the coordinates
 * of both match. Change the canvas of one and the other must follow.
 */
const glass = svgText({
  width: 120,
  height: 120,
  body:
    disc([56, 52], 17, 'rgba(255,255,255,.8)') +
    ring([56, 52], 17, 3, INK) +
    line('M68.5 64.5L82 78', 4.5, INK) +
    line('M46 52A10 10 0 0 1 56 42', 2.2, PINK),
});

/** A magnifier that goes back and forth over an empty tray. */
const Looking = () => (
  <View style={styles.picture}>
    <SvgText xml={tray} width={SIDE} height={SIDE} />
    <LoopingView translateX={[-REACH, REACH, REACH, -REACH, -REACH]} duration={3200} style={StyleSheet.absoluteFill}>
      <SvgText xml={glass} width={SIDE} height={SIDE} />
    </LoopingView>
  </View>
);

type NoResultSearchProps = {
  /**
   * Shown in quotation marks exactly as passed in.
   */
  searchtext: string;
  /** Given if the search has failed, when other words wouldn't help. */
  onRetry?: () => void;
};

/**
 * The live region lets a screen reader announce the message without moving the focus. "Polite"
 * makes it wait until current speech has ended.
 */
export const NoResultSearch = ({ searchtext, onRetry }: NoResultSearchProps) => (
  <View style={styles.block} aria-live="polite">
    <Looking />
    <Text style={styles.text}>{onRetry ? 'We couldn’t search for' : 'No results Found for'}</Text>
    <Text style={[styles.text, styles.searched]}>{`"${searchtext}"`}</Text>
    <Text style={[styles.text, styles.advice]}>{onRetry ? 'Oops! Something went wrong' : 'Try shortening or rephrasing your search'}</Text>
    {onRetry && <EmptyBlock hideViews buttonText="Try Again" onPress={onRetry} />}
  </View>
);

/**
 * `text` comes first in the style arrays, so `searched` and `advice` override just its font or
 * colour.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: getDynamicHeight(6), paddingBottom: getDynamicHeight(16) },
  picture: { width: SIDE, height: SIDE },
  text: { fontFamily: 'reg', fontSize: getDynamicWidth(18), textAlign: 'center', color: INK },
  searched: { fontFamily: 'demi' },
  advice: { color: GREY },
});
