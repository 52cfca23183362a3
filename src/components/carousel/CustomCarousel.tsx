import { useEffect, useRef, useState, type ReactNode } from 'react';
import { FlatList, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { exactWidth, responsiveHeight } from '@/utils/sizing';
import { CarouselPagination, type PaginationStyle } from './CarouselPagination';

type CustomCarouselProps<Item> = {
  data?: readonly Item[] | null;
  /** The carousel repeats its items three times, and `index` counts through all of these. */
  renderItem: (item: Item, index: number) => ReactNode;
  keyExtractor?: (item: Item, index: number) => string;
  /** The page to show. */
  activeIndex?: number;
  /** Called with the page at which scrolling stopped, whether the shopper or the app scrolled. */
  handleManualSnap?: (page: number) => void;
  paginationStyle?: PaginationStyle;
  /** The position of the page marks. */
  paginationStyles?: StyleProp<ViewStyle>;
};

const COPIES = 3;
const PAGE_WIDTH = exactWidth(100);
const REST_MS = 100;

/** The item in view at a scroll offset. */
const pageAt = (offset: number, count: number) => Math.round(Math.abs(offset) / PAGE_WIDTH) % count;

/** Pages as wide as the window, swiped one at a time. */
export function CustomCarousel<Item>(props: CustomCarouselProps<Item>) {
  const { renderItem, keyExtractor, activeIndex = 0, handleManualSnap, paginationStyle = 'numbered', paginationStyles } = props;
  const items = Array.isArray(props.data) ? (props.data as readonly Item[]) : [];
  const pages = Array.from({ length: COPIES }, () => items).flat();

  const list = useRef<FlatList<Item>>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isLaidOut, setLaidOut] = useState(false);
  const [marked, setMarked] = useState(activeIndex);
  const [wanted, setWanted] = useState(activeIndex);
  if (wanted !== activeIndex) {
    setWanted(activeIndex);
    setMarked(activeIndex);
  }

  const inView = useRef<number>(undefined);
  useEffect(() => {
    // After the last page, a swipe shows a copy of the first. The jump back to the original isn't animated, so nobody sees it.
    const isMove = inView.current !== activeIndex;
    if (isLaidOut) list.current?.scrollToOffset({ offset: activeIndex * PAGE_WIDTH, animated: isMove });
  }, [activeIndex, isLaidOut]);
  useEffect(() => () => clearTimeout(rest.current), []);

  const handleScroll = (offset: number) => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      const page = pageAt(offset, items.length);
      inView.current = page;
      setMarked(page);
      handleManualSnap?.(page);
    }, REST_MS);
  };

  return (
    <View>
      <FlatList
        ref={list}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        data={pages}
        renderItem={({ item, index }) => <View style={styles.page}>{renderItem(item, index)}</View>}
        keyExtractor={keyExtractor ?? ((_, index) => String(index))}
        getItemLayout={(_, index) => ({ length: PAGE_WIDTH, offset: PAGE_WIDTH * index, index })}
        initialNumToRender={2}
        windowSize={3}
        onLayout={() => setLaidOut(true)}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => handleScroll(nativeEvent.contentOffset.x)}
      />
      <View style={[styles.markers, paginationStyles]}>
        {paginationStyle !== 'none' && <CarouselPagination totalLength={items.length} activeIndex={marked} paginationStyle={paginationStyle} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: PAGE_WIDTH },
  markers: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center', height: responsiveHeight(4) },
});
