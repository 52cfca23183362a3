import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PageSection } from '@/api/home';
import { useScreenFocus } from '@/components/useScreenFocus';
import { useAppSelector } from '@/store';
import { responsiveWidth } from '@/utils/sizing';
import type { SectionHost } from './host';
import { Section } from './kinds';
import { FeedsContext, useProductFeeds, type ProductFeeds } from './productFeeds';
import { sectionKeys } from './sectionKeys';
import { useVisibleSections } from './useVisibleSections';

export type DynamicHomeContentProps = Partial<Omit<SectionHost, 'isZennoMember'>> & {
  /** The sections as the server sent them. While this is null, the earlier ones stay. */
  data?: readonly PageSection[] | null;
  /** False while the parent hides the page although its screen is focused. */
  inFocus?: boolean;
  /** The result of `useProductFeeds`, from a parent that stays mounted longer than the page. */
  feeds?: ProductFeeds;
};

const NONE: never[] = [];

/** The sections of a page from the server that are meant for this shopper, one below the other. The parent makes them scroll. */
export function DynamicHomeContent({
  data = NONE,
  pageName = '',
  navigationPageName = '',
  inFocus = true,
  addonItems = NONE,
  addonTitle = '',
  wishlistItems = NONE,
  removeOos = false,
  collectionId = null,
  initialNewFilterState = null,
  stripTicks,
  feeds,
  afterSellData = null,
  showAfterSell = null,
  route,
  updateCart,
  handleShowProducts,
}: DynamicHomeContentProps) {
  const profile = useAppSelector(({ settings }) => settings.userProfile);
  // Sections that are added while the shopper scrolls are rendered with low priority.
  const sections = useDeferredValue(useVisibleSections(data, profile));
  const isSeen = useScreenFocus();
  const ownFeeds = useProductFeeds(!feeds && sections.length > 0, isSeen && inFocus);

  const host: SectionHost = {
    pageName,
    navigationPageName,
    route,
    addonItems,
    addonTitle,
    wishlistItems,
    removeOos,
    collectionId,
    initialNewFilterState,
    stripTicks,
    afterSellData,
    showAfterSell,
    updateCart,
    handleShowProducts,
    isZennoMember: profile?.isZennoMember === true,
  };
  const keys = sectionKeys(sections);
  return (
    <FeedsContext value={feeds ?? ownFeeds}>
      <View style={styles.page}>
        {sections.map((section, index) => (
          <Section key={keys[index]} section={section} sectionIndex={index} host={host} />
        ))}
      </View>
    </FeedsContext>
  );
}

const styles = StyleSheet.create({ page: { paddingBottom: responsiveWidth(1.25), backgroundColor: 'white' } });
