/*
 * Draws the wishlist and cart buttons of the top bar as counted icons. The two differ in the count
 * they read and in their built-in icon. The counts come from store hooks and not from props, so
 * the bar passes no numbers and a button follows the store by itself. Navigation and reports stay
 * with the caller's onPress.
 */
import { CountedIcon } from '@/components/headers/CountedIcon';
import { CachedImage } from '@/components/pictures';
import { CartIcon, WishlistHeartIcon } from '@/icons/features/header';
import { useCartCount, useWishlistCount } from '@/store/selectors';
import { responsiveWidth } from '@/utils/sizing';

type HeaderButtonProps = {
  /** The address of a picture. Without one the built-in icon is shown. */
  icon?: string | null;
  pageName: string;
  onPress: () => void;
};

/**
 * Shared by both buttons, so that configured pictures get the same square whatever their own
 * proportions.
 */
const picture = { width: responsiveWidth(5.4), height: responsiveWidth(5.4) };

export function WishButton({ icon, pageName, onPress }: HeaderButtonProps) {
  const count = useWishlistCount();
  return (
    <CountedIcon kind="Wishlist" count={count} onPress={onPress} testID={`search_cart_button_${pageName}`}>
      <CachedImage uri={icon} bare contentFit="contain" style={picture} fallback={<WishlistHeartIcon width={22} height={22} />} />
    </CountedIcon>
  );
}

export function CartButton({ icon, pageName, onPress }: HeaderButtonProps) {
  const count = useCartCount();
  return (
    <CountedIcon kind="Cart" count={count} onPress={onPress} testID={`search_cart_button_${pageName}`}>
      <CachedImage uri={icon} bare contentFit="contain" style={picture} fallback={<CartIcon width={22} height={22} />} />
    </CountedIcon>
  );
}
