import { Pressable, StyleSheet, Text, type TextStyle } from 'react-native';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { useCtaStyle } from '@/config/ctaStatics';
import { useCartQuantity } from '@/store/selectors';
import { responsiveHeight } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { buttonLook, type CardLook } from './cardLook';
import { fetchProduct, type Card } from './productActions';

function titleOf({ product, owner, state }: Card, quantity: number): string | undefined {
  if (state.isOutOfStock) return 'Notify Me';
  if (owner.buildBoxMode) return owner.builBoxTitle;
  if (product.jewellery_type === 'personalised') return 'Choose Options';
  if (owner.afterSellItem) return 'BUY NOW';
  return quantity ? `Added (${quantity})` : 'Add To Cart';
}

/** The button at the foot of a card. It alone knows the product's line in the cart, so that an add redraws nothing else. */
export function CartButton({ card, look }: { card: Card; look: CardLook }) {
  const { product, owner, state, policy } = card;
  const title = titleOf(card, useCartQuantity(product.id));
  const isBlocked = state.work === 'loading' || (policy.addsOneByOne && state.work === 'adding');
  const shopStyle = useCtaStyle('add_to_cart');
  const { ctaImage, colors, start, end, text } = buttonLook(look, owner.dynamicAddToCartStyles?.styles ?? shopStyle);
  // One plain colour, the usual case, needs no gradient behind it.
  const isPlain = !ctaImage && colors.length === 2 && colors[0] === colors[1];
  const label = (
    <Text numberOfLines={1} style={[styles.text, text as TextStyle]}>
      {title}
    </Text>
  );
  return (
    <Pressable
      role="button"
      aria-disabled={isBlocked}
      // Disabled it would let the press through to the card around it.
      onPress={() => !isBlocked && fetchProduct(card)}
      style={({ pressed }) => [styles.button, isPlain && [styles.face, { backgroundColor: colors[0] }], pressed && styles.pressed]}
      {...testProps(`product_card_add_to_cart_${owner.index}`)}
      accessibilityLabel={title}>
      {isPlain ? (
        label
      ) : (
        <BackgroundWrapper imageSource={ctaImage} gradientColors={colors} start={start} end={end} style={styles.face}>
          {label}
        </BackgroundWrapper>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, borderRadius: 8, overflow: 'hidden' },
  face: { height: responsiveHeight(4), minHeight: 32, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  text: { textAlign: 'center' },
  pressed: { opacity: 0.75 },
});
