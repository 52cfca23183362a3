/*
 * Draws a sliding notice card and ties it to the polling cycle of `startFomo`. `useFomo` reads the
 * times from the stored settings and gives the cycle a way to fetch, a way to read the current
 * route, and `display`, through which notices come back. `display` moves one animated offset, from
 * which the card takes both its position and its opacity. Taps go the other way: they tell the
 * cycle to dismiss, which calls `display(null)` and starts the quiet time.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, Text, View } from 'react-native';
import { GOOGLE_EVENT, sendGenericEvent } from '@/analytics/events';
import { HomeApi, type FomoItem } from '@/api/home';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import { storedStatics } from '@/config/storedStatics';
import { CloseIcon } from '@/icons/CloseIcon';
import { currentRouteName } from '@/navigation/navigate';
import { openTarget } from '@/navigation/openTarget';
import { platform } from '@/platform/device';
import { fontFamily } from '@/platform/fonts';
import { nativeMotion } from '@/platform/motion';
import { Picture } from '@/platform/Picture';
import { engagement } from '@/platform/vendors/engagement';
import { MIST } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { SLIDE_MS, startFomo, type FomoTimes } from './fomoCycle';

const START_MS = 60_000;
/**
 * Negative, so the card waits beyond the left edge and slides to the right to reach 0.
 */
const OFF_SCREEN = -responsiveWidth(100);

async function readTimes(): Promise<FomoTimes | null> {
  const { timer = 0, play_time = 0, close_timer = 0 } = (await storedStatics())?.fomoTimer ?? {};
  // The stored values are in seconds, the cycle counts in milliseconds: 30, 5 and 60 become 30000,
  // 5000 and 60000. Without a positive `timer` the result is null and no polling begins.
  return timer > 0 ? { gap: timer * 1000, stay: play_time * 1000, quiet: close_timer * 1000 } : null;
}

function report(name: string, values: Record<string, unknown>) {
  sendGenericEvent([GOOGLE_EVENT], name, values);
  engagement.track(name, values);
}

/** Starts a minute after the shop is shown, unless it is switched off. */
function useFomo() {
  const [notice, setNotice] = useState<FomoItem | null>(null);
  // Created once, so that a render in the middle of a slide goes on with the same value.
  const [offset] = useState(() => new Animated.Value(OFF_SCREEN));
  const running = useRef<ReturnType<typeof startFomo> | null>(null);
  // In milliseconds, for the close event; 0 until the times are read.
  const quiet = useRef(0);

  useEffect(() => {
    // Read once per mount: a later change of the switch doesn't stop a cycle that is already
    // running.
    const isOff = getCurrentRemoteConfig().disable_fomo === 'yes';
    let ended = false;

    const display = (next: FomoItem | null) => {
      // On hiding, the old notice stays in state, as the card needs its content while it slides
      // out.
      if (next) setNotice(next);
      // Only a completed slide out clears the notice. If a new notice starts its own slide first,
      // the old animation ends with `finished` false, and the new notice isn't wiped.
      Animated.timing(offset, {
        toValue: next ? 0 : OFF_SCREEN,
        duration: SLIDE_MS,
        easing: Easing.linear,
        useNativeDriver: nativeMotion,
      }).start(({ finished }) => finished && !next && setNotice(null));
    };

    const start = async () => {
      const times = isOff ? null : await readTimes();
      // The component may unmount while the times are read. The cleanup has then found no cycle to
      // end, so none may start after it.
      if (!times || ended) return;
      quiet.current = times.quiet;
      // A rejection goes through to the cycle, which then polls again after twenty seconds.
      const fetchNotice = async () => (await HomeApi.fetchCurrentFomo()).data.data;
      running.current = startFomo({ times, currentRoute: currentRouteName, fetchNotice, display });
    };

    const timer = setTimeout(start, START_MS);
    // Covers all three stages: before the timer fires, while the times are read, and while the
    // cycle runs.
    return () => {
      ended = true;
      clearTimeout(timer);
      running.current?.end();
    };
  }, [offset]);

  return {
    notice,
    offset,
    close() {
      running.current?.dismiss();
      report('FomoClose', { close_interval: quiet.current });
    },
    open() {
      // Comes before the check of the target, so that a tap hides the card and starts the quiet
      // time even if the notice leads nowhere.
      running.current?.dismiss();
      const target = notice?.naviagtion;
      if (!target?.pageToOpen) return;
      openTarget(target);
      report('FomoClick', { pageToOpen: target.pageToOpen });
    },
  };
}

/** Short notices of what others bought, sliding in over whatever screen is open. */
export function FomoComp() {
  const { notice, offset, close, open } = useFomo();
  if (!notice?.content) return null;
  const { image_url: picture, texts } = notice.content;
  // Fades the card along with its slide: halfway in, the opacity is 0.5.
  const opacity = offset.interpolate({ inputRange: [OFF_SCREEN, 0], outputRange: [0, 1] });
  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.card, { opacity, transform: [{ translateX: offset }] }]}>
        {!!picture && (
          <Pressable onPress={open} accessibilityRole="button" accessibilityLabel="Open">
            <Picture source={picture} style={styles.picture} />
          </Pressable>
        )}
        {!!texts?.length && (
          <Pressable onPress={open} accessibilityRole="button" style={styles.texts}>
            <Text style={styles.text}>
              {texts.map(({ text, styles: look, new_line }, index) => (
                <Text
                  key={index}
                  style={{
                    fontSize: getDynamicHeight(parseInt(String(look?.fontSize ?? 14), 10) || 14),
                    fontFamily: fontFamily(look?.fontFamily ?? 'reg'),
                    color: look?.color ?? 'black',
                  }}>
                  {text}
                  {new_line ? '\n' : ' '}
                </Text>
              ))}
            </Text>
          </Pressable>
        )}
        <Pressable onPress={close} hitSlop={12} style={styles.close} accessibilityRole="button" accessibilityLabel="Close">
          <CloseIcon clr="black" />
        </Pressable>
      </Animated.View>
    </View>
  );
}

/**
 * With `box-none` the layer itself takes no touches, so the screen beside the card can still be
 * used. The texts' right padding leaves room for the close button, which lies over the card's
 * corner.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, bottom: responsiveHeight(platform === 'ios' ? 12 : 8), zIndex: 1, pointerEvents: 'box-none' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: getDynamicWidth(16),
    padding: getDynamicWidth(8),
    backgroundColor: '#fff',
    borderWidth: 1,
    borderColor: MIST,
    borderRadius: 12,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.12)',
  },
  picture: { width: responsiveWidth(25), height: responsiveWidth(25), borderRadius: 8 },
  texts: { flex: 1, paddingLeft: getDynamicWidth(12), paddingRight: getDynamicWidth(28) },
  text: { fontFamily: 'reg', fontSize: getDynamicHeight(14), lineHeight: getDynamicHeight(22), color: 'black' },
  close: { position: 'absolute', top: getDynamicWidth(8), right: getDynamicWidth(8) },
});
