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
import { useKeptSections } from './useKeptSections';

export type DynamicHomeContentProps = Partial<Omit<SectionHost, 'isZennoMember'>> & {
  /** The page as the server sent it. While it is null, what is drawn stays. */
  data?: readonly PageSection[] | null;
  /** False while the owner hides the page on a screen that is in front. */
  inFocus?: boolean;
  /** From an owner that outlives the page and holds its rails' lists (`useProductFeeds`). */
  feeds?: ProductFeeds;
};

const NONE: never[] = [];

/** The body of a server-built page: the sections meant for this shopper, one below the other. Its owner scrolls it. */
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
  // Sections that join while the shopper scrolls are drawn between frames.
  const sections = useDeferredValue(useKeptSections(data, profile));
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
