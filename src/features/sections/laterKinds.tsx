/*
 * Adapts a section to the component that draws it, for kinds whose code a page loads on demand.
 * Picture kinds get their props from `tiles` or `banners` and render nothing without items;
 * product rails start from `rail` and add what their requests depend on. `lazyKind` finds these
 * components by export name, so a renamed export must also be renamed in the table of kinds.
 */
import { fadeEffectHOC } from '@/components/pictures';
import { useAppSelector } from '@/store';
import { NewDynamicTimer, TimerComp } from './countdowns/TimerSections';
import { DynamicCategoryRecComp, FastDeliveryDynamicComp, GoogleFBTComp } from './fetchedRails';
import { banners, rail, tiles, type Kind } from './kindInputs';
import { MasonryComp } from './MasonryComp';
import { MultiCollection } from './MultiCollection';
import { HorizontalOffersCollection } from './offers/HorizontalOffersCollection';
import { optionsOf, wholeNumber } from './sectionStyles';
import { SnapCarousel } from './SnapCarousel';
import { WalletDynamicSectionComp } from './WalletDynamicSectionComp';

// The kinds that are usually further down a page. As they are small, they share one file.

const FadingCarousel = fadeEffectHOC(SnapCarousel);
const FadingMasonry = fadeEffectHOC(MasonryComp);
const FadingOffers = fadeEffectHOC(HorizontalOffersCollection);

export const Carousel: Kind = (props) => {
  const inputs = banners(props);
  return inputs.images.length > 0 && <FadingCarousel {...inputs} />;
};

/** In analytics these tiles belong to the page "Test". */
export const Masonry: Kind = (props) => {
  const inputs = tiles(props);
  // A count of 0 or less becomes 1, so that there is a column to put tiles in.
  const numCols = Math.max(1, wholeNumber(optionsOf(props.section).numCols, 2));
  return inputs.data.length > 0 && <FadingMasonry {...inputs} pageName="Test" numCols={numCols} />;
};

export const Offers: Kind = (props) => {
  const inputs = tiles(props);
  return inputs.data.length > 0 && <FadingOffers {...inputs} />;
};

export const Timer: Kind = (props) => {
  const inputs = tiles(props);
  return inputs.data.length > 0 && <TimerComp {...inputs} />;
};

/**
 * Takes the same inputs as `Timer`, but disappears when the time is up, whereas `Timer` stays with
 * its boxes at zero.
 */
export const NewTimer: Kind = (props) => {
  const inputs = tiles(props);
  return inputs.data.length > 0 && <NewDynamicTimer {...inputs} />;
};

export const Wallet: Kind = ({ section }) => <WalletDynamicSectionComp item={section} />;

export const Tabs: Kind = ({ section, sectionIndex, host }) => {
  // Membership is read from the store's profile and not from the host; `!!` turns a missing
  // profile into `false`.
  const isMember = useAppSelector(({ settings }) => !!settings.userProfile?.is_tuli_member);
  const { pageName, route, updateCart } = host;
  return (
    <MultiCollection item={section} sectionIndex={sectionIndex} page={pageName} isZennoMember={isMember} route={route} updateCart={updateCart} />
  );
};

/** The key clears the recommendations when the shopper signs out. */
export const BoughtTogether: Kind = (props) => {
  const shopper = useAppSelector(({ settings }) => settings.userProfile?.id);
  return <GoogleFBTComp key={shopper} {...rail(props)} />;
};

/**
 * `sameDayDelivery` is all that separates this from `NextDay`. The collection is the section's
 * own, and limits the request to its pieces.
 */
export const SameDay: Kind = (props) => <FastDeliveryDynamicComp {...rail(props)} collectionId={props.section.collection_id} sameDayDelivery />;

export const NextDay: Kind = (props) => <FastDeliveryDynamicComp {...rail(props)} collectionId={props.section.collection_id} />;

/**
 * Here the collection is the one that the page belongs to, and not the section's `collection_id`.
 */
export const CategoryRail: Kind = (props) => {
  const shopifyId = useAppSelector(({ settings }) => settings.userProfile?.shopify_id);
  return <DynamicCategoryRecComp {...rail(props)} collectionId={props.host.collectionId} shopifyId={shopifyId} />;
};
