import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Confirm } from '@/components/alerts';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { ModalWindow } from '@/components/windows';
import { BackArrowIcon } from '@/icons/features/navigation';
import { AboveKeyboard } from '@/platform/keyboard';
import { parseAddress } from '@/platform/pageAddress';
import { WebPage } from '@/platform/WebPage';
import { INK } from '@/utils/colors';

type SimpleWebviewModalProps = { url: string; onResult: (result: 'success' | 'failure') => void; onClose: () => void };

/** Simpl's own page. The address that it goes to tells how the payment ended. */
export function SimpleWebviewModal({ url, onResult, onClose }: SimpleWebviewModalProps) {
  const [isAsking, setAsking] = useState(false);
  const confirmClose = () => setAsking(true);
  const watch = (address: string) => {
    // The first address may contain the other two as parameters.
    if (address === url) return;
    if (address.includes('/simpl/success')) onResult('success');
    else if (address.includes('/simpl/failure')) onResult('failure');
  };
  // In a browser, the app can't read the address of another origin's frame, so the page sends it in a message.
  const listen = (address: string, origin: string) => origin === parseAddress(url)?.origin && watch(address);

  return (
    <ModalWindow visible isUrgent label="Simpl Pay Later" animationType="slide" backdropColor="white" onClose={confirmClose}>
      <SafeAreaView style={styles.fill}>
        <HeaderButton label="Close" onPress={confirmClose} style={styles.close}>
          <BackArrowIcon clr={INK} />
        </HeaderButton>
        <AboveKeyboard style={styles.fill}>
          <WebPage url={url} isGateway testID="simpl_page" onLoadStart={watch} onProgress={watch} onMessage={listen} />
        </AboveKeyboard>
      </SafeAreaView>
      {isAsking && <Confirm title="Cancel" message="Are you sure you want to cancel?" yes={['Yes', onClose]} no={['No', () => setAsking(false)]} />}
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  close: { width: 56, height: 52, alignItems: 'center', justifyContent: 'center' },
});
