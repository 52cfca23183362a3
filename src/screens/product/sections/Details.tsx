import { VariantCard } from '../choosers/VariantCard';
import { isRing, usePageState } from '../page';
import { PriceCard } from './PriceCard';

/** The top of the page. */
export function Details() {
  const isRingWithVariants = usePageState(isRing);
  return (
    <>
      <PriceCard />
      {isRingWithVariants && <VariantCard />}
    </>
  );
}
