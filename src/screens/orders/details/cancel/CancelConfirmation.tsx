/*
 * Asks the shopper to confirm that the whole order goes, before a reason is requested. It keeps no
 * state: the pictures and the busy flag come in as props, and both answers leave through the one
 * `onPress` callback. OrderReturnAndCancelModal turns that answer into a move to the reasons step
 * or a closed sheet.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures/CachedImage';
import { SvgImage } from '@/components/SvgImage';
import { getWarningXml } from '@/icons/library/statusMarks';
import { GREY, ORANGE, PALE_ORANGE } from '@/utils/colors';
import { width } from '@/utils/sizing';
import { SheetButton } from '../SheetButton';

/**
 * Worked out once at load, so it does not follow a later change of window size. A width of 382
 * gives (382 - 32) / 3.5 = 100.
 */
const PICTURE = (Math.round(width) - 32) / 3.5;

/**
 * `onPress` gets true for going on with the cancellation and false for keeping the order.
 * `loading` reaches the first button alone.
 */
type CancelConfirmationProps = { allItemsImagesData: string[]; loading: boolean; onPress: (isSure: boolean) => void };

export function CancelConfirmation({ allItemsImagesData, loading, onPress }: CancelConfirmationProps) {
  return (
    <View style={styles.step}>
      {allItemsImagesData.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.pictures}>
          {allItemsImagesData.map((uri, place) => (
            <CachedImage key={place} uri={uri} style={styles.picture} />
          ))}
        </ScrollView>
      )}
      <View style={styles.warning}>
        <SvgImage svg={getWarningXml()} width={30} height={30} />
        <View style={styles.wide}>
          <AppText font="demi" size={15} line={22}>
            Your entire order will be cancelled
          </AppText>
          <AppText size={12} color={GREY}>
            Items are packed together and will be cancelled together
          </AppText>
        </View>
      </View>
      <AppText size={15} align="center">
        Are you sure you want to proceed?
      </AppText>
      <View style={styles.buttons}>
        <SheetButton title="Yes, Cancel" color={ORANGE} isOutlined loading={loading} onPress={() => onPress(true)} style={styles.wide} />
        <SheetButton title="I want my order" onPress={() => onPress(false)} style={styles.wide} />
      </View>
    </View>
  );
}

/**
 * `flexGrow` with `justifyContent` centres a few pictures, while a longer row still scrolls.
 * `wide` gives both buttons equal halves of their row.
 */
const styles = StyleSheet.create({
  step: { gap: 16, padding: 20 },
  pictures: { flexGrow: 1, justifyContent: 'center', gap: 10 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 8 },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderColor: ORANGE,
    borderRadius: 8,
    backgroundColor: PALE_ORANGE,
  },
  buttons: { flexDirection: 'row', gap: 12 },
  wide: { flex: 1 },
});
