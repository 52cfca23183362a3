/*
 * Reads what each bundle block needs from the page's state and hands it on as props, so the blocks
 * follow the state.
 */
import { isGold, usePageState } from '../page';
import { PairSelectorComp } from './pair/PairSelectorComp';
import { NewFrequentlyBoughtParentComp } from './together/NewFrequentlyBoughtParentComp';

function BoughtTogether({ isFreqGoldNew }: { isFreqGoldNew: boolean }) {
  const items = usePageState(({ info }) => (isFreqGoldNew ? info.frequently_bought_gold : info.frequently_bought));
  const fbtTitle = usePageState(({ info }) => (isFreqGoldNew ? info.fbt_title_gold_extra : info.fbt_title));
  const fbtBottomText = usePageState(({ info }) => info.fbt_bottom_text);
  const details = usePageState(({ product }) => product);
  const gold = usePageState(isGold);
  // The extra gold block passes false even on a gold page, so its cards can't be opened and don't
  // replace each other.
  return <NewFrequentlyBoughtParentComp {...{ items, fbtTitle, fbtBottomText, details, isFreqGoldNew }} isGold={gold && !isFreqGoldNew} />;
}

export const FrequentlyBought = () => <BoughtTogether isFreqGoldNew={false} />;
export const FrequentlyBoughtGold = () => <BoughtTogether isFreqGoldNew />;

const MOST_PAIRED = 2;

export function PairItWith() {
  const config = usePageState(({ info }) => info.pair_it_with_config);
  const id = usePageState(({ product }) => product.id);
  // `products` follows the spread and so overrides the config's own list: on page 5, [7, 8, 9]
  // becomes [5, 7, 8].
  return <PairSelectorComp mainProdId={id} pairItWithData={{ ...config, products: [id, ...(config?.products ?? []).slice(0, MOST_PAIRED)] }} />;
}
