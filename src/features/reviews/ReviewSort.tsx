/*
 * A labelled dropdown for the order of reviews. It keeps no state: the parent passes the choice as
 * `sort` and must update it in `onChange`, or the old choice stays selected.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { DropdownComponent } from '@/components/dropdown';
import { MUTED } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

/**
 * These texts are both what the shopper reads and the values compared and passed on, so rewording
 * one changes the value too.
 */
export const MOST_RECENT = 'Most Recent';
export const TOP_REVIEWS = 'Top Reviews';

type ReviewSortProps = { sort: string; onChange: (sort: string) => void; options?: string[]; width?: number };

export const ReviewSort = ({ sort, onChange, options = [MOST_RECENT, TOP_REVIEWS], width = 50 }: ReviewSortProps) => (
  <View style={styles.row}>
    <AppText font="demi" color={MUTED}>
      Sort by
    </AppText>
    <DropdownComponent isSortBy width={width} options={options} selectedVal={sort} onValueChange={onChange} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: responsiveWidth(5),
    paddingBottom: responsiveWidth(4),
  },
});
