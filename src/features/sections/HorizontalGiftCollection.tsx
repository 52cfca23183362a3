import { ScrollView, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT } from '@/analytics/events';
import { useRemoteConfig } from '@/config/remoteConfig';
import { responsiveWidth } from '@/utils/sizing';
import { CelebVideosModal } from './CelebVideosModal';
import { openAndReport, reportItem } from './openAndReport';
import { PictureTile } from './PictureTile';
import { edgeToEdge, SectionFrame } from './SectionFrame';
import { computeTotalPadding, getSectionStyles, optionsOf, wholeNumber } from './sectionStyles';
import type { DynamicSection, DynamicSectionItem } from './types';
import { useFilm } from './useFilm';

type HorizontalGiftCollectionProps = {
  title?: string;
  /** The section's name in reports. */
  moeTitle?: string;
  data?: DynamicSectionItem[];
  numRows?: number;
  pageName?: string;
  /** One row that shares the width of the screen; else the tiles scroll. */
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

const CHANNELS = [GOOGLE_EVENT, MO_ENGAGE_EVENT];

/** Splits a list into rows of one length; the last may be shorter. */
export function generateChunks<Item>(list: readonly Item[] = [], rows = 1): Item[][] {
  const length = Math.ceil(list.length / rows);
  return length > 0 ? Array.from({ length: Math.ceil(list.length / length) }, (_, row) => list.slice(row * length, (row + 1) * length)) : [];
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
  const showsFilms = useRemoteConfig().show_influencer_pick === 'yes';
  const { film, setFilm, refId, autoOpenViewAll } = useFilm(route);

  const { horizontal } = computeTotalPadding(sectionItem);
  const marginRight = wholeNumber(optionsOf(sectionItem).item_margin_right);
  const pictureWidth = ({ width }: DynamicSectionItem) => {
    if (isStatic) return responsiveWidth(100 / data.length) - horizontal / data.length - marginRight;
    return width === 100 ? responsiveWidth(100) - horizontal : responsiveWidth(Number(width) || 0);
  };

  const place = { pageName, sectionIndex, moeTitle, sectionItem };
  const press = (item: DynamicSectionItem, index: number) => {
    const selection = item.celebSelectionData;
    if (!selection) return openAndReport(item, index, place, CHANNELS);
    if (selection.videoUrl && showsFilms) setFilm(selection);
    if (item.pageToOpen) reportItem(item, index, place, CHANNELS);
  };

  const tile = (item: DynamicSectionItem, index: number) => (
    <PictureTile
      key={index}
      item={item}
      width={pictureWidth(item)}
      borderRadius={borderRadius}
      marginRight={marginRight}
      testID={`${pageName}_${sectionIndex}_${index}_dynamic`}
      captionWidth={responsiveWidth(Number(item.width) || 23)}
      onPress={() => press(item, index)}
    />
  );

  const { row, content } = edgeToEdge(getSectionStyles(sectionItem));
  const rows = isStatic ? [data] : generateChunks(data, numRows);
  const firstOf = (line: number) => line * (rows[0]?.length ?? 0);
  return (
    <SectionFrame section={sectionItem} backgroundColor={backgroundColor} title={title} titleColor={titleColor}>
      {isStatic ? (
        <View style={styles.row}>{data.map(tile)}</View>
      ) : (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} style={row} contentContainerStyle={[styles.rows, content]}>
          {rows.map((line, number) => (
            <View key={number} style={styles.row}>
              {line.map((item, index) => tile(item, firstOf(number) + index))}
            </View>
          ))}
        </ScrollView>
      )}
      {film && (
        <CelebVideosModal
          visible
          data={film}
          refId={refId}
          autoOpenViewAll={autoOpenViewAll}
          navigationPageName={navigationPageName}
          route={route}
          onClose={() => setFilm(undefined)}
        />
      )}
    </SectionFrame>
  );
}

const styles = StyleSheet.create({
  rows: { flexDirection: 'column', gap: responsiveWidth(2.5) },
  row: { flexDirection: 'row' },
});
