import type { AfterSellOffer } from '@/api/afterSell';
import type { ProductCardProps } from '@/features/cards';
import type { Id, ProductMini } from '@/records';

/** What the owner of a page tells its sections. */
export type SectionHost = {
  /** Names the page in test ids and reports. */
  pageName: string;
  /** The owner's route, to which a product page returns. */
  navigationPageName: string;
  route?: { params?: object };
  addonItems: ProductMini[];
  addonTitle: string;
  wishlistItems: ProductMini[];
  updateCart?: ProductCardProps['updateCart'];
  /** Product rails leave out what is not in stock. */
  removeOos: boolean;
  /** The collection that the page belongs to. */
  collectionId: Id | null;
  /** Applies the filters chosen in a section to the owner's listing. */
  handleShowProducts?: (filter: Record<string, unknown>, titles: string[], isEmpty: boolean) => void;
  /** The titles of the filter strip's chips that are applied. */
  initialNewFilterState: string[] | null;
  /** Its chips that are ticked and not applied yet, where the owner holds them. */
  stripTicks?: { titles: string[]; change: (titles: string[]) => void };
  afterSellData: AfterSellOffer | null;
  showAfterSell: boolean | null;
  isZennoMember?: boolean;
};
