/*
 * Shows a won coupon on a card over a dimmed screen, with a star animation behind it. A press on
 * the code's box writes the code to the clipboard, and only when that has succeeded does the box
 * call back and the green message appear below the card. The component's only state is the flag
 * for that message; closing is left to the caller through `onClose`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { SvgImage } from '@/components/SvgImage';
import { CouponStarsAnimation } from '@/icons/animations';
import { getCopyXml } from '@/icons/library/contact';
import { getGreenTickXml } from '@/icons/library/statusMarks';
import { Animation } from '@/platform/Animation';
import { clipboard } from '@/platform/clipboard';
import { SvgText } from '@/platform/SvgText';
import { GREY, INK, PALE_GREEN } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { couponBackground } from './couponBackground';
import type { GameCoupon } from './gameMessage';

type WinningCouponProps = { couponData?: GameCoupon | null; onClose: () => void };

/**
 * The whole box is pressable, so a press on the code or on the icon copies alike. It holds no
 * state but reports success to its parent, which draws the message outside the card.
 */
function CodeBox({ code = '', onCopied }: { code?: string; onCopied: () => void }) {
  // A rejected write ends in the second handler: no message appears, and the rejection doesn't go
  // unhandled.
  const copy = () => clipboard.set(code).then(onCopied, () => undefined);
  return (
    <Pressable role="button" aria-label={`Copy the code ${code}`} onPress={copy} style={({ pressed }) => [styles.codeBox, pressed && styles.pressed]}>
      <Text style={styles.code} numberOfLines={1}>
        {code}
      </Text>
      <SvgImage svg={getCopyXml()} width={18} height={21} />
    </Pressable>
  );
}

/**
 * Each field of the coupon may be missing. An empty `desc` counts as missing too, because `||`
 * then falls back to `description`.
 */
export function WinningCouponComp({ couponData, onClose }: WinningCouponProps) {
  // Goes from false to true once and stays so until the component unmounts, so further copies
  // change nothing on the screen.
  const [isCopied, setIsCopied] = useState(false);
  return (
    <View style={styles.dimmed}>
      <View style={styles.stars} pointerEvents="none">
        <Animation source={CouponStarsAnimation} autoPlay loop resizeMode="cover" style={StyleSheet.absoluteFill} />
      </View>
      <View style={styles.card}>
        <SvgText xml={couponBackground} width={CARD.width} height={CARD.height} style={StyleSheet.absoluteFill} />
        <Text role="heading" aria-level={2} style={styles.heading}>
          Offer Unlocked!
        </Text>
        <Text style={styles.title}>{couponData?.title}</Text>
        <Text style={styles.description}>{couponData?.desc || couponData?.description}</Text>
        <CodeBox code={couponData?.code} onCopied={() => setIsCopied(true)} />
        <Pressable role="button" onPress={onClose} style={({ pressed }) => [styles.shop, pressed && styles.pressed]}>
          <Text style={styles.shopText}>SHOP NOW</Text>
        </Pressable>
      </View>
      <View style={styles.below}>
        {isCopied && (
          <View style={styles.copied} role="status">
            <SvgImage svg={getGreenTickXml()} width={20} height={20} />
            <Text style={styles.copiedText}>Coupon code copied to clipboard</Text>
          </View>
        )}
      </View>
    </View>
  );
}

const ACCENT = '#D93453';
/**
 * 80 to 100 is the ratio of the 320 by 400 drawing that is stretched to these sizes. It must stand
 * before `styles`, which reads it while the module loads.
 */
const CARD = { width: responsiveWidth(80), height: responsiveWidth(100) };
/**
 * Height of the row for the message, and also the padding at the top, so the card is centred and
 * doesn't move when the message appears. On a screen 800 high, a card of 400 starts at 64 + (736 -
 * 464) / 2 = 200, which leaves 200 below it.
 */
const BELOW = 64;

const styles = StyleSheet.create({
  dimmed: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingTop: BELOW, backgroundColor: '#00000080', overflow: 'hidden' },
  stars: { ...StyleSheet.absoluteFill, transform: [{ scale: 1.5 }] },
  card: { ...CARD, borderRadius: 20, overflow: 'hidden', alignItems: 'center', justifyContent: 'center', padding: getDynamicWidth(28), gap: 14 },
  heading: { fontFamily: 'bold', fontSize: 28, color: ACCENT, textAlign: 'center' },
  title: { fontFamily: 'demi', fontSize: 20, lineHeight: 26, color: INK, textAlign: 'center' },
  description: { fontFamily: 'reg', fontSize: 15, lineHeight: 21, color: GREY, textAlign: 'center' },
  codeBox: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    alignSelf: 'stretch',
    minHeight: 48,
    marginTop: 10,
    paddingHorizontal: 14,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: ACCENT,
    borderRadius: 10,
    backgroundColor: 'white',
    // The modal opens with the focus on this box, so the outline is always seen.
    outlineColor: ACCENT,
    outlineOffset: 3,
  },
  code: { flexShrink: 1, fontFamily: 'bold', fontSize: 18, letterSpacing: 1, color: INK },
  shop: { alignSelf: 'stretch', minHeight: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 10, backgroundColor: ACCENT },
  shopText: { fontFamily: 'bold', fontSize: 16, letterSpacing: 0.5, color: 'white' },
  pressed: { opacity: 0.7 },
  below: { height: BELOW, justifyContent: 'flex-end' },
  copied: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 10,
    backgroundColor: PALE_GREEN,
  },
  copiedText: { fontFamily: 'demi', fontSize: 14, color: INK },
});
