import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { ScrollView, View, type DimensionValue } from 'react-native';
import { appWindow } from './device';

export type PageStripHandle = {
  show(page: number, animated: boolean): void;
  /** Whether any part of the strip is in the window now. */
  isSeen(): Promise<boolean>;
};

export type PageStripProps = {
  ref?: Ref<PageStripHandle>;
  height: DimensionValue;
  /** The number of all pages. Those not rendered yet have their space from the start. */
  count: number;
  /** The page shown first. */
  start?: number;
  /** If true, the shopper can't swipe it. */
  isLocked?: boolean;
  /** The name of a strip whose pages hold nothing to press. In a browser such a strip can have the focus, and the arrow keys turn its pages. */
  label?: string;
  /** The pages rendered so far, beginning with the first. */
  children: ReactNode[];
  /** Called when the shopper is about to move the strip, which is the time to render more pages. */
  onReach?: () => void;
  onDragStart?: () => void;
  /** Called while the strip moves, with its position in pages. */
  onMove?: (position: number) => void;
};

const percent = (share: number) => `${100 * share}%` as const;

/** Pages as wide as the strip, swiped one at a time. Light enough for lists that hold many strips. */
export function PageStrip({ ref, height, count, start = 0, isLocked = false, children, onReach, onDragStart, onMove }: PageStripProps) {
  const scroller = useRef<ScrollView>(null);
  const width = useRef(0);
  useImperativeHandle(ref, () => ({
    show: (page, animated) => scroller.current?.scrollTo({ x: page * width.current, animated }),
    isSeen: () =>
      new Promise((resolve) => {
        const place = scroller.current?.getNativeScrollRef();
        if (!place) return resolve(false);
        place.measureInWindow((x, y, wide, high) => resolve(wide > 0 && x < appWindow.width && x + wide > 0 && y < appWindow.height && y + high > 0));
      }),
  }));
  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      nestedScrollEnabled
      scrollEnabled={!isLocked}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={{ height, flexGrow: 0 }}
      contentContainerStyle={{ width: percent(count) }}
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
      }}
      onContentSizeChange={start ? (whole) => scroller.current?.scrollTo({ x: (start * whole) / count, animated: false }) : undefined}
      onTouchStart={onReach}
      onScrollBeginDrag={onDragStart}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => onMove?.(contentOffset.x / layoutMeasurement.width)}>
      {children.map((page, index) => (
        <View key={index} style={{ width: percent(1 / count) }}>
          {page}
        </View>
      ))}
    </ScrollView>
  );
}
