/*
 * Puts together the membership screen from a web page or the questionnaire, a payment sheet and
 * the alerts. useMembership owns the state and the actions, and this component chooses what to
 * show from them. Submitting, paying and closing all go back into that hook, whose new values then
 * redraw the screen.
 */
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { NewHeader } from '@/components/headers';
import { ProgressBar } from '@/components/spinners';
import { settings } from '@/config/settings';
import { InAppPaymentModal } from '@/features/payments';
import { ZennoPaymentPendingDescription } from '@/features/payments/ZennoPaymentPendingDescription';
import type { ScreenProps } from '@/navigation/routes';
import { WebPage } from '@/platform/WebPage';
import { useAppSelector } from '@/store';
import { MemberFoot, OfferFoot } from './Foot';
import { MembershipAlert } from './MembershipAlert';
import { Questionnaire } from './Questionnaire';
import { useMembership, type Membership } from './useMembership';

/**
 * Membership is tested first, so a member sees the deals text even while a payment is pending.
 */
function offerText(isMember: boolean, isPending: boolean) {
  if (isMember) return 'Explore Weekly Deals';
  return isPending ? 'Awaiting Payment Confirmation' : 'Pay and Become Member';
}

/**
 * Both feet run the same submit action. The web page depends on isMember but the foot on
 * hasAgreed, so a member who hasn't agreed gets the member page above the offer foot.
 */
function Information({ isMember, hasAgreed, isPending, submit }: Pick<Membership, 'isMember' | 'hasAgreed' | 'isPending' | 'submit'>) {
  const button = { isLoading: submit.isBusy, onPress: () => submit.run() };
  return (
    <>
      <WebPage testID="Zenno2_webview" url={settings.membershipUrl + (isMember ? 'ostra-two' : 'ostra-one')} />
      {hasAgreed ? (
        <MemberFoot {...button} testID="zenno_black_button_2" buttonText="Open Weekly Deals" />
      ) : (
        <OfferFoot {...button} testID="zenno_black_button_0" buttonText={offerText(isMember, isPending)} greyMode={isPending} />
      )}
    </>
  );
}

/** Presents and sells the membership, and welcomes whoever has just joined. */
export default function Zenno2({ route }: ScreenProps<'Zenno2' | 'RuvoZenno'>) {
  // Only a literal true opens the questions. Missing params or data give false.
  const membership = useMembership(route.params?.data?.openQuestions === true);
  // The payment sheet is visible exactly while methods has a value, so the hook opens and closes
  // it by setting or clearing that value.
  const { isMember, isPending, isBuying, methods } = membership;
  // The sheet receives this price rounded down to whole rupees, so 499.5 would become 499.
  const price = useAppSelector(({ zenno }) => zenno.price);
  return (
    <SafeAreaView style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <NewHeader showBack page="Zenno2" titleText={isMember ? 'Club' : 'Save 15% with OSTRA'} />
      <View style={styles.screen}>
        {isPending && (
          <View style={styles.pending}>
            <ZennoPaymentPendingDescription />
          </View>
        )}
        {membership.asksQuestions ? <Questionnaire onAnswered={membership.onAnswered} /> : <Information {...membership} />}
        {/* Covers the page instead of replacing it, so that it needn't load again. The header's back button stays usable. */}
        {isBuying && (
          <View style={StyleSheet.absoluteFill}>
            <ProgressBar />
          </View>
        )}
      </View>
      <InAppPaymentModal
        {...methods}
        visible={!!methods}
        amount={Math.floor(price)}
        loading={isBuying}
        handlePayNow={membership.pay}
        onClose={membership.closePaymentSheet}
      />
      <MembershipAlert {...membership} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  pending: { paddingVertical: 16 },
});
