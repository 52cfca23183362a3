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

/** Simpl's own page, which tells its result by where it goes. */
export function SimpleWebviewModal({ url, onResult, onClose }: SimpleWebviewModalProps) {
  const [isAsking, setAsking] = useState(false);
  const ask = () => setAsking(true);
  const watch = (address: string) => {
    // The first address may name the others as the places to return to.
    if (address === url) return;
    if (address.includes('/simpl/success')) onResult('success');
    else if (address.includes('/simpl/failure')) onResult('failure');
  };
  // A browser can't see where another origin's frame goes, so there the page says it.
  const listen = (address: string, origin: string) => origin === parseAddress(url)?.origin && watch(address);

  return (
    <ModalWindow visible isUrgent label="Simpl Pay Later" animationType="slide" backdropColor="white" onClose={ask}>
      <SafeAreaView style={styles.fill}>
        <HeaderButton label="Close" onPress={ask} style={styles.close}>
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
