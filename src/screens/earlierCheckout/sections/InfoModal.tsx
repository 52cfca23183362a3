/*
 * Shows a short message near the bottom of the screen and, independently of that, refreshes the
 * shopper's profile once when mounted. Visibility is entirely up to the parent.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { quietly } from '@/analytics/quietly';
import { fetchToken } from '@/api/identity';
import { AppText } from '@/components/AppText';
import { ModalWindow } from '@/components/windows';
import { constants } from '@/config/constants';
import { refreshProfile } from '@/shopper/account';

/**
 * Without a token the profile isn't requested.
 */
const renewProfile = async () => (await fetchToken()) && refreshProfile();

/** A message without buttons, which the parent closes. */
export function InfoModal({ modalVisible, close, text }: { modalVisible: boolean; close: () => void; text: string }) {
  // The empty list ties this to mounting, not to `modalVisible`: it runs even while the message is
  // hidden, and opening it again doesn't repeat it.
  useEffect(() => quietly(renewProfile), []);
  return (
    <ModalWindow visible={modalVisible} label={text} animationType="slide" backdropColor="transparent" onClose={close}>
      <View style={styles.card}>
        <AppText font="demi" size={16} color="white" align="center">
          {text}
        </AppText>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: { position: 'absolute', left: 20, right: 20, bottom: 60, padding: 18, borderRadius: 8, backgroundColor: constants.themeColor },
});
