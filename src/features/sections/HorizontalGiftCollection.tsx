/*
 * Lays out picture tiles either as one fixed row or as rows that scroll sideways together, and
 * decides what a press on a tile does. The list is first turned into tiles, then used as a single
 * row or cut into rows by generateChunks. A press opens an ordinary item directly, whereas an item
 * with a celebrity selection may put its film into the state of useFilm. That state starts the
 * loading of the player's code, and the modal is rendered once both the film and the code are
 * there.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT } from '@/analytics/events';
import { useOpenedCode } from '@/components/async/useOpenedCode';
import { useRemoteConfig } from '@/config/remoteConfig';
import { exactWidth, responsiveWidth } from '@/utils/sizing';
import { openAndReport, reportItem } from './openAndReport';
import { PictureTile } from './PictureTile';
import { edgeToEdge, SectionFrame } from './SectionFrame';
import { computeTotalPadding, getSectionStyles, optionsOf, wholeNumber } from './sectionStyles';
import type { DynamicSection, DynamicSectionItem } from './types';
import { useFilm } from './useFilm';

type HorizontalGiftCollectionProps = {
  title?: string;
  /** The section's name in analytics. */
  moeTitle?: string;
  data?: DynamicSectionItem[];
  numRows?: number;
  pageName?: string;
  /** One row that fits the width of the screen. Otherwise the tiles scroll. */
  isStatic?: boolean;
  sectionIndex?: number;
  backgroundColor?: string;
  borderRadius?: number;
  titleColor?: string;
  sectionItem?: DynamicSection | null;
  route?: { params?: object };
  /** The route to which a product page returns. */
  navigationPageName?: string;
};

/**
 * Defined outside the component, so useOpenedCode gets the same function on each render. The
 * dynamic import keeps the player's module from being loaded together with this one.
 */
const loadFilm = () => import('./celebrity/CelebVideosModal');

const CHANNELS = [GOOGLE_EVENT, MO_ENGAGE_EVENT];

/** Splits a list into rows of equal length; the last may be shorter. */
export function generateChunks<Item>(list: readonly Item[] = [], rows = 1): Item[][] {
  // The length of a full row, rounded up so that no item is left over: 7 items in 3 rows give a
  // length of 3, and so rows of 3, 3 and 1.
  const length = Math.ceil(list.length / rows);
  // The number of rows follows from the length and can be smaller than asked for: 4 items in 3
  // rows have a length of 2 and fill just 2 rows. An empty list gives no rows.
  return length > 0 ? Array.from({ length: Math.ceil(list.length / length) }, (_, row) => list.slice(row * length, (row + 1) * length)) : [];
}

/** The width of a picture in a row that scrolls. */
export const stripWidth = ({ width }: DynamicSectionItem, section?: DynamicSection | null): number =>
  width === 100 ? exactWidth(100) - computeTotalPadding(section).horizontal : exactWidth(Number(width) || 0);

/** Rows of tiles that scroll together, from edge to edge of their section. */
export function TileRows({ section, rows }: { section?: DynamicSection | null; rows: ReactNode[][] }) {
  const { row, content } = edgeToEdge(getSectionStyles(section));
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={row}
      contentContainerStyle={[styles.rows, content]}>
      {rows.map((tiles, number) => (
        <View key={number} style={styles.row}>
          {tiles}
        </View>
      ))}
    </ScrollView>
  );
}

/** Picture tiles, in one fixed row or in rows that scroll together. */
export function HorizontalGiftCollection({
  title = '',
  moeTitle = '',
  data = [],
  numRows = 1,
  pageName = '',
  isStatic = false,
  sectionIndex,
  backgroundColor = 'white',
  borderRadius = 0,
  titleColor = 'black',
  sectionItem,
  route,
  navigationPageName,
}: HorizontalGiftCollectionProps) {
  // Films open only while the remote value is exactly "yes"; a missing value counts as off.
  const showsFilms = useRemoteConfig().show_influencer_pick === 'yes';
  const { film, setFilm, close, refId, autoOpenViewAll, routeName } = useFilm(route);
  const code = useOpenedCode(loadFilm, !!film, close);

  const { horizontal } = computeTotalPadding(sectionItem);
  const marginRight = wholeNumber(optionsOf(sectionItem).item_margin_right);
  // In a fixed row the tiles share the width that the section's padding leaves, and each gives up
  // its own right margin, because PictureTile adds that outside the picture. With 4 tiles, 20 of
  // padding and a margin of 5, a picture is exactWidth(25) - 5 - 5 wide.
  const pictureWidth = (item: DynamicSectionItem) =>
    isStatic ? exactWidth(100 / data.length) - horizontal / data.length - marginRight : stripWidth(item, sectionItem);

  const place = { pageName, sectionIndex, moeTitle, sectionItem };
  // An item with a selection never reaches openAndReport. Its film and its report depend on
  // separate conditions, so either can happen without the other.
  const press = (item: DynamicSectionItem, index: number) => {
    const selection = item.celebSelectionData;
    if (!selection) return openAndReport(item, index, place, CHANNELS);
    // The selection is stored as the same object, not a copy, because the spinner below is shown
    // on the tile whose selection is identical to the film.
    if (selection.videoUrl && showsFilms) setFilm(selection);
    if (item.pageToOpen) reportItem(item, index, place, CHANNELS);
  };

  // The tile is busy from the press until the player's code has arrived. A caption without a
  // usable item width gets 23 instead.
  const tile = (item: DynamicSectionItem, index: number) => (
    <PictureTile
      key={index}
      item={item}
      width={pictureWidth(item)}
      borderRadius={borderRadius}
      marginRight={marginRight}
      testID={`${pageName}_${sectionIndex}_${index}_dynamic`}
      captionWidth={exactWidth(Number(item.width) || 23)}
      isBusy={!!film && !code && film === item.celebSelectionData}
      onPress={() => press(item, index)}
    />
  );

  // Built before the list is cut into rows, so the index in keys, test IDs and reports counts
  // through the whole list and doesn't start again in each row.
  const tiles = data.map(tile);
  return (
    <SectionFrame section={sectionItem} backgroundColor={backgroundColor} title={title} titleColor={titleColor}>
      {isStatic ? <View style={styles.row}>{tiles}</View> : <TileRows section={sectionItem} rows={generateChunks(tiles, numRows)} />}
      {film && code && (
        <code.CelebVideosModal
          visible
          data={film}
          refId={refId}
          autoOpenViewAll={autoOpenViewAll}
          navigationPageName={routeName ?? navigationPageName}
          route={route}
          onClose={close}
        />
      )}
    </SectionFrame>
  );
}

const styles = StyleSheet.create({
  rows: { flexDirection: 'column', gap: responsiveWidth(2.5) },
  row: { flexDirection: 'row' },
});
