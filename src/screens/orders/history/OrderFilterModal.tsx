/*
 * Lets a shopper choose one order status and one time span in a bottom sheet. The choices start
 * from defaultFilters and live as a draft in the modal's own state, and both groups and the Clear
 * button change only that draft. Nothing reaches the parent until Apply hands the whole draft to
 * onApply; closing the sheet drops it.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { PressableFace } from '@/components/buttons';
import { RadioPicture } from '@/components/choices/RadioButton';
import { NewHeader } from '@/components/headers';
import { BottomSheet } from '@/components/windows';
import { NO_FILTERS, type OrderFilters } from '@/features/orders/history';
import { MIST, PINK } from '@/utils/colors';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';

/** The keys are the values that the server filters by. */
const STATUSES = {
  [NO_FILTERS.status]: 'All Orders',
  'in transit': 'In Transit',
  delivered: 'Delivered',
  cancelled: 'Cancelled',
  returned: 'Returned',
};
/**
 * The first key comes from NO_FILTERS, so "Anytime" is the checked row when no time filter is set.
 */
const TIMES = { [NO_FILTERS.time]: 'Anytime', last_30_days: 'Last 30 Days', last_three_months: 'Last 3 Months', last_year: 'Last Year' };

/**
 * A `chosen` that is not among the keys of `options` leaves all the rows unchecked.
 */
type GroupProps = { title: string; options: Record<string, string>; chosen: string; choose: (value: string) => void };

/**
 * Holds no state: a tap passes the option's key to `choose`, and the check mark moves only when
 * the new `chosen` comes back. Tapping the checked row again passes the same key, so a choice
 * can't be undone here.
 */
const Group = ({ title, options, chosen, choose }: GroupProps) => (
  <View role="radiogroup" aria-label={title} style={styles.group}>
    <AppText role="heading" font="demi" size={16} style={styles.heading}>
      {title}
    </AppText>
    {Object.entries(options).map(([value, label]) => (
      <Pressable key={value} role="radio" aria-checked={value === chosen} onPress={() => choose(value)} style={styles.option}>
        <RadioPicture active={value === chosen} />
        <AppText size={16}>{label}</AppText>
      </Pressable>
    ))}
  </View>
);

type OrderFilterModalProps = { defaultFilters: OrderFilters; onClose: () => void; onApply: (filters: OrderFilters) => void };

/** Render it only while it is open: each opening then starts with the current filters. */
export function OrderFilterModal({ defaultFilters, onClose, onApply }: OrderFilterModalProps) {
  // defaultFilters is read only on the first render; a later change of the prop doesn't touch the
  // draft.
  const [filters, setFilters] = useState(defaultFilters);
  // Each group copies the draft and replaces its own field: "Delivered" and then "Last Year" give
  // { status: 'delivered', time: 'last_year' }. Apply doesn't call onClose, so hiding the sheet
  // afterwards is up to the parent.
  return (
    <BottomSheet visible label="Filter Orders" onClose={onClose} staysOnTap style={styles.sheet}>
      <NewHeader page="OrderFilterModal" titleText="Filter Orders" showBack gobackCall={onClose} showClose onPress2={onClose} />
      <ScrollView bounces={false} style={styles.groups}>
        <Group title="Status" options={STATUSES} chosen={filters.status} choose={(status) => setFilters({ ...filters, status })} />
        <Group title="Time" options={TIMES} chosen={filters.time} choose={(time) => setFilters({ ...filters, time })} />
      </ScrollView>
      <View style={styles.buttons}>
        <PressableFace onPress={() => setFilters(NO_FILTERS)} style={styles.button}>
          <AppText font="demi" size={16} color={PINK}>
            Clear
          </AppText>
        </PressableFace>
        <PressableFace onPress={() => onApply(filters)} style={[styles.button, styles.apply]}>
          <AppText font="demi" size={16} color="white">
            Apply
          </AppText>
        </PressableFace>
      </View>
    </BottomSheet>
  );
}

const SIDE = responsiveWidth(5);

/**
 * `groups` takes the height of its content but may shrink, so when the sheet reaches its maxHeight
 * the options scroll and the buttons below them stay in view.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: responsiveHeight(80) },
  groups: { flexGrow: 0, flexShrink: 1 },
  group: { paddingHorizontal: SIDE, paddingBottom: 8, borderBottomWidth: 1, borderColor: MIST },
  heading: { marginTop: 14, marginBottom: 4 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: SIDE, paddingVertical: 14 },
  button: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: PINK, borderRadius: 6 },
  apply: { backgroundColor: PINK },
});
