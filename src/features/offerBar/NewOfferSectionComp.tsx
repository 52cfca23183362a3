/*
 * Shows a bar with the number of offers, which slides up to reveal their pictures; a tap on a
 * picture opens that offer's target. The panel has its full height all the time and is only moved
 * down, so the closed part lies below the parent's edge, where `OfferBar` clips it. `isOpen` sets
 * the direction of the slide, while `hasPictures` follows it later on closing, so the pictures
 * stay in view until the bar is shut.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { CachedImage } from '@/components/pictures';
import { ChevronDownIcon } from '@/icons/features/navigation';
import { getNewOfferBlueTag } from '@/icons/library/offers';
import { openTarget } from '@/navigation/openTarget';
import { nativeMotion } from '@/platform/motion';
import { SvgText } from '@/platform/SvgText';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { HEAD, type Offer } from './useOfferBar';

const GRADIENT = ['#B9B5E0', '#DCD3F0', '#F0DDF7', '#EFD6F1', '#D0DAF6'];
/**
 * This is both the height of the pictures' area and the distance the closed panel is moved down.
 * The pictures have to be lower than this to fit.
 */
const BODY = responsiveHeight(13);
const TAG = responsiveWidth(7);
const SLIDE_MS = 300;

/**
 * The entries come from page content that is checked only for being a list, hence `offer?.`. An
 * empty entry still takes a place and is counted.
 */
function Pictures({ offers }: { offers: Offer[] }) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.pictures}>
      {offers.map((offer, index) => (
        <Pressable key={index} role="link" aria-label={`Offer ${index + 1} of ${offers.length}`} onPress={() => openTarget(offer?.navigation)}>
          <CachedImage uri={offer?.url} bare contentFit="contain" style={styles.picture} />
        </Pressable>
      ))}
    </ScrollView>
  );
}

/** Shows how many offers there are. A tap slides it open, with the offers' pictures. */
export function NewOfferSectionComp({ offers = [] }: { offers?: Offer[] }) {
  const [isOpen, setOpen] = useState(false);
  // The pictures are rendered only while the bar is open: they needn't be loaded before, and must not get the focus while they are hidden.
  const [hasPictures, setPictures] = useState(false);
  // Starts a whole panel height down, so the head slides into view after mounting. With a `HEAD`
  // of 30 and a `BODY` of 100, the offset goes from 130 to 100, and to 0 when opened.
  const [translateY] = useState(() => new Animated.Value(HEAD + BODY));
  useEffect(() => {
    const slide = Animated.timing(translateY, { toValue: isOpen ? 0 : BODY, duration: SLIDE_MS, useNativeDriver: nativeMotion });
    // Removes the pictures once the bar has closed. A tap during the closing stops that slide with
    // `finished` false, so the pictures aren't taken out of a bar that is opening again.
    slide.start(({ finished }) => finished && setPictures(isOpen));
    return () => slide.stop();
  }, [isOpen, translateY]);

  // This must stay below the hooks, since React needs the same hooks to run in every render.
  if (offers.length === 0) return null;
  const toggle = () => {
    setOpen(!isOpen);
    // Puts the pictures in place before the bar slides open. On closing they are already there,
    // and this changes nothing.
    setPictures(true);
  };
  return (
    <Animated.View style={{ transform: [{ translateY }] }}>
      <BackgroundWrapper gradientColors={GRADIENT} style={styles.panel}>
        <Pressable role="button" aria-expanded={isOpen} onPress={toggle} style={styles.head}>
          <SvgText xml={getNewOfferBlueTag()} width={TAG} height={TAG} />
          <AppText numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.words}>
            You have <Span font="demi">{offers.length}</Span> offers
          </AppText>
          <View style={[styles.button, !isOpen && styles.upwards]}>
            <ChevronDownIcon clr="#000000" width={10} height={7} />
          </View>
        </Pressable>
        <View style={styles.body}>{hasPictures && <Pictures offers={offers} />}</View>
      </BackgroundWrapper>
    </Animated.View>
  );
}

/**
 * Shared by the head and the row of pictures, so the first picture lines up with the tag above it.
 */
const SIDE = responsiveWidth(4);
const BUTTON = responsiveWidth(5);

/**
 * `head` and `body` need exactly the heights from which the offset is calculated; otherwise the
 * closed bar would show too much or too little. `upwards` turns the chevron round while the bar is
 * closed.
 */
const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  head: { height: HEAD, flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(2), paddingHorizontal: SIDE },
  words: { flex: 1 },
  button: { width: BUTTON, height: BUTTON, borderRadius: BUTTON / 2, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  upwards: { transform: [{ rotate: '180deg' }] },
  body: { height: BODY },
  pictures: { gap: responsiveWidth(2.5), paddingHorizontal: SIDE },
  picture: { width: responsiveWidth(50), height: responsiveHeight(12) },
});
