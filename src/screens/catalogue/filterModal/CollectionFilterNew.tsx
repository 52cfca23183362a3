/*
 * Shows a full-screen window for choosing filters, with the groups on the left and the values of
 * the selected group on the right. The edits live in useFilterModal, and the caller learns of them
 * only when a button at the bottom is pressed. Apply checks the price range and sends the edited
 * groups, while Clear All sends a reset copy of the groups that came in. Both close the window
 * before they call onApply, and closing it in another way sends nothing.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GenericButton } from '@/components/buttons';
import { SimpleHeader } from '@/components/headers';
import { ModalWindow } from '@/components/windows';
import { useCtaStyle, type CtaStyle } from '@/config/ctaStatics';
import { AboveKeyboard } from '@/platform/keyboard';
import type { Id } from '@/records';
import { LINE, PINK } from '@/utils/colors';
import { capitalizeWords } from '@/utils/format';
import { getGradientColors } from '@/utils/lists';
import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { appliedValues, getResetFilters, isPriceGroup, withPriceRange, type FilterGroup } from '../filters';
import { CheckRow } from './CheckRow';
import { PriceFilters } from './PriceFilters';
import { useFilterModal } from './useFilterModal';

type CollectionFilterNewProps = {
  visible?: boolean;
  filterData?: FilterGroup[] | null;
  /** Shown in place of the groups until they have loaded. */
  notice?: ReactNode;
  /** The collection whose matching products are counted. Without it no number is shown. */
  collectionId?: Id | null;
  onClose?: () => void;
  /**
   * isCleared is true after Clear All and is left out after Apply.
   */
  onApply?: (groups: FilterGroup[], isCleared?: boolean) => void;
};

/**
 * Used only when no configured style is found. The two are not merged, so a field that the
 * configured style lacks is not filled in from here.
 */
const CLEAR_ALL: CtaStyle = {
  title: 'Clear All',
  fontSize: 16,
  fontColor: PINK,
  borderWidth: 1,
  borderColor: PINK,
  linearGradient: ['yellow', '#FFFFFF'],
};
const APPLY: CtaStyle = { title: 'Apply', fontSize: 16, fontColor: 'white', linearGradient: [PINK, PINK] };

/** Turns "sub_category" into "Sub Category". */
const groupName = ({ displayTitle, title }: FilterGroup) => capitalizeWords((displayTitle || title).replaceAll('_', ' '));

/**
 * isSelected marks the group whose values are open on the right; isMarked marks a group with a
 * filter set. A group can be either, both or neither.
 */
type GroupRowProps = { name: string; isSelected: boolean; isMarked: boolean; onPress: () => void };

/**
 * The dot is always laid out and only coloured when marked, so a name doesn't shift as filters
 * come and go. Colour alone says nothing to a screen reader, hence the label "Price, applied".
 */
const GroupRow = ({ name, isSelected, isMarked, onPress }: GroupRowProps) => (
  <Pressable
    role="tab"
    aria-selected={isSelected}
    accessibilityLabel={isMarked ? `${name}, applied` : name}
    onPress={onPress}
    style={({ pressed }) => [styles.group, isSelected && styles.selectedGroup, pressed && styles.pressed]}>
    <Text style={[styles.groupName, isSelected && styles.selectedName]}>{name}</Text>
    <View style={[styles.mark, isMarked && styles.marked]} />
  </Pressable>
);

type ActionProps = { look: CtaStyle; fallback: string; title?: string; onPress: () => void };

/**
 * A title passed in wins over the look's own, even if it is an empty string; only a missing one
 * falls back.
 */
const Action = ({ look, fallback, title, onPress }: ActionProps) => (
  <GenericButton
    title={title ?? look.title}
    onPress={onPress}
    textColor={look.fontColor}
    gradientColors={getGradientColors(look.linearGradient, fallback)}
    start={look.start}
    end={look.end}
    ctaImage={look.ctaImage}
    borderRadius={6}
    buttonStyles={{ borderWidth: look.borderWidth, borderColor: look.borderColor }}
    customStyles={styles.action}
    // The border's width is taken from the text's margin, so that both buttons are equally high.
    customTextStyles={{ marginVertical: getDynamicHeight(14) - (look.borderWidth ?? 0), fontSize: getDynamicHeight(look.fontSize ?? 16) }}
  />
);

/** The filters of a listing or of search results, over the whole screen. */
export function CollectionFilterNew({ visible = false, filterData = null, notice, collectionId = null, onClose, onApply }: CollectionFilterNewProps) {
  const looks = { clearAll: useCtaStyle('filter_clear_all') ?? CLEAR_ALL, apply: useCtaStyle('filter_Apply_now') ?? APPLY };
  const { groups, selected, range, isPriceMarked, count, max, select, tick, changePrice, markApplied } = useFilterModal(
    filterData,
    collectionId,
    visible,
  );
  const close = () => onClose?.();
  // Undefined while there are no groups, which is why the code below reads it with a question
  // mark.
  const group = groups[selected];

  // Only a range with both ends set can be the wrong way round. From 5000 to 999 shows the alert
  // and leaves the window open with its edits; from 500 to 500 passes, and so does a range with
  // one end null.
  const apply = () => {
    const [low, high] = range;
    if (low !== null && high !== null && low > high) {
      showNativeAlert('Invalid Price Range, Please select a valid price range');
      return;
    }
    markApplied();
    close();
    // The range is edited apart from the groups, and this is where it is put into them. Without
    // this step a changed price would not reach the caller.
    onApply?.(withPriceRange(groups, range));
  };
  // Starts from filterData, not from the edited groups, so unsaved ticks don't matter. The range
  // needs no check because it isn't sent.
  const clearAll = () => {
    markApplied();
    close();
    onApply?.(getResetFilters(filterData), true);
  };

  // The price group takes its mark from the hook, as its range is held outside the groups. The key
  // on the right-hand list remounts it for each group, so that a new group starts at the top and
  // not where the last one was scrolled to. Entries with an empty value are dropped, since the
  // value serves as both the row's key and the argument of tick. Persisting taps lets a checkbox
  // react to the first tap while the price keyboard is open.
  const columns = (
    <View style={styles.columns}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.groups} role="tablist">
        {groups.map((entry, index) => (
          <GroupRow
            key={entry.title}
            name={groupName(entry)}
            isSelected={index === selected}
            isMarked={isPriceGroup(entry) ? isPriceMarked : appliedValues(entry).length > 0}
            onPress={() => select(index)}
          />
        ))}
      </ScrollView>
      <ScrollView key={group?.title} bounces={false} keyboardShouldPersistTaps="handled" style={styles.values}>
        {group && isPriceGroup(group) ? (
          <PriceFilters range={range} max={max} onChange={changePrice} />
        ) : (
          group?.filters
            .filter(({ value }) => value)
            .map(({ value, label, applied }) => (
              <CheckRow key={value} title={label ?? value} isTicked={applied} onPress={() => tick(value, !applied)} />
            ))
        )}
      </ScrollView>
    </View>
  );
  // The empty default keeps "undefined" out of the button when a configured style has no title. A
  // count of 12 gives "Apply(12)"; a count of 0 or none leaves out the brackets.
  const applyTitle = looks.apply.title ?? '';
  return (
    <ModalWindow visible={visible} label="Filter" onClose={close} backdropColor="white">
      <SafeAreaView style={styles.page}>
        <AboveKeyboard style={styles.page}>
          <View style={styles.header}>
            <SimpleHeader title="Filter" showClose close={close} closeBg="white" />
          </View>
          {notice ?? columns}
          <View style={styles.actions}>
            <Action look={looks.clearAll} fallback="#FFFFFF" onPress={clearAll} />
            <Action
              look={{ ...looks.apply, borderWidth: 0 }}
              fallback={PINK}
              title={count ? `${applyTitle}(${count})` : applyTitle}
              onPress={apply}
            />
          </View>
        </AboveKeyboard>
      </SafeAreaView>
    </ModalWindow>
  );
}

/**
 * A ScrollView grows and shrinks by default, so the groups' column sets both to 0 to hold its 40%
 * of the width.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { paddingBottom: getDynamicHeight(14), borderBottomWidth: 1, borderBottomColor: LINE },
  columns: { flex: 1, flexDirection: 'row' },
  groups: { flexGrow: 0, flexShrink: 0, width: '40%', borderRightWidth: 1, borderRightColor: LINE, backgroundColor: '#FBFBFB' },
  values: { flex: 1 },
  group: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 48,
    paddingVertical: 10,
    paddingHorizontal: getDynamicWidth(20),
  },
  selectedGroup: { backgroundColor: 'white' },
  pressed: { opacity: 0.6 },
  groupName: { flexShrink: 1, fontFamily: 'reg', fontSize: getDynamicWidth(15), color: 'black' },
  selectedName: { fontFamily: 'demi', color: PINK },
  mark: { width: 6, height: 6, borderRadius: 3 },
  marked: { backgroundColor: PINK },
  actions: {
    flexDirection: 'row',
    gap: getDynamicWidth(12),
    paddingVertical: getDynamicHeight(12),
    paddingHorizontal: getDynamicWidth(20),
    borderTopWidth: 1,
    borderTopColor: LINE,
  },
  action: { flex: 1 },
});
