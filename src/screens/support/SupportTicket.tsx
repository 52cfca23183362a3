/*
 * Lays out the form for a support ticket, while useTicket holds the values, checks them and sends
 * them. Each field passes its changes to a setter of that hook, and the button in the footer
 * starts the hook's submit action. The form itself validates nothing, so new rules belong in the
 * hook.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { AppText } from '@/components/AppText';
import { GenericButton } from '@/components/buttons';
import { DropdownComponent } from '@/components/dropdown';
import { FormPage } from '@/components/forms';
import { NewHeader } from '@/components/headers';
import { InputBox } from '@/components/inputs';
import { GREY, MUTED, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { ISSUES, useTicket } from './useTicket';

/**
 * Used for the field's line count and for its minimum height, so both change together.
 */
const LINES = 8;

export function SupportTicket() {
  // The submit action is split off for the button; the rest holds the field values and their
  // setters.
  const { submit, ...ticket } = useTicket();
  useEffect(() => addPageOpenAnalytics('SupportTicket'), []);
  // The button's arrow function keeps the press event from reaching run as an argument. 'Select
  // Issue' is only the dropdown's starting text: the issue in useTicket is an empty string until a
  // choice arrives, and sending is refused until then.
  return (
    <FormPage
      header={<NewHeader showBack titleText="Create Support Ticket" page="SupportTicket" />}
      footer={
        <GenericButton
          title="Create Ticket"
          textColor="white"
          backgroundColor={PINK}
          borderRadius={6}
          loading={submit.isBusy}
          onPress={() => submit.run()}
        />
      }>
      <View style={styles.pair}>
        <AppText color={MUTED}>This might take upto 24 hours</AppText>
        <AppText role="heading" font="demi" size={20}>
          Please describe your issue
        </AppText>
      </View>
      <View style={styles.pair}>
        <AppText size={12} color={GREY} style={styles.label}>
          Select Related Issue
        </AppText>
        <DropdownComponent options={ISSUES} initialValue="Select Issue" onValueChange={ticket.setIssue} width={90} />
      </View>
      <InputBox
        title="Email"
        placeholder="please enter your email here"
        keyboardType="email-address"
        value={ticket.email}
        textChange={ticket.setEmail}
      />
      <InputBox
        title="Describe your issue"
        placeholder="eg: please mention details"
        autoCapitalize="sentences"
        multiline
        numberOfLines={LINES}
        inputStyle={styles.description}
        value={ticket.description}
        textChange={ticket.setDescription}
      />
    </FormPage>
  );
}

/**
 * A minimum and not a fixed height: eight lines of getDynamicWidth(21) each, which leaves the
 * field free to grow.
 */
const styles = StyleSheet.create({
  pair: { gap: 8 },
  label: { marginTop: 8, textTransform: 'uppercase', letterSpacing: 0.6 },
  // iOS doesn't size a field by its lines.
  description: { minHeight: LINES * getDynamicWidth(21) },
});
