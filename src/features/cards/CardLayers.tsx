/*
 * Maps the card's `open` state to a single layer, or to none. Every layer gets the same `close`,
 * which sets `open` back to 'nothing' and so unmounts it on the next render.
 */
import { Confirm } from '@/components/alerts';
import { MtoChooseOptionModal } from './MtoChooseOptionModal';
import { buyNowMto, customizeMto, fetchProduct, type Card } from './productActions';
import { VariantModal } from './VariantModal';

/** The sheet or dialog that a card has opened. */
export function CardLayers({ card }: { card: Card }) {
  const { product, props, change, state } = card;
  const { open } = state;
  const close = () => change({ open: 'nothing' });
  if (open === 'nothing') return null;

  // Both values lead to the same sheet; `canBeMade` is what tells it them apart.
  if (open === 'variants' || open === 'goldSizes') {
    return (
      <VariantModal
        visible
        item={product}
        buildBoxMode={props.buildBoxMode}
        builBoxTitle={props.builBoxTitle}
        canBeMade={open === 'goldSizes'}
        onSelect={(variantId, isFromBox) => fetchProduct(card, variantId, isFromBox)}
        onClose={close}
      />
    );
  }

  if (open === 'removal') {
    const proceed = () => {
      // Without a `removeFromWish` prop, Proceed just closes the dialog.
      close();
      props.removeFromWish?.();
    };
    const question = 'Are you sure you want to remove this item from your wishlist?';
    return <Confirm title="Are you sure?" message={question} yes={['Proceed', proceed]} no={['Cancel', close]} />;
  }

  // Here `open` is no longer a string but an object that carries the offer's price, date and
  // options.
  return (
    <MtoChooseOptionModal
      visible
      price={open.price}
      comparePrice={open.compare_at_price}
      date={open.date}
      mtoValues={open.options}
      name={product.title}
      img={product.image_url}
      onBuyNow={(chosen) => buyNowMto(card, open, chosen)}
      buyMto={() => customizeMto(card, open)}
      onClose={close}
    />
  );
}
