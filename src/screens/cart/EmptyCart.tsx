/*
 * Shown in place of the lines when the cart has none. It offers two ways out: a button to `Home`,
 * whose look can be set by configuration, and a banner that opens `NewArrivalsScreen`. It takes no
 * props and keeps no state of its own.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, face } from '@/components/AppText';
import { GenericButton } from '@/components/buttons';
import { emptyPictures } from '@/components/display';
import { useCtaStyle } from '@/config/ctaStatics';
import { useGo } from '@/navigation/go';
import { LinearGradient } from '@/platform/LinearGradient';
import { LoopingView } from '@/platform/LoopingView';
import { Picture } from '@/platform/Picture';
import { SvgText } from '@/platform/SvgText';
import { GREY, MUTED, PALE_PINK, PINK, SOFT_PINK, WINE } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

/**
 * Handed to `NewArrivalsScreen` as its route data. The heading on the banner is written out
 * separately below, so a change of `name` doesn't alter it.
 */
const NEW_ARRIVALS = { id: 'fd2f676f-5384-470c-8c6f-ea9046e19c5f', name: 'New Arrivals' };
/**
 * Shared by the drawing, the button and the banner's picture, so a change here resizes all three.
 */
const SIDE = responsiveWidth(40);

export function EmptyCart() {
  const go = useGo();
  // Each field has its own fallback. A look with nothing but a title still gets white text at size
  // 16, and without any look the title is 'Start Shopping'. As `??` is used, an empty title from
  // the configuration would be kept, not replaced.
  const look = useCtaStyle('empty_cart_start_shopping');
  // The drawing sways to both sides in the first few `translateX` steps; the zeros that follow
  // hold it still before the next round.
  return (
    <View style={styles.column}>
      <LoopingView translateX={[0, -5, 5, -3, 0, 0, 0, 0, 0, 0, 0, 0]} duration={2600}>
        <SvgText xml={emptyPictures.cart} width={SIDE} height={SIDE} />
      </LoopingView>
      <AppText role="heading" font="demi" size={22} style={styles.heading}>
        Why So Empty?
      </AppText>
      <AppText size={15} line={22} color={MUTED} align="center">
        {'Don’t worry your perfect sparkle\n is just a click away.'}
      </AppText>
      <GenericButton
        title={look?.title ?? 'Start Shopping'}
        textColor={look?.fontColor ?? 'white'}
        customTextStyles={face('demi', look?.fontSize ?? 16)}
        gradientColors={getGradientColors(look?.linearGradient, PINK)}
        start={look?.start}
        end={look?.end}
        ctaImage={look?.ctaImage}
        borderRadius={6}
        width={SIDE}
        marginTop={getDynamicWidth(20)}
        onPress={() => go.to('Home')}
      />
      <Pressable role="link" onPress={() => go.to('NewArrivalsScreen', { data: NEW_ARRIVALS })} style={styles.offer}>
        <LinearGradient colors={[PALE_PINK, SOFT_PINK]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.banner}>
          <View style={styles.words}>
            <AppText font="demi" size={20} color={WINE}>
              New Arrivals
            </AppText>
            <AppText color={GREY}>See what has just come in</AppText>
          </View>
          <Picture source={require('@/assets/images/launcherImages/img2.jpg')} contentFit="cover" style={styles.picture} />
        </LinearGradient>
      </Pressable>
    </View>
  );
}

/**
 * `column` centres its children and so lets them shrink to their content. `offer` needs
 * `alignSelf: 'stretch'` to span the full width, and `words` then takes what the fixed width of
 * the picture leaves over.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingTop: getDynamicWidth(40) },
  heading: { marginTop: getDynamicWidth(16), marginBottom: getDynamicWidth(8) },
  offer: { alignSelf: 'stretch', marginTop: getDynamicWidth(36) },
  banner: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1, gap: 4, paddingHorizontal: getDynamicWidth(24) },
  picture: { width: SIDE, height: responsiveWidth(34) },
});
