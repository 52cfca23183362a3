export { BillDetails } from './BillDetails';
export { savingsOf, type Bill } from './billRows';
export { EarnRuvoCoinsComp, OstraCashbackComp } from './coinBanners';
export { SavingsBox } from './SavingsBox';
