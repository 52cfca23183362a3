/*
 * Connects the modal for choosing made-to-order options to the page's state. Product, variant and
 * options are read from the store, and the options chosen go back to the page through `buyNow`.
 */
import { useState } from 'react';
import { useStatics } from '@/config/homeStatics';
import { convertObjectToArray, deliveryDate } from '@/features/cards/madeToOrder';
import { MtoChooseOptionModal } from '@/features/cards/MtoChooseOptionModal';
import { usePage, usePageState } from './page';

/** Offers the piece made to order in its usual make. */
export function UsualMake() {
  const page = usePage();
  const product = usePageState((state) => state.product);
  const variant = usePageState((state) => state.variant);
  const make = usePageState(({ info }) => info.mto_customization);
  // Kept from the first render, so the delivery date is counted from the same moment however often
  // this renders.
  const [today] = useState(() => new Date());
  return (
    <MtoChooseOptionModal
      visible
      name={product.title}
      img={product.image_url}
      price={variant.price}
      comparePrice={variant.compare_at_price}
      date={deliveryDate(today, useStatics().mto_edt)}
      mtoValues={convertObjectToArray(make)}
      onBuyNow={(mto) => {
        // Closing comes first, since closing afterwards would also close a sheet opened by the
        // purchase.
        page.closeSheet();
        page.buyNow({ mto });
      }}
      onClose={page.closeSheet}
    />
  );
}
