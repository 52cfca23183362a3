/*
 * Deals pictures out to a fixed number of equally wide columns, strictly by their position in the
 * list and without regard to their heights. Each item is paired with its original index before it
 * is dealt out, since the columns break up the order while test IDs and reports still need it.
 * Presses go straight to openAndReport.
 */
import { StyleSheet, View } from 'react-native';
import { exactWidth } from '@/utils/sizing';
import type { TileInputs } from './kindInputs';
import { openAndReport } from './openAndReport';
import { PictureTile } from './PictureTile';
import { SectionFrame } from './SectionFrame';
import { computeTotalPadding, optionsOf, wholeNumber } from './sectionStyles';

/** Pictures of different heights, placed in the columns in turn. */
export function MasonryComp(props: TileInputs & { numCols: number }) {
  const { data, numCols, title, titleColor = 'black', backgroundColor, borderRadius, pageName, sectionIndex, sectionItem } = props;
  const options = optionsOf(sectionItem);
  const margins = {
    marginTop: wholeNumber(options.item_margin_top),
    marginBottom: wholeNumber(options.item_margin_bottom),
    marginLeft: wholeNumber(options.item_margin_left),
    marginRight: wholeNumber(options.item_margin_right),
  };
  // The margins are taken off after the division because each tile has its own pair. If the screen
  // is 400 wide, with 20 of padding, 2 columns and margins of 5 at both sides, a picture is 380 /
  // 2 - 10 = 180 wide.
  const width = (exactWidth(100) - computeTotalPadding(sectionItem).horizontal) / numCols - margins.marginLeft - margins.marginRight;
  const placed = data.map((item, index) => ({ item, index }));
  // The first items each head a column, and every numCols-th item after them follows. Five items
  // in 2 columns give 0, 2, 4 and 1, 3. With fewer items than columns there are only as many
  // columns as items.
  const columns = placed.slice(0, numCols).map((first) => placed.filter(({ index }) => index % numCols === first.index));

  return (
    <SectionFrame section={sectionItem} backgroundColor={backgroundColor} title={title} titleColor={titleColor}>
      <View style={styles.columns}>
        {columns.map((column, number) => (
          <View key={number}>
            {column.map(({ item, index }) => (
              <View key={index} style={margins}>
                <PictureTile
                  item={item}
                  width={width}
                  borderRadius={borderRadius}
                  testID={`${pageName}_${sectionIndex}_${index}_dynamic`}
                  captionWidth={Math.min(width, exactWidth(Number(item.width) || 23))}
                  onPress={() => openAndReport(item, index, props)}
                />
              </View>
            ))}
          </View>
        ))}
      </View>
    </SectionFrame>
  );
}

const styles = StyleSheet.create({ columns: { flexDirection: 'row' } });
