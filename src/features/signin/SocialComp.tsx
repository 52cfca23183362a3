import { Pressable, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AppText } from '@/components/AppText';
import { EDGE, GREY } from '@/utils/colors';

/** The shop's server knows no sign-in with Google, so there is nothing to begin. */
export function siginFromGoogle(): void {}

/** Offers the sign-in with another service's account. */
export function SocialComp({ onPress }: { onPress: (service: 'google') => void }) {
  const press = () => {
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'ContinueUsingGoogle');
    onPress('google');
  };
  return (
    <View style={styles.row}>
      <AppText color={GREY}>Continue using</AppText>
      <Pressable role="button" aria-label="Google" onPress={press} style={styles.button}>
        <AppText font="demi" size={22} color="#4285F4">
          G
        </AppText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: EDGE, borderRadius: 22 },
});
