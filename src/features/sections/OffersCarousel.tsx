import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { CustomCarousel } from '@/components/carousel';
import { useScreenFocus } from '@/components/useScreenFocus';
import { onePageAtATime } from '@/platform/snapping';
import { exactWidth } from '@/utils/sizing';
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
/** About as many sections as are visible when a page opens. */
const SECTIONS_IN_VIEW = 4;

/**
 * The index of the visible banner. It advances automatically, but not while the shopper touches the carousel, while it has the keyboard's
 * focus, or while another screen covers it. After each stop of the carousel the wait is twice as long.
 */
function useAutoAdvance(count: number, isOn: boolean) {
  const isSeen = useScreenFocus();
  const [isTouched, setTouched] = useState(false);
  const [step, setStep] = useState({ index: 0, wait: STEP_MS });

  const runs = isOn && isSeen && !isTouched && count > 1;
  useEffect(() => {
    if (!runs) return undefined;
    const next = step.index + 1 < count ? step.index + 1 : 0;
    const timer = setTimeout(() => setStep({ index: next, wait: STEP_MS }), step.wait);
    return () => clearTimeout(timer);
  }, [runs, step, count]);

  const hold = () => setTouched(true);
  const release = () => setTouched(false);
  return {
    index: step.index,
    rest: (page: number) => setStep({ index: page, wait: 2 * STEP_MS }),
    touch: { onTouchStart: hold, onTouchEnd: release, onTouchCancel: release, onKeyUp: hold, onBlur: release },
  };
}

/** Banners as wide as the screen, one at a time. */
export function OffersCarousel(props: BannersProps & { autoPlay?: boolean }) {
  const { images = [], title = '', moeTitle = '', pageName = '', sectionIndex = 0, borderRadius = 0, backgroundColor = '', sectionItem } = props;
  const { index, rest, touch } = useAutoAdvance(images.length, props.autoPlay ?? true);
  if (images.length === 0) return null;

  const options = optionsOf(sectionItem);
  const { paddingLeft, paddingRight, marginLeft, marginRight } = getSectionStyles(sectionItem);
  const width = exactWidth(100) - computeTotalPadding(sectionItem).horizontal;
  const place = { pageName, sectionIndex, moeTitle, sectionItem };
  return (
    <SectionFrame section={sectionItem} backgroundColor={backgroundColor} title={title} titleColor={options.titleColor}>
      {/* The carousel's pages are as wide as the window. So it extends over the section's spacing, which each banner applies itself. */}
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
