/*
 * Builds two alerts of the return flow on one shared card: the offer to exchange or replace
 * instead, and the warning about the free gift. They hold no state; their buttons call the
 * parent's callbacks. Buttons that make a choice also call `onClose`, so a parent must tell a
 * close that comes with a choice from a plain one.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { ModalWindow } from '@/components/windows';
import { GREY } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

type Action = () => void;
type AlertProps = { visible?: boolean; onClose?: Action };

const TITLE = 'Do you want to return?';

/**
 * Joins two optional callbacks into one press handler that runs them in the given order and skips
 * a missing one.
 */
const bothOf = (first?: Action, then?: Action) => () => {
  first?.();
  then?.();
};

function ReturnAlert({ visible = false, onClose, message, children }: AlertProps & { message: string; children: ReactNode }) {
  return (
    <ModalWindow visible={visible} label={TITLE} onClose={() => onClose?.()} backdropColor="#00000080" style={styles.middle}>
      <View style={styles.card}>
        <AppText testID="exchange_modal_title" role="heading" font="demi" size={18} align="center">
          {TITLE}
        </AppText>
        <AppText testID="exchange_modal_sub_title" line={20} color={GREY} align="center" style={styles.message}>
          {message}
        </AppText>
        {children}
      </View>
    </ModalWindow>
  );
}

/**
 * The first of `lines` is the button's name, the later ones are small print. Each is also its own
 * key, so they must differ.
 */
type ChoiceProps = { lines: string[]; onPress?: Action; flex?: number; isFilled?: boolean; isReturn?: boolean };

function Choice({ lines, onPress, flex, isFilled, isReturn }: ChoiceProps) {
  // Exchange, replacement and both gift buttons share the same test IDs; only the return button
  // has its own.
  const textId = `exchange_modal_${isReturn ? 'return' : 'exchange'}_button_text`;
  return (
    <Pressable
      role="button"
      testID={isReturn ? 'modal_return_return' : 'modal_exchange_button'}
      onPress={onPress}
      style={[styles.choice, { flex }, isFilled && styles.filled]}>
      {lines.map((line, index) => (
        <AppText key={line} testID={textId} font={index ? 'reg' : 'demi'} size={index ? 11 : 14} color={isFilled ? 'white' : 'black'} align="center">
          {line}
        </AppText>
      ))}
    </Pressable>
  );
}

/**
 * Proceeding closes first. In OlderClaimFlow that sets the step to 'items', and the confirmed
 * return then sets 'address', which is what counts. Cancel only closes, so the lines are shown
 * again.
 */
export function FreeGiftModal({ onProceed, ...alert }: AlertProps & { onProceed?: Action }) {
  return (
    <ReturnAlert {...alert} message="Since you've opted to return this item, you will be required to return the free gift as well">
      <View style={styles.row}>
        <Choice lines={['Proceed Return', 'along with Free Gift Item']} flex={2} isFilled onPress={bothOf(alert.onClose, onProceed)} />
        <Choice lines={['Cancel']} flex={1} onPress={alert.onClose} />
      </View>
    </ReturnAlert>
  );
}

type ExchangeAlertProps = AlertProps & { onExchange?: Action; onReplacement?: Action; onReturn?: Action };

/**
 * A return runs `onReturn` before `onClose`, the other two the reverse. OlderClaimFlow allows for
 * both: its close changes the step only while this alert is still the current one, so a 'gift' or
 * 'address' set by `onReturn` stays.
 */
export function ExchangeAlertModal({ onExchange, onReplacement, onReturn, ...alert }: ExchangeAlertProps) {
  return (
    <ReturnAlert {...alert} message="Hey! You can now try out our exchange and replacement options as well. Do give it a shot!">
      <View style={styles.row}>
        <Choice lines={['Exchange', 'With a different product']} flex={1} onPress={bothOf(alert.onClose, onExchange)} />
        <Choice lines={['Replacement', 'With the same product']} flex={1} onPress={bothOf(alert.onClose, onReplacement)} />
      </View>
      <Choice lines={['I want to return my product']} isReturn onPress={bothOf(onReturn, alert.onClose)} />
    </ReturnAlert>
  );
}

const GAP = responsiveWidth(2.5);

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  card: { width: '90%', gap: GAP, padding: 2 * GAP, borderRadius: 12, backgroundColor: 'white', boxShadow: '0 6px 20px rgba(0, 0, 0, 0.25)' },
  message: { marginBottom: GAP },
  row: { flexDirection: 'row', gap: GAP },
  choice: { justifyContent: 'center', gap: 2, minHeight: 52, padding: 6, borderWidth: 1, borderColor: 'black', borderRadius: 6 },
  filled: { backgroundColor: 'black' },
});
