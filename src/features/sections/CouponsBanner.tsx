/*
 * Draws a green banner with a picture, a text and either a button or a note on the terms. It has
 * no state: `isHome` selects between the count of waiting cards and the way to earn one, and
 * `isWallet` selects between a fixed text and `subTitle`. The button is chosen independently of
 * the text, so each text can appear with or without it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PressableFace } from '@/components/buttons';
import { SvgImage } from '@/components/SvgImage';
import { getGiftAndScratchCardXml } from '@/icons/library/giftAndScratchCard';
import { LinearGradient } from '@/platform/LinearGradient';
import { CHARCOAL, INK, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { getSectionStyles } from './sectionStyles';
import type { DynamicSection } from './types';

type CouponsBannerProps = {
  /** Shows how many scratch cards are waiting. Otherwise it shows how to earn one. */
  isHome?: boolean;
  /**
   * Read only in the home form.
   */
  cards?: number;
  /** How to earn a card. */
  subTitle?: string;
  /** The first recharge of the wallet earns a card. */
  isWallet?: boolean;
  /**
   * The button takes the place of the "T&C apply" note, so the two don't appear together.
   */
  showButton?: boolean;
  actiontitle?: string;
  /**
   * Belongs to the button alone. Without `showButton` nothing in the banner can be pressed, and
   * this function isn't used.
   */
  onPress?: () => void;
  /** Placed right below the profile's card. */
  isProfile?: boolean;
  /** Its spacing is used, if any. */
  sectionItem?: DynamicSection | null;
};

/** A banner for the loyalty programme's scratch cards. */
export function CouponsBanner(props: CouponsBannerProps) {
  // `isHome` has to be false, not just left out, for the form that explains how to earn a card. A
  // caller that knows the count must pass it, even when it is zero: 0 is shown as 0, while a
  // missing count is shown as 5.
  const { isHome = true, cards = 5, subTitle, isWallet, showButton, actiontitle = 'View details', onPress, isProfile, sectionItem } = props;
  // `underProfile` comes after the section's styles, so its bottom margin wins over theirs.
  return (
    <View style={[getSectionStyles(sectionItem), isProfile && styles.underProfile]}>
      <LinearGradient colors={['#F1FBF4', '#D8F3E1']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.banner}>
        <SvgImage svg={getGiftAndScratchCardXml()} width={62} height={42} />
        {isHome ? (
          <Text style={[styles.title, styles.texts]}>
            <Text style={styles.bold}>{cards}</Text> scratch cards(s) are waiting to be claimed
          </Text>
        ) : (
          <View style={styles.texts}>
            <Text style={[styles.title, styles.bold]}>Win a scratch card</Text>
            <Text style={styles.subTitle}>
              {isWallet ? (
                <>
                  on your 1<Text style={styles.ordinal}>st</Text> recharge of ₹999 or more
                </>
              ) : (
                subTitle
              )}
            </Text>
          </View>
        )}
        {showButton ? (
          <PressableFace onPress={onPress} hitSlop={8} style={styles.button}>
            <Text style={styles.buttonTitle}>{actiontitle}</Text>
          </PressableFace>
        ) : (
          <Text style={styles.terms}>*T&C apply</Text>
        )}
      </LinearGradient>
    </View>
  );
}

/**
 * The negative margin of `underProfile` draws the content below closer. `texts` takes the width
 * left by the picture and the button, so a long text wraps instead of pushing the button out.
 * `terms` is positioned absolutely and takes no width from the text. `bold` and `ordinal` name
 * only what differs: nested texts inherit the rest from the text around them, and "Win a scratch
 * card", which isn't nested in one, combines `bold` with `title`.
 */
const styles = StyleSheet.create({
  underProfile: { marginBottom: -responsiveWidth(2.5) },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(2.5),
    padding: responsiveWidth(2.5),
    borderWidth: 1,
    borderColor: '#BFE8CC',
    borderRadius: 8,
  },
  texts: { flex: 1 },
  title: { fontFamily: 'reg', fontSize: getDynamicWidth(16), color: INK },
  bold: { fontFamily: 'demi' },
  subTitle: { fontFamily: 'reg', fontSize: getDynamicWidth(14), color: CHARCOAL },
  ordinal: { fontSize: getDynamicWidth(10) },
  button: { paddingHorizontal: responsiveWidth(2.5), paddingVertical: responsiveWidth(2), borderRadius: 6, backgroundColor: PINK },
  buttonTitle: { fontFamily: 'demi', fontSize: getDynamicWidth(12), color: 'white' },
  terms: { position: 'absolute', right: 6, bottom: 3, fontFamily: 'reg', fontSize: getDynamicWidth(8), color: CHARCOAL },
});
