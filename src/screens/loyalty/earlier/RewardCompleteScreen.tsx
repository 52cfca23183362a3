/*
 * Renders a full-screen celebration from the coin count and task titles in the route parameters.
 * It keeps no state: the parameters are unpacked with defaults on each render, and three layers
 * are stacked by their order in the tree, with rays behind, the content in the middle and looping
 * confetti on top. Both decorative layers ignore touches, so the buttons between them stay usable.
 * Close goes back to where the user came from, while the large button goes to Home.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { AppText, Span } from '@/components/AppText';
import { GenericButton } from '@/components/buttons';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { CelebrationAnimation } from '@/icons/animations';
import { CloseIcon } from '@/icons/CloseIcon';
import { useGo } from '@/navigation/go';
import { Animation } from '@/platform/Animation';
import { LinearGradient } from '@/platform/LinearGradient';
import { Picture } from '@/platform/Picture';
import { SvgText } from '@/platform/SvgText';
import { GREY, LIGHT_PINK, PINK, SOFT_PINK } from '@/utils/colors';
import { getDynamicWidth, height, width } from '@/utils/sizing';
import { rays } from '../pictures';

/**
 * Each level may be missing, and `data` may also be null, so the screen has to render sensibly
 * from nothing at all.
 */
type RewardCompleteProps = { route: { params?: { data?: { coins?: number; titles?: string[] } | null } } };

/** Shows which tasks of the former reward scheme were just completed. No route opens this screen, only the gallery shows it. */
export function RewardCompleteScreen({ route }: RewardCompleteProps) {
  const go = useGo();
  // The empty object covers missing parameters as well as missing or null data, and the defaults
  // then give 0 coins and no titles. Two titles make the heading "Tasks Completed" and are listed
  // one per line. One title or none keeps the singular, and with none the list is left out.
  const { coins = 0, titles = [] } = route.params?.data ?? {};
  // `void` discards the call's result, because React would take a returned value for a cleanup
  // function. The empty dependency list keeps later renders from reporting again.
  useEffect(() => void addPageOpenAnalytics('RewardCompleteScreen'), []);
  return (
    <LinearGradient colors={[SOFT_PINK, LIGHT_PINK]} style={styles.fill}>
      <View style={styles.layer}>
        <SvgText xml={rays(width, height, 0.8)} width={width} height={height} />
      </View>
      <SafeAreaView style={styles.fill}>
        <HeaderButton label="Close" onPress={go.back} style={styles.close}>
          <CloseIcon clr="black" size={24} />
        </HeaderButton>
        <View style={styles.middle}>
          <View style={styles.card}>
            <Picture source={require('@/assets/logo.png')} bare contentFit="contain" accessibilityLabel="RUVO" style={styles.logo} />
            <AppText role="heading" aria-level={1} font="demi" size={22}>{`Task${titles.length > 1 ? 's' : ''} Completed`}</AppText>
            {titles.length > 0 && (
              <AppText color={GREY} line={22} align="center">
                {titles.join('\n')}
              </AppText>
            )}
            <AppText size={16} line={24} align="center">
              <Span font="bold" color={PINK}>{`${coins} RUVO Coins `}</Span>have been added!
            </AppText>
            <AppText font="demi" size={16}>
              Happy Shopping!
            </AppText>
          </View>
        </View>
        <GenericButton
          title="Continue Shopping"
          testID="reward_continue_shop"
          textColor="white"
          backgroundColor="black"
          borderRadius={6}
          customStyles={styles.button}
          onPress={() => go.to('Home')}
        />
      </SafeAreaView>
      <View style={styles.layer}>
        <Animation source={CelebrationAnimation} autoPlay loop style={styles.confetti} />
      </View>
    </LinearGradient>
  );
}

/**
 * Calculated once when the module loads. The card's margins and paddings are multiples of it, so a
 * change here scales them together.
 */
const SIDE = getDynamicWidth(20);

/**
 * `layer` covers its parent without taking space in the layout and lets touches through. The
 * confetti is a square as wide as the screen, which the layer centres vertically.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'center', overflow: 'hidden', pointerEvents: 'none' },
  confetti: { width, height: width },
  close: { alignSelf: 'flex-end', padding: SIDE },
  middle: { flex: 1, justifyContent: 'center', paddingHorizontal: 1.5 * SIDE },
  card: {
    alignItems: 'center',
    gap: getDynamicWidth(16),
    paddingVertical: 1.6 * SIDE,
    paddingHorizontal: SIDE,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  logo: { width: getDynamicWidth(102), height: getDynamicWidth(30) },
  button: { margin: SIDE },
});
