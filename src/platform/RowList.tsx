import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Fragment, useImperativeHandle, useRef, type ReactElement, type Ref } from 'react';
import { StyleSheet, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
import { FieldScroll } from './keyboard';
import { PullToRefresh } from './PullToRefresh';

export type RowListHandle = {
  /** Scrolls a row to the middle of the window. */
  centre: (key: string) => void;
};

export type ListedRow = { key: string; kind: string };

export type RowListProps<Row extends ListedRow> = {
  ref?: Ref<RowListHandle>;
  rows: Row[];
  renderRow: (row: Row) => ReactElement | null;
  /** Kinds of rows whose components phones reuse for other rows, state included. That is faster, but the rows must expect it. */
  reusable?: Row['kind'][];
  /** Header and footer scroll with the rows. */
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** The list holds text fields. The focused one is kept above the keyboard. */
  holdsFields?: boolean;
  /** The approximate height of a row. */
  rowHeight: number;
  /** Called when the end comes near, early enough to load more rows before the shopper gets there. */
  onEndNear?: () => void;
  onScroll?: (offset: number) => void;
  /** Called with the rows in the window whenever these change. */
  onSeen?: (rows: Row[]) => void;
  refreshing?: boolean;
  onRefresh?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The distance to the end at which `onEndNear` is called, in window heights. */
const END_IS_NEAR = 3;
const SEEN = { itemVisiblePercentThreshold: 1 };

/** The clearance is enough for the button below a field. */
const scrollWithFields = (props: ScrollViewProps) => <FieldScroll clearance={140} {...props} />;

/** A long list of full-width rows. Only those near the window are rendered. It fills the space that its parent leaves. */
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
