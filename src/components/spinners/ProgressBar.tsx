/*
 * Shows a full-size loader and tells its owner when it has been on screen long enough. On mount it
 * reads three stored strings, turns them into a look (a still picture, a stored animation or the
 * built-in one), draws that look and starts a timer for the callback. Until the read ends there is
 * no look, and the box stays empty. A page load draws its own small animation instead, but the
 * same read and timer still run behind it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { KEYS } from '@/config/storageKeys';
import { LoaderAnimation, PageLoadAnimation } from '@/icons/animations';
import { Animation } from '@/platform/Animation';
import { isPlayable, type AnimationDocument, type AnimationSource } from '@/platform/animationDocument';
import { BrandLoader, shownBeforeApp } from '@/platform/BrandLoader';
import { keyValue } from '@/platform/keyValue';
import { Picture } from '@/platform/Picture';
import { parseJson } from '@/utils/json';
import { getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';

const PLAY_MS = 2000;

/**
 * Stored data can have any shape, so the leaves are unknown and every level may be missing or
 * null.
 */
type StaticContent = {
  lottieContent?: { loading?: { play_time?: unknown } | null } | null;
  app_loader_image?: { show_static_image?: unknown; url?: unknown } | null;
};

/**
 * The presence of the picture key tells the two forms apart. A picture has no play time, so its
 * signal comes without a delay.
 */
type LoaderLook = { picture: string } | { animation: AnimationSource; playMs: number };

/** Chooses the loader's look from the static content that this device stored last. */
export function chooseLook(content: string | null, animation: string | null, expiry: string | null, now: number): LoaderLook {
  const { lottieContent, app_loader_image: picture } = parseJson<StaticContent>(content) ?? {};
  // A picture wins over any animation, but only with an address; otherwise the choice goes on
  // below.
  if (picture?.show_static_image && picture.url) return { picture: `${picture.url}` };
  // A missing play time becomes NaN, which fails the test for being above 0 just as -1 does, and
  // then 2000 applies. The text "3000" would count as 3000.
  const playMs = Number(lottieContent?.loading?.play_time);
  // A missing or unreadable expiry parses to NaN, and no time is less than NaN, so the stored
  // animation counts as expired and isn't even parsed.
  const cached = now < parseInt(expiry ?? '', 10) ? parseJson<AnimationDocument>(animation) : null;
  return { animation: cached && isPlayable(cached) ? cached : LoaderAnimation, playMs: playMs > 0 ? playMs : PLAY_MS };
}

async function fetchLottie(): Promise<LoaderLook> {
  const [content, animation, expiry] = await keyValue.multiGet([KEYS.RUVO_APP_STATIC_CONTENT, KEYS.LOADER_JSON, KEYS.LOADER_JSON_EXPIRY]);
  return chooseLook(content, animation, expiry, Date.now());
}

type ProgressBarProps = {
  /** Shows the small animation with two lines of text, for a page that loads. */
  isPageLoad?: boolean;
  /** Called once, when the loader has been seen long enough. */
  handleAnimationLoad?: () => void;
};

export function ProgressBar({ isPageLoad = false, handleAnimationLoad }: ProgressBarProps) {
  const [look, setLook] = useState<LoaderLook>();
  // Calls the handler from the latest render, so the effect can run once and still not hold on to
  // an old callback.
  const onPlayed = useEffectEvent(() => handleAnimationLoad?.());

  useEffect(() => {
    // The built-in animation is credited with the time that shownBeforeApp reports: with 2000 to
    // play and 600 already shown, the signal comes after 1400. If the credit is larger than the
    // play time, the delay is negative and the timer fires at once. A stored animation gets no
    // credit and plays its full time.
    fetchLottie().then((chosen) => {
      setLook(chosen);
      // Called even if the loader is gone by then, because the start-up waits for it.
      setTimeout(onPlayed, 'picture' in chosen ? 0 : chosen.playMs - (chosen.animation === LoaderAnimation ? shownBeforeApp() : 0));
    });
  }, []);

  return (
    <View style={styles.page} accessible role="progressbar" accessibilityLabel="Loading">
      <View style={styles.box}>
        {isPageLoad ? (
          <>
            <Animation source={PageLoadAnimation} autoPlay loop style={styles.small} />
            <Text style={styles.message}>{'Just a moment—your beautiful treasures \n are loading! 💍'}</Text>
          </>
        ) : (
          look &&
          ('picture' in look ? (
            <Picture bare priority="high" source={look.picture} style={StyleSheet.absoluteFill} />
          ) : look.animation === LoaderAnimation ? (
            <BrandLoader source={LoaderAnimation} />
          ) : (
            <Animation source={look.animation} autoPlay loop resizeMode="cover" style={StyleSheet.absoluteFill} />
          ))
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: 'white' },
  box: { width: responsiveWidth(100), height: responsiveHeight(100), alignItems: 'center', justifyContent: 'center' },
  small: { width: responsiveWidth(25), height: responsiveWidth(25) },
  message: {
    margin: responsiveWidth(2.5),
    fontFamily: 'demi',
    fontSize: getDynamicWidth(14),
    lineHeight: getDynamicWidth(20),
    color: 'black',
    textAlign: 'center',
  },
});
