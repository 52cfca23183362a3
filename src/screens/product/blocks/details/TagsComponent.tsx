/*
 * Renders the given tags as a wrapping row of small outlined chips, in the order in which they
 * arrive.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { PALE_PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

/** What reviewers say most often, as chips. */
export function TagsComponent({ tags }: { tags: { title?: string }[] }) {
  // `tags` must be an array, as it is mapped without a check. The index is the key because titles
  // may be missing or repeated.
  return (
    <View style={styles.row}>
      {tags.map((tag, index) => (
        <View key={index} style={styles.chip}>
          <AppText size={12}>{tag?.title}</AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: getDynamicWidth(8) },
  chip: { paddingHorizontal: 10, paddingVertical: 6, borderWidth: 1, borderColor: '#F09FB1', borderRadius: 4, backgroundColor: PALE_PINK },
});
