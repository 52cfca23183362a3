/*
 * Offers the wishlist and share actions in two forms: a pair of bare icons, and a row of wide
 * buttons with text whose look comes from the remote configuration. Both draw the same heart and
 * arrow. Whether the product is on the wishlist and whether sharing is under way is known only to
 * the caller, so a press just calls back and the icons change when new props arrive.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { PressableFace } from '@/components/buttons/PressableFace';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import { useRemoteConfig } from '@/config/remoteConfig';
import { WishlistAddedIcon, WishlistAddIcon } from '@/features/cards/cardIcons';
import { getNewShareButtonSvg } from '@/icons/library/contact';
import { getDynamicWidth } from '@/utils/sizing';
import { BLOCK, ROW } from '../looks';

/**
 * Every prop is optional; a press without a callback does nothing.
 */
export type WishAndShareProps = { addedToWish?: boolean; addToWishList?: () => void; share?: () => void; shareLoading?: boolean };

/**
 * Both hearts have the same size, so switching between them does not move the layout.
 */
const Heart = ({ isFilled }: { isFilled?: boolean }) =>
  isFilled ? <WishlistAddedIcon width={23} height={21} /> : <WishlistAddIcon width={23} height={21} isNew />;

const ShareArrow = () => <SvgImage svg={getNewShareButtonSvg()} width={26} height={20} />;

/** The heart and the share icon beside the price. */
export function WishAndShare({ addedToWish, addToWishList, share, shareLoading }: WishAndShareProps) {
  // The heart's label names what a press will do, not the present state. The callbacks are wrapped
  // in arrow functions, which keeps the press event from reaching them as an argument. While
  // sharing is under way the spinner takes the arrow's place inside a square of fixed size, so
  // nothing shifts.
  return (
    <View style={styles.marks}>
      <PressableFace
        label={addedToWish ? 'Remove from wishlist' : 'Add to wishlist'}
        onPress={() => addToWishList?.()}
        pressedLook="dim"
        hitSlop={4}
        style={styles.mark}>
        <Heart isFilled={addedToWish} />
      </PressableFace>
      <PressableFace label="Share" onPress={() => share?.()} busy={shareLoading} pressedLook="dim" hitSlop={4} style={styles.mark}>
        {shareLoading ? <Spinner color="black" /> : <ShareArrow />}
      </PressableFace>
    </View>
  );
}

/**
 * Settings for one outlined button; `title` serves both as the visible text and as the accessible
 * label.
 */
type WideButtonProps = {
  /** How its keys in the remote configuration begin. */
  look: 'product_add_wishlist' | 'product_share';
  title: string;
  testID: string;
  icon: ReactNode;
  loading?: boolean;
  onPress?: () => void;
};

function WideButton({ look, title, testID, icon, loading, onPress }: WideButtonProps) {
  const remote = useRemoteConfig();
  // The key is put together from `look`: 'product_share' reads `product_share_color`. As `look` is
  // a union of two literals, the compiler can check the resulting keys.
  const color = remote[`${look}_color`];
  // Placed after `styles.wide` in the style list, so these colours win over any set there.
  const frame = { backgroundColor: remote[`${look}_background`], borderColor: remote[`${look}_border_color`] };
  // A font size of "16" becomes 16; a missing, unreadable or zero one falls back to 14. Here the
  // spinner is added after the text and the icon stays.
  return (
    <PressableFace label={title} testID={testID} onPress={() => onPress?.()} busy={loading} style={[styles.wide, frame]}>
      {icon}
      <AppText size={Number(remote[`${look}_font_size`]) || 14} color={color} style={{ fontFamily: remote[`${look}_font_family`] }}>
        {title}
      </AppText>
      {loading && <Spinner color={color} />}
    </PressableFace>
  );
}

/** Not in use. The wishlist and share buttons, outlined and with text. */
export function ShareButtonRow({ addedToWish, addToWishList, share, loading }: Omit<WishAndShareProps, 'shareLoading'> & { loading?: boolean }) {
  const title = `${addedToWish ? 'ADDED' : 'ADD'} TO WISHLIST`;
  // Only the share button gets `loading`; the wishlist button never shows a spinner.
  return (
    <View style={styles.buttons}>
      <WideButton
        look="product_add_wishlist"
        title={title}
        testID="product_wishlist"
        icon={<Heart isFilled={addedToWish} />}
        onPress={addToWishList}
      />
      <WideButton look="product_share" title="SHARE" testID="product_share" icon={<ShareArrow />} loading={loading} onPress={share} />
    </View>
  );
}

/**
 * Worked out once when the module loads. It makes the touch areas square and larger than the icons
 * in them.
 */
const SIDE = getDynamicWidth(36);

/**
 * The negative margins of `marks` make up for the empty room that the squares leave around the
 * icons, so that the icons line up with the card's edge.
 */
const styles = StyleSheet.create({
  marks: { ...ROW, marginTop: -getDynamicWidth(4), marginRight: -getDynamicWidth(5) },
  mark: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center' },
  buttons: { ...BLOCK, ...ROW, gap: getDynamicWidth(10) },
  wide: { ...ROW, flex: 1, justifyContent: 'center', gap: 6, height: getDynamicWidth(46), borderWidth: 1, borderRadius: 6 },
});
