import type { RouteName, ScreenProps } from '@/navigation/routes';

type Params<Name extends RouteName> = Exclude<ScreenProps<Name>['route']['params'], undefined>;

const hasId = ({ data }: { data?: { id?: unknown } | null }) => !!data?.id;
const hasUrl = ({ data }: { data?: unknown }) => !!(data as { url?: string } | null)?.url;

/** Parameters without which a screen can't be shown. The app always passes them, but a link or a push message may not. */
const NEEDS: { [Name in RouteName]?: (params: Params<Name>) => boolean } = {
  Checkout: ({ data }) => !!data?.cartItems?.length && !!data.billData,
  GenericWebView: hasUrl,
  LoveLetterPreviw: ({ data }) => !!data?.name,
  OrderConfirm: ({ orderTitle }) => orderTitle !== undefined,
  PersonalizedPage: hasId,
  RecentPurchased: ({ data }) => Array.isArray(data) && data.length > 0,
  ReviewImageListScreen: hasId,
  ReviewImageScreen: ({ data }) => !!data?.images?.some(Boolean),
  Reviews: hasId,
  SezzleWebview: hasUrl,
  SimpleWebPage: hasUrl,
  WriteReviews: hasId,
};

export const lacksData = <Name extends RouteName>(name: Name, params: Params<Name> | undefined): boolean =>
  NEEDS[name]?.(params ?? ({} as Params<Name>)) === false;
