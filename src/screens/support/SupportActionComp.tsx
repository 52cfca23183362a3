/*
 * Draws the support buttons and carries out what they do. A ticket press reports an event and then
 * leaves the navigation to the parent, the chat press opens its own screen, and the call press
 * picks a number from the store. The store is read at the moment of the press, so the component
 * needs no subscription to it.
 */
import { StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { showDisplayAlert } from '@/components/alerts';
import { AppText } from '@/components/AppText';
import { SupportButton } from '@/components/buttons';
import { settings } from '@/config/settings';
import { getCallXml, getHeadsetXml, getSupportTicketXml } from '@/icons/library/contact';
import { useGo } from '@/navigation/go';
import { links } from '@/platform/links';
import { store } from '@/store';
import { MUTED } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

function reportTicket() {
  const profile = store.getState().settings.userProfile;
  // For a guest this is null or undefined, and spreading that adds nothing: the event then carries
  // only { type: 'ticket' }.
  const shopper = profile && { email: profile.email, phone: profile.phone, name: profile.first_name };
  sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'Support', { ...shopper, type: 'ticket' });
}

/** Members have a phone number of their own. */
function callSupport() {
  const {
    zenno,
    settings: { userProfile },
  } = store.getState();
  // Only a strict true selects 'ostra'; a guest or an unset flag gets 'inbound_line'. The || also
  // replaces an empty number, so the configured support phone is dialled when the store has none.
  const number = zenno.inbound_numbers?.[userProfile?.is_tuli_member === true ? 'ostra' : 'inbound_line'] || settings.supportPhone;
  // Nothing awaits this promise, so a failure to open the dialler has to be caught here, where it
  // becomes an alert.
  links.open(`tel://${number}`).catch((error: unknown) => showDisplayAlert('', error instanceof Error ? error.message : String(error), 'OK'));
}

type SupportActionProps = { goToTicket?: () => void; showCallUs?: boolean };

/** The buttons that contact support: a ticket, the chat, a phone call. */
export function SupportActionComp({ goToTicket, showCallUs = true }: SupportActionProps) {
  const go = useGo();
  const openTicket = () => {
    reportTicket();
    // Without a goToTicket the press is still reported but opens nothing.
    goToTicket?.();
  };
  const openChat = () => go.to('HaptikWebView');
  return (
    <View>
      <AppText role="heading" font="demi" size={18} style={styles.heading}>
        Contact RUVO Support
      </AppText>
      <SupportButton
        icon={getSupportTicketXml()}
        title="Create Support Ticket"
        subTitle="Replies within 24 hours"
        subTextColor={MUTED}
        onPress={openTicket}
      />
      <SupportButton icon={getHeadsetXml()} title="Chat With Us" subTitle="Get help whenever you need it" subTextColor={MUTED} onPress={openChat} />
      {showCallUs && (
        <SupportButton icon={getCallXml()} title="Call" subTitle="Open 10:00 AM to 6:30 PM" subTextColor={MUTED} onPress={callSupport} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ heading: { margin: responsiveWidth(5), marginBottom: responsiveWidth(2.5) } });
