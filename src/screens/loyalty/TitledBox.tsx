/*
 * Frames a group of tiles under a title and a picture, with an optional footer below them. The
 * caller's tiles set their own width, and that width is what makes two fit in a row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { EDGE } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

type TitledBoxProps = { title: string; picture: string; children: ReactNode; footer?: ReactNode };

/** A frame whose title stands on its top edge, with two tiles in each row. */
export function TitledBox({ title, picture, children, footer }: TitledBoxProps) {
  return (
    <View role="group" aria-label={title} style={styles.frame}>
      <View style={styles.chip}>
        <SvgImage svg={picture} width={22} height={26} />
        <AppText role="heading" font="demi" size={16}>
          {title}
        </AppText>
      </View>
      <View style={styles.tiles}>{children}</View>
      {footer}
    </View>
  );
}

/**
 * The title is pulled up by half of this, so the frame's top border runs behind its middle. Its
 * white background then interrupts the line.
 */
const CHIP = getDynamicWidth(28);

/**
 * `space-between` pushes two tiles to the outer edges; a single tile in the last row stays on the
 * left.
 */
const styles = StyleSheet.create({
  frame: {
    marginTop: getDynamicWidth(36),
    marginHorizontal: responsiveWidth(3.5),
    paddingHorizontal: responsiveWidth(3.5),
    borderWidth: 1,
    borderColor: EDGE,
    borderRadius: 12,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    minHeight: CHIP,
    marginTop: -CHIP / 2,
    marginBottom: getDynamicWidth(12),
    paddingHorizontal: 8,
    backgroundColor: 'white',
  },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
