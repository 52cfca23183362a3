/*
 * Draws a window that thanks the shopper over a dimmed backdrop and repeats the star rating it is
 * given. It keeps no state and sets no timer: the parent decides through `visible` when it shows,
 * and both the close button and the window itself report to the same `onClose`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, face } from '@/components/AppText';
import { ModalWindow } from '@/components/windows';
import { StaticRatingsView } from '@/features/reviews';
import { CloseIcon } from '@/icons/CloseIcon';
import { GradientText } from '@/platform/GradientText';
import { LinearGradient } from '@/platform/LinearGradient';
import { PALE_PINK, PINK } from '@/utils/colors';
import { exactWidth, responsiveWidth } from '@/utils/sizing';

/** The thanks after a review. */
export function ReviewAnimationModal({ visible, rating, onClose }: { visible: boolean; rating: number; onClose: () => void }) {
  // The disc comes before the panel, so the opaque panel is painted over it and just the strip in
  // the sheet's top padding stays in sight, as a dome. The gradient starts with the colour of the
  // disc, so the two look like one shape.
  return (
    <ModalWindow visible={visible} label="Thank you" backdropColor="rgba(0, 0, 0, 0.4)" onClose={onClose} style={styles.window}>
      <Pressable role="button" accessibilityLabel="Close" onPress={onClose} style={styles.close}>
        <CloseIcon clr="white" />
      </Pressable>
      <View style={styles.sheet}>
        <View style={styles.disc} />
        <LinearGradient colors={[PALE_PINK, '#F8A8B9']} style={styles.panel}>
          <GradientText colors={[PINK, '#9E4757']} style={face('demi', 32)}>
            Thank you,
          </GradientText>
          <AppText size={18} line={30} align="center">
            {'Thanks for choosing RUVO,\n we’re glad to be there for your\n jewellery needs.'}
          </AppText>
          <StaticRatingsView rating={rating} width={30} innerMargin={10} style={styles.stars} />
        </LinearGradient>
      </View>
    </ModalWindow>
  );
}

/**
 * One value serves as width and height, and its half as the radius, which keeps the shape a
 * circle.
 */
const DISC = exactWidth(225);

/**
 * `overflow: 'hidden'` on the sheet cuts off whatever part of the absolutely placed disc would
 * reach past it.
 */
const styles = StyleSheet.create({
  window: { justifyContent: 'flex-end' },
  close: {
    alignSelf: 'center',
    width: 44,
    height: 44,
    marginBottom: responsiveWidth(3),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  sheet: { paddingTop: exactWidth(20), overflow: 'hidden' },
  disc: { position: 'absolute', top: 0, alignSelf: 'center', width: DISC, height: DISC, borderRadius: DISC / 2, backgroundColor: PALE_PINK },
  // Leaves space under the stars for the toast with the server's own message.
  panel: { alignItems: 'center', gap: responsiveWidth(3), paddingBottom: responsiveWidth(36) },
  stars: { marginTop: responsiveWidth(3) },
});
