import { Pressable, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AppText } from '@/components/AppText';
import { EDGE, GREY } from '@/utils/colors';

/** Not in use. Does nothing, as the backend has no sign-in with Google. */
export function siginFromGoogle(): void {}

/** Not in use. Offers to sign in with the account of another service. */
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
