/*
 * Draws the top row of a sheet. A title takes all the width that the close button leaves, and so
 * pushes it to the right edge.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CloseIcon } from '@/icons/CloseIcon';
import { getDynamicWidth } from '@/utils/sizing';

/** The title and the close button at the top of a sheet. */
export function SheetTitle({ title, onClose }: { title?: string; onClose: () => void }) {
  return (
    <View style={styles.row}>
      {!!title && (
        <AppText role="heading" font="demi" size={18} style={styles.title}>
          {title}
        </AppText>
      )}
      <Pressable role="button" aria-label="Close" onPress={onClose} style={styles.close}>
        <CloseIcon clr="black" />
      </Pressable>
    </View>
  );
}

/**
 * `flex-end` matters when there is no title: the button would otherwise move to the left.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', padding: getDynamicWidth(8), paddingLeft: getDynamicWidth(20) },
  title: { flex: 1 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
