import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Fragment, useImperativeHandle, useRef, type ReactElement, type Ref } from 'react';
import { StyleSheet, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
import { FieldScroll } from './keyboard';
import { PullToRefresh } from './PullToRefresh';

export type RowListHandle = {
  /** Moves a row to the middle of the window. */
  centre: (key: string) => void;
};

export type ListedRow = { key: string; kind: string };

export type RowListProps<Row extends ListedRow> = {
  ref?: Ref<RowListHandle>;
  rows: Row[];
  renderRow: (row: Row) => ReactElement | null;
  /** Phones hand these kinds' parts on to the next row, state and all: faster, for rows that expect it. Any other row starts afresh. */
  reusable?: Row['kind'][];
  /** Scroll with the rows. */
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** Something is typed in the list: the field is kept clear of the keyboard. */
  holdsFields?: boolean;
  /** About how high a row is. */
  rowHeight: number;
  /** Early enough for more rows to come before the shopper is there; once for each length of the list. */
  onEndNear?: () => void;
  onScroll?: (offset: number) => void;
  /** Told the rows in the window whenever they change. */
  onSeen?: (rows: Row[]) => void;
  refreshing?: boolean;
  onRefresh?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** In window heights. */
const END_IS_NEAR = 3;
const SEEN = { itemVisiblePercentThreshold: 1 };

/** Leaves room for the button under a field. */
const scrollWithFields = (props: ScrollViewProps) => <FieldScroll clearance={140} {...props} />;

/** A long list of full-width rows, of which only those near the window exist. It fills the room that its parent leaves. */
export function RowList<Row extends ListedRow>(props: RowListProps<Row>) {
  const { ref, rows, renderRow, reusable, header, footer, onEndNear, onScroll, onSeen, refreshing = false, onRefresh, style } = props;
  const list = useRef<FlashListRef<Row>>(null);
  useImperativeHandle(ref, () => ({
    centre(key) {
      const index = rows.findIndex((row) => row.key === key);
      if (index >= 0) list.current?.scrollToIndex({ index, animated: true, viewPosition: 0.5 });
    },
  }));
  return (
    <FlashList
      ref={list}
      data={rows}
      renderItem={({ item }) => <Fragment key={reusable?.includes(item.kind) ? undefined : item.key}>{renderRow(item)}</Fragment>}
      keyExtractor={({ key }) => key}
      getItemType={({ kind }) => kind}
      renderScrollComponent={props.holdsFields ? scrollWithFields : undefined}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      onEndReached={onEndNear}
      onEndReachedThreshold={END_IS_NEAR}
      onScroll={({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y)}
      scrollEventThrottle={16}
      onViewableItemsChanged={({ viewableItems }) => onSeen?.(viewableItems.map(({ item }) => item))}
      viewabilityConfig={SEEN}
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      refreshControl={onRefresh && <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} />}
      style={StyleSheet.flatten([{ flex: 1 }, style])}
    />
  );
}
