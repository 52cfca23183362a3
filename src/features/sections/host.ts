import type { AfterSellOffer } from '@/api/afterSell';
import type { ProductCardProps } from '@/features/cards';
import type { Id, ProductMini } from '@/records';

/** What a page passes to all its sections. */
export type SectionHost = {
  /** The page's name in test ids and analytics. */
  pageName: string;
  /** The route to which a product page returns. */
  navigationPageName: string;
  route?: { params?: object };
  addonItems: ProductMini[];
  addonTitle: string;
  wishlistItems: ProductMini[];
  updateCart?: ProductCardProps['updateCart'];
  /** Product rails hide what is out of stock. */
  removeOos: boolean;
  /** The collection that the page belongs to. */
  collectionId: Id | null;
  /** Filters the page's listing by what was chosen in a section. */
  handleShowProducts?: (filter: Record<string, unknown>, titles: string[], isEmpty: boolean) => void;
  /** The titles of the filter strip's chips that are applied. */
  initialNewFilterState: string[] | null;
  /** The chips that are selected but not applied yet, if the page keeps them. */
  stripTicks?: { titles: string[]; change: (titles: string[]) => void };
  afterSellData: AfterSellOffer | null;
  showAfterSell: boolean | null;
  isZennoMember?: boolean;
};
