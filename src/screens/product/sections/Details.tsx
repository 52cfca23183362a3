import { VariantCard } from '../choosers/VariantCard';
import { isRing, usePageState } from '../page';

/** The top of the page. */
export function Details() {
  const isRingWithVariants = usePageState(isRing);
  return <>{isRingWithVariants && <VariantCard />}</>;
}
