/*
 * Lays a round button over a picture and builds the wishlist heart on top of it. The general
 * button deals with the busy state, while the heart picks the icon and the spoken label. Neither
 * keeps state, so the caller has to pass new `isWished` and `isBusy` values after a press.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Spinner } from '@/components/spinners/Spinner';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { WishlistAddedIcon, WishlistAddIcon } from './cardIcons';

type CornerButtonProps = { label: string; isBusy: boolean; onPress: () => void; testID: string; children: ReactNode };

/** A round button in the upper right corner of a card's picture. */
export function CornerButton({ label, isBusy, onPress, testID, children }: CornerButtonProps) {
  // While busy, the button swallows the press instead of being disabled, since a disabled one
  // would let the press through to the card behind it.
  return (
    <Pressable
      role="button"
      aria-busy={isBusy}
      onPress={() => !isBusy && onPress()}
      hitSlop={8}
      style={styles.button}
      {...testProps(testID)}
      accessibilityLabel={label}>
      {isBusy ? <Spinner size="small" color="black" /> : children}
    </Pressable>
  );
}

const ICON = responsiveWidth(5);

type HeartButtonProps = { isWished: boolean; isBusy: boolean; onPress: () => void; index?: number };

export const HeartButton = ({ isWished, isBusy, onPress, index }: HeartButtonProps) => (
  <CornerButton
    label={isWished ? 'Remove from wishlist' : 'Add to wishlist'}
    isBusy={isBusy}
    onPress={onPress}
    testID={`product_card_hidden_wishlist_${index}`}>
    {isWished ? <WishlistAddedIcon width={ICON} height={ICON} /> : <WishlistAddIcon width={ICON} height={ICON} />}
  </CornerButton>
);

/**
 * Half of this is the corner radius, which makes the button a circle.
 */
const SIDE = getDynamicWidth(32);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: getDynamicWidth(5),
    right: getDynamicWidth(5),
    zIndex: 2,
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIDE / 2,
    backgroundColor: 'white',
  },
});
