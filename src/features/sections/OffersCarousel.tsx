import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { CustomCarousel } from '@/components/carousel';
import { useScreenFocus } from '@/components/useScreenFocus';
import { onePageAtATime } from '@/platform/snapping';
import { responsiveWidth } from '@/utils/sizing';
import { openAndReport } from './openAndReport';
import { PictureTile } from './PictureTile';
import { SectionFrame } from './SectionFrame';
import { computeTotalPadding, getSectionStyles, optionsOf } from './sectionStyles';
import type { DynamicSection, DynamicSectionItem } from './types';

export type BannersProps = {
  images?: DynamicSectionItem[];
  title?: string;
  moeTitle?: string;
  pageName?: string;
  sectionIndex?: number;
  borderRadius?: number;
  backgroundColor?: string;
  sectionItem?: DynamicSection | null;
};

const STEP_MS = 3000;
/** About as many as a page shows when it opens. */
const SECTIONS_IN_VIEW = 4;

/** The banner in view. It moves on by itself, and later after the row came to rest; not under a finger or the keyboard's focus, and not under another screen. */
function useAutoAdvance(count: number, isOn: boolean) {
  const isSeen = useScreenFocus();
  const [isHeld, setHeld] = useState(false);
  const [turn, setTurn] = useState({ index: 0, wait: STEP_MS });

  const runs = isOn && isSeen && !isHeld && count > 1;
  useEffect(() => {
    if (!runs) return undefined;
    const next = turn.index + 1 < count ? turn.index + 1 : 0;
    const timer = setTimeout(() => setTurn({ index: next, wait: STEP_MS }), turn.wait);
    return () => clearTimeout(timer);
  }, [runs, turn, count]);

  const hold = () => setHeld(true);
  const letGo = () => setHeld(false);
  return {
    index: turn.index,
    rest: (page: number) => setTurn({ index: page, wait: 2 * STEP_MS }),
    touch: { onTouchStart: hold, onTouchEnd: letGo, onTouchCancel: letGo, onKeyUp: hold, onBlur: letGo },
  };
}

/** Banners as wide as the screen, one at a time. */
export function OffersCarousel(props: BannersProps & { autoPlay?: boolean }) {
  const { images = [], title = '', moeTitle = '', pageName = '', sectionIndex = 0, borderRadius = 0, backgroundColor = '', sectionItem } = props;
  const { index, rest, touch } = useAutoAdvance(images.length, props.autoPlay ?? true);
  if (images.length === 0) return null;

  const options = optionsOf(sectionItem);
  const { paddingLeft, paddingRight, marginLeft, marginRight } = getSectionStyles(sectionItem);
  const width = responsiveWidth(100) - computeTotalPadding(sectionItem).horizontal;
  const place = { pageName, sectionIndex, moeTitle, sectionItem };
  return (
    <SectionFrame section={sectionItem} backgroundColor={backgroundColor} title={title} titleColor={options.titleColor}>
      {/* The pages are as wide as the window: the row reaches over the section's own room, which each banner keeps. */}
      <View {...touch} style={{ marginLeft: -paddingLeft - marginLeft, marginRight: -paddingRight - marginRight }}>
        <CustomCarousel
          data={images}
          activeIndex={index}
          handleManualSnap={rest}
          paginationStyle={options.paginationStyle || 'numbered'}
          renderItem={(item, position) => (
            <View style={[{ paddingLeft: paddingLeft + marginLeft }, onePageAtATime]}>
              <PictureTile
                item={item}
                width={width}
                isFirst={position === 0 && sectionIndex < SECTIONS_IN_VIEW}
                borderRadius={borderRadius}
                testID={`${pageName}_${sectionIndex}_${position}_carousel`}
                onPress={() => openAndReport(item, position % images.length, place)}
              />
            </View>
          )}
        />
      </View>
    </SectionFrame>
  );
}
