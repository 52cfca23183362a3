/*
 * Shows rows of filter chips for one category: a fixed row of prices, then rows built from the
 * filters that the server lists for it. Each chip opens the category's product page with that
 * single filter applied. The rows share one selection, so choosing a chip in one row clears the
 * mark in another.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CollectionApi, type CollectionMini } from '@/api/products';
import { useLoaded } from '@/components/async';
import { useGo } from '@/navigation/go';
import type { Id } from '@/records';
import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';
import type { FilterOption } from '../filterOptions';
import type { AppliedFilters } from '../filters';
import { FilterBy } from './FilterBy';

/**
 * The keys are both the chips' labels and the way back to the range, so a changed label needs no
 * other change.
 */
const PRICES: Record<string, AppliedFilters> = {
  '₹1000 - ₹2000': { min_price: 1000, max_price: 2000 },
  '₹2000 - ₹3000': { min_price: 2000, max_price: 3000 },
  '₹3000 - ₹4000': { min_price: 3000, max_price: 4000 },
};
/**
 * Other filter keys from the server get no row.
 */
const OFFERED = ['metal', 'color', 'style'];

type Group = { title: string; values: string[] };

/**
 * The value "Gold,Silver,Gold" under "metal" becomes one group with "Gold" and "Silver". Null
 * options, other keys and empty values are dropped.
 */
function groupsOf(options: (FilterOption | null)[]): Group[] {
  const groups = new Map<string, string[]>();
  for (const option of options) {
    // A missing value becomes an empty string, and `filter(Boolean)` removes the empty piece that
    // splitting it leaves. Spaces around commas stay part of the values.
    const values = String(option?.value ?? '')
      .split(',')
      .filter(Boolean);
    // Repeated values must go, because FilterBy uses them as React keys. If a key comes twice, the
    // later values replace the earlier ones, but the group keeps its first place.
    if (option?.key && OFFERED.includes(option.key) && values.length > 0) groups.set(option.key, [...new Set(values)]);
  }
  return [...groups].map(([title, values]) => ({ title, values }));
}

/**
 * An answer without a list counts as no groups, which leaves the price row alone. A failed request
 * isn't caught here and rejects.
 */
async function fetchGroups(id: Id): Promise<Group[]> {
  const { data: answer } = await CollectionApi.fetchCollectionFilter(id);
  return Array.isArray(answer.data) ? groupsOf(answer.data) : [];
}

/** Chips that open a category with a filter applied. Give each category a `key` of its own, or the next one would show the same chip as selected. */
export function SearchCategoryComp({ item }: { item: CollectionMini }) {
  const go = useGo();
  const { id, name = '' } = item;
  const [selected, select] = useState<string | null>(null);
  // The price row doesn't wait for this; the others appear once the groups are there.
  const { data: groups } = useLoaded(String(id), () => fetchGroups(id));

  // A price chip passes its range, and another chip passes its group with one value, such as `{
  // metal: ['Gold'] }`.
  const open = (filter: AppliedFilters) => go.push('CollectionProductPage', { data: { id, displayTitle: name, filter } });
  const row = { searchText: name, selectedChip: selected, setSelectedChip: select };
  return (
    <View style={styles.rows}>
      <FilterBy {...row} filterBy="Price" filterByData={Object.keys(PRICES)} onPress={(label) => open(PRICES[label])} />
      {groups?.map(({ title, values }) => (
        <FilterBy key={title} {...row} filterBy={title} filterByData={values} onPress={(value) => open({ [title]: [value] })} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ rows: { gap: getDynamicHeight(24), paddingHorizontal: getDynamicWidth(20) } });
