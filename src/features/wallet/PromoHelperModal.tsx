/*
 * Draws a centred card with a fixed text about the coins and a close button in its corner. It
 * keeps no state: the caller shows it through `visible` and has to change that in `onClose`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { ModalWindow } from '@/components/windows';
import { CloseIcon } from '@/icons/CloseIcon';
import { responsiveWidth } from '@/utils/sizing';

/**
 * Lets the window and the button call `onClose` without a check. With this default, a tap on the
 * button changes nothing.
 */
const nothing = () => undefined;

/** Explains the coins. */
export const PromoHelperModal = ({ visible = false, onClose = nothing }: { visible?: boolean; onClose?: () => void }) => (
  <ModalWindow visible={visible} label="RUVO coins" animationType="fade" backdropColor="rgba(0, 0, 0, 0.5)" style={styles.middle} onClose={onClose}>
    <View style={styles.card}>
      <Pressable role="button" accessibilityLabel="Close" onPress={onClose} style={styles.close}>
        <CloseIcon clr="black" />
      </Pressable>
      <AppText size={15} line={22} align="center">
        RUVO coins are earned through cashbacks and rewards on RUVO. You can redeem RUVO coins worth upto 20% of your order value on each order. You
        can also earn RUVO coins worth 5% of your order value on every order you place.
      </AppText>
    </View>
  </ModalWindow>
);

/**
 * The card's top padding equals the height of the close button, so the text begins below it.
 */
const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  card: { width: responsiveWidth(70), padding: responsiveWidth(5), paddingTop: 44, borderRadius: 12, backgroundColor: 'white' },
  close: { position: 'absolute', top: 0, right: 0, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
