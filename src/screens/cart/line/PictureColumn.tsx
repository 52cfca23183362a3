/*
 * Shows the picture of a line with two optional layers: a lowest-price ribbon and a checkbox for
 * selecting the line. A tap on the picture opens the product, if the line has something to open.
 * The checkbox is a sibling of that pressable area and not its child, so ticking it doesn't open
 * the product as well.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CheckComp } from '@/components/choices';
import { SvgImage } from '@/components/SvgImage';
import { isSelected } from '@/features/cart/lineValues';
import { getLowestPriceSvg } from '@/icons/library/offers';
import { useAppSelector } from '@/store';
import { DARK_GREEN, PALE_GREEN } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import type { LineProps } from './lineProps';
import { LinePicture, faded } from './pieces';
import type { Line } from './useLine';

type PictureColumnProps = Pick<LineProps, 'actions' | 'item'> & Pick<Line, 'open' | 'isUnavailable'> & { isSelectable: boolean };

export function PictureColumn({ actions, item, open, isUnavailable, isSelectable }: PictureColumnProps) {
  // Needs both the store's low-price flag and a gold item. The result drives two things that must
  // stay together: the ribbon itself and the lower position of the checkbox.
  const isAtLowest = useAppSelector(({ goldPrice }) => goldPrice.isGoldLowPrice && item.jewellery_type === 'gold');
  return (
    <View style={styles.column}>
      <Pressable role="link" aria-label={item.title} disabled={!open} onPress={open} style={isUnavailable && faded}>
        <LinePicture item={item} side={responsiveWidth(30)} />
        {isAtLowest && (
          <View style={styles.ribbon}>
            <SvgImage svg={getLowestPriceSvg()} width={11} height={11} />
            <AppText font="demi" size={9} color={DARK_GREEN}>
              Lowest price of the week!
            </AppText>
          </View>
        )}
      </Pressable>
      {isSelectable && (
        <CheckComp
          label={`Select ${item.title}`}
          active={isSelected(item)}
          setActive={() => actions.handleSelectCartItem(item)}
          checkBoxSize={22}
          customStyles={[styles.select, isAtLowest && styles.belowRibbon]}
        />
      )}
    </View>
  );
}

/**
 * The ribbon is at least 17 high, from an 11 icon and 3 of padding above and below, so
 * `belowRibbon` moves the checkbox from 5 to 22 to clear it. That style must come after `select`
 * in the array to win. `alignSelf` stops the column from stretching to the height of the text
 * beside it.
 */
const styles = StyleSheet.create({
  column: { alignSelf: 'flex-start' },
  ribbon: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingVertical: 3,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: PALE_GREEN,
  },
  select: {
    position: 'absolute',
    top: 5,
    left: 5,
    paddingVertical: 0,
    paddingHorizontal: 0,
    marginBottom: 0,
    borderRadius: 5,
    backgroundColor: 'white',
  },
  belowRibbon: { top: 22 },
});
