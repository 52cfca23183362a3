import { Pressable, StyleSheet, Text, type TextStyle } from 'react-native';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { useCtaStyle } from '@/config/ctaStatics';
import { useCartQuantity } from '@/store/selectors';
import { responsiveHeight } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { buttonLook, type CardLook } from './cardLook';
import { fetchProduct, type Card } from './productActions';

function titleOf({ product, props, state }: Card, quantity: number): string | undefined {
  if (state.isOutOfStock) return 'Notify Me';
  if (props.buildBoxMode) return props.builBoxTitle;
  if (product.jewellery_type === 'personalised') return 'Choose Options';
  if (props.afterSellItem) return 'BUY NOW';
  return quantity ? `Added (${quantity})` : 'Add To Cart';
}

/** The button at the bottom of a card. Only this component reads the product's quantity in the cart, so that an add rerenders nothing else. */
export function CartButton({ card, look }: { card: Card; look: CardLook }) {
  const { product, props, state, policy } = card;
  const title = titleOf(card, useCartQuantity(product.id));
  const isBlocked = state.work === 'loading' || (policy.addsOneByOne && state.work === 'adding');
  const shopStyle = useCtaStyle('add_to_cart');
  const { ctaImage, colors, start, end, text } = buttonLook(look, props.dynamicAddToCartStyles?.styles ?? shopStyle);
  // Usually the button has a single colour, which needs no gradient.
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
      // Not `disabled`, as the press would then reach the card around the button.
      onPress={() => !isBlocked && fetchProduct(card)}
      style={({ pressed }) => [styles.button, isPlain && [styles.face, { backgroundColor: colors[0] }], pressed && styles.pressed]}
      {...testProps(`product_card_add_to_cart_${props.index}`)}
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
