import { AfterSellComp } from './AfterSellComp';
import type { Kind } from './kindInputs';

// In a file of its own, as only the order confirmation needs it.

export const AfterSell: Kind = ({ section, host }) =>
  host.showAfterSell && host.afterSellData && <AfterSellComp data={host.afterSellData} sectionItem={section} />;
