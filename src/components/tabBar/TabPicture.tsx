/*
 * Shows a tab's icon as a remote picture, with a drawn outline as the fallback. The tab supplies
 * one address for the current state and one for the other, and the outline is chosen by the tab's
 * name. Both are drawn in the same icon box, so the bar doesn't shift when one replaces the other.
 */
import { svgText } from '@/icons/picture';
import { circle, heart, line } from '@/icons/shapes';
import { SvgText } from '@/platform/SvgText';
import { CachedImage } from '../pictures/CachedImage';
import { iconBox } from './LottieTabIcon';
import type { Tab } from './tabs';

/** Line drawings of 28 by 28, shown if a tab's picture can't be loaded. */
const OUTLINES: Record<string, string> = {
  Home: 'M4.7 13.3L12.9 5.4a1.6 1.6 0 0 1 2.2 0L23.3 13.3M7.2 11.2V21.4a1.8 1.8 0 0 0 1.8 1.8H19a1.8 1.8 0 0 0 1.8-1.8V11.2M11.6 23.2V18a1 1 0 0 1 1-1H15.4a1 1 0 0 1 1 1V23.2',
  "Valentine's": heart(4, 5.4, 20),
  Gifts:
    'M5 12.9V21.6a1.6 1.6 0 0 0 1.6 1.6H21.4a1.6 1.6 0 0 0 1.6-1.6V12.9M4 9.200H24V12.900H4ZM14 9.200V23.200M14 9.200C12.4 5.6 10.4 3.7 8.4 4.1 6 4.7 6.6 8.3 9 8.900M14 9.200C15.6 5.6 17.6 3.7 19.6 4.1 22 4.7 21.4 8.3 19 8.9',
  Offers: `M13.6 4.200H22.600A1.2 1.2 0 0 1 23.8 5.400V14.400L14.6 23.500A1.2 1.2 0 0 1 12.9 23.500L4.5 15.100A1.2 1.2 0 0 1 4.5 13.400Z${circle([19, 9], 1)}`,
  Stores:
    'M5.6 14V21.600a1.6 1.6 0 0 0 1.6 1.600H20.800a1.6 1.6 0 0 0 1.6-1.600V14M6.5 5H21.500L24.4 10.800H3.600ZM3.6 10.800a2.6 2.6 0 0 0 5.2 0 2.6 2.6 0 0 0 5.2 0 2.6 2.6 0 0 0 5.2 0 2.6 2.6 0 0 0 5.2 0',
  Profile: `${circle([14, 9.4], 4.5)}M5.2 22.800C5.4 19 8.8 16.8 14 16.800S22.6 19 22.8 22.800Z`,
};
/**
 * Drawn for a name that has no outline of its own, such as a tab that the server adds.
 */
const GEM = 'M9 5.600H19L24 11.600L14 23.600L4 11.600ZM4 11.600H24M10.6 11.600L14 23.600L17.4 11.600L14 5.600Z';

type TabPictureProps = { tab: Tab; isCurrent: boolean; color: string };

/**
 * The colour reaches only the outline; a loaded picture shows its state through its own address.
 */
export function TabPicture({ tab, isCurrent, color }: TabPictureProps) {
  const outline = svgText({ width: 28, height: 28, body: line(OUTLINES[tab.name] ?? GEM, 1.7, color) });
  return (
    <CachedImage
      bare
      uri={isCurrent ? tab.active_icon : tab.inactive_icon}
      contentFit="contain"
      priority="high"
      style={iconBox}
      fallback={<SvgText xml={outline} {...iconBox} />}
    />
  );
}
