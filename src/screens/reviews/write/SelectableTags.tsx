/*
 * Shows the review tags as chips that can be switched on and off, several at a time. The choice
 * lives here, and each press hands the parent a complete new list, so the parent has only to keep
 * the latest one.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ReviewTag } from '@/api/products';
import { AppText } from '@/components/AppText';
import type { Id } from '@/records';
import { FAINT, PALE_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

/** `onChange` gets the chosen ids, in the order in which they were chosen. */
export function SelectableTags({ tags, onChange }: { tags: ReviewTag[]; onChange: (ids: Id[]) => void }) {
  const [chosen, setChosen] = useState<Id[]>([]);
  const toggle = (id: Id) => {
    // With 3 and 7 chosen, a press on 3 leaves [7], and another press on 3 gives [7, 3]. Both
    // branches build a new array, which React needs to notice the change.
    const next = chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id];
    setChosen(next);
    // `next` is passed on because `chosen` still holds the old list until the next render.
    onChange(next);
  };
  return (
    <View style={styles.row}>
      {tags.map(({ id, title }) => (
        <Pressable
          key={id}
          role="checkbox"
          aria-checked={chosen.includes(id)}
          onPress={() => toggle(id)}
          style={[styles.chip, chosen.includes(id) && styles.chosen]}>
          <AppText size={13}>{title}</AppText>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: responsiveWidth(2.5) },
  chip: { padding: responsiveWidth(2.5), borderWidth: 0.5, borderColor: FAINT, borderRadius: 4, backgroundColor: 'white' },
  chosen: { borderColor: '#F09FB1', backgroundColor: PALE_PINK },
});
