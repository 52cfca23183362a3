/*
 * Draws a button with a lock, a title and a moving strip of light. While loading, the lock and the
 * light disappear, and `PressableFace` ignores presses. For the title's colour the loyalty look
 * wins, then the greyed states, then the server's style, then white. The same content goes into a
 * gold gradient or a plain row, depending on `isLoyalty`.
 */
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { CtaStyle } from '@/config/ctaStatics';
import { SecureLockIcon } from '@/icons/features/marks';
import { LinearGradient } from '@/platform/LinearGradient';
import { FAINT, GOLD, LIGHT_GOLD, MIST, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { ButtonSpinner, PressableFace } from './PressableFace';
import { Shine } from './Shine';

type ShiningButtonProps = {
  title?: string;
  onPress?: () => void;
  loading?: boolean;
  showIcon?: boolean;
  width?: ViewStyle['width'];
  gradientColors?: string[];
  /** A button style from the server: an entry of `CtaStatic`. */
  checkOutStyles?: { styles?: CtaStyle } | null;
  /**
   * Lays a gold gradient over the face and ignores the server's font size and colour.
   */
  isLoyalty?: boolean;
  /** Only greys the title: the button can still be pressed. */
  isBuyNowDisable?: boolean;
  /**
   * Drops the gap between lock and title.
   */
  isPairItWithModal?: boolean;
  /**
   * Only chooses which remote configuration key can turn the shine off.
   */
  checkoutMode?: boolean;
};

/**
 * The same colour twice makes an even fill in a prop that takes a gradient.
 */
const PINK_FACE = [PINK, PINK];
const GREY_FACE = [MIST, MIST];
const GOLD_FACE = [LIGHT_GOLD, GOLD] as const;

/** The checkout button of the bar at the foot of the cart and of the sign-in sheet. */
export function ShiningButton({
  title = 'CHECKOUT SECURELY',
  onPress,
  loading = false,
  showIcon = true,
  width = responsiveWidth(60),
  gradientColors = PINK_FACE,
  checkOutStyles,
  isLoyalty = false,
  isBuyNowDisable = false,
  isPairItWithModal = false,
  checkoutMode = false,
}: ShiningButtonProps) {
  // From the server's style come only the picture, the gradient's start and end, and the font's
  // size and colour. The gradient's colours have to be passed as `gradientColors`.
  const look = checkOutStyles?.styles;
  const gap = responsiveWidth(2.5);
  // White text would be unreadable on the grey background shown while loading.
  const isGreyed = loading && !isLoyalty && !look?.ctaImage;
  // The order decides: while loading, a title with a server `fontColor` turns `FAINT` if there is
  // no picture but keeps `fontColor` if there is one, and with `isLoyalty` it is black either way.
  const textColor = isLoyalty ? 'black' : isBuyNowDisable || isGreyed ? FAINT : look?.fontColor || 'white';
  const hasLock = showIcon && !loading;
  const lockSize = getDynamicWidth(24);
  // A `fontSize` that is missing or 0 becomes 16, before scaling. With `isBuyNowDisable` no
  // spinner is shown, unless `isLoyalty` is set too.
  const content = (
    <>
      {hasLock && <SecureLockIcon color={isLoyalty || isBuyNowDisable ? textColor : 'white'} width={lockSize} height={lockSize} />}
      <Text
        style={{
          marginLeft: hasLock && !isPairItWithModal ? gap : 0,
          fontFamily: 'demi',
          fontSize: getDynamicWidth((!isLoyalty && look?.fontSize) || 16),
          color: textColor,
        }}>
        {title}
      </Text>
      {loading && (isLoyalty || !isBuyNowDisable) && <ButtonSpinner color={isGreyed ? FAINT : 'white'} marginLeft={gap} />}
    </>
  );
  return (
    <PressableFace
      onPress={onPress}
      busy={loading}
      pressedLook="dim"
      ctaImage={look?.ctaImage}
      gradientColors={loading ? GREY_FACE : gradientColors}
      start={look?.start}
      end={look?.end}
      style={[styles.face, { width }]}>
      {isLoyalty ? (
        <LinearGradient colors={GOLD_FACE} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.row}>
          {content}
        </LinearGradient>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
      {!loading && <Shine disabledBy={checkoutMode ? 'disable_checkout_animation' : 'disable_cart_shine_animation'} />}
    </PressableFace>
  );
}

const styles = StyleSheet.create({
  face: { borderRadius: 5 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: responsiveWidth(3),
    paddingHorizontal: responsiveWidth(5),
  },
});
