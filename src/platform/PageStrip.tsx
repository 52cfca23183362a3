import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { ScrollView, View, type DimensionValue } from 'react-native';
import { appWindow } from './device';

export type PageStripHandle = {
  show(page: number, animated: boolean): void;
  /** Whether any of the strip is in the window now. */
  isSeen(): Promise<boolean>;
};

export type PageStripProps = {
  ref?: Ref<PageStripHandle>;
  height: DimensionValue;
  /** Of all pages, also of those not drawn yet: there is room for them from the start. */
  count: number;
  /** The page that it opens at. */
  start?: number;
  /** No finger moves it meanwhile. */
  isLocked?: boolean;
  /** Names a strip whose pages hold nothing to press. In the browser the keyboard then reaches the strip itself, and arrows turn its pages. */
  label?: string;
  /** The first pages. */
  children: ReactNode[];
  /** The strip is going to be moved: the time to draw more pages. */
  onReach?: () => void;
  onDragStart?: () => void;
  /** Where the strip is, in pages, while it moves. */
  onMove?: (position: number) => void;
};

const percent = (share: number) => `${100 * share}%` as const;

/** Pages as wide as the strip, swiped one at a time. Built for lists that hold many of them. */
export function PageStrip({ ref, height, count, start = 0, isLocked = false, children, onReach, onDragStart, onMove }: PageStripProps) {
  const scroller = useRef<ScrollView>(null);
  const width = useRef(0);
  useImperativeHandle(ref, () => ({
    show: (page, animated) => scroller.current?.scrollTo({ x: page * width.current, animated }),
    isSeen: () =>
      new Promise((resolve) => {
        const place = scroller.current?.getNativeScrollRef();
        if (!place) return resolve(false);
        place.measureInWindow((x, y, wide, high) =>
          resolve(wide > 0 && x < appWindow.width && x + wide > 0 && y < appWindow.height && y + high > 0),
        );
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
        <View key={index} style={{ width: percent(1 / count) }}>{page}</View>
      ))}
    </ScrollView>
  );
}
