import { AfterSellComp } from './AfterSellComp';
import type { Kind } from './kindInputs';

// Only the confirmation of an order has it.

export const AfterSell: Kind = ({ section, host }) =>
  host.showAfterSell && host.afterSellData && <AfterSellComp data={host.afterSellData} sectionItem={section} />;
