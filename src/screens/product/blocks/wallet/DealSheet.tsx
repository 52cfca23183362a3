/*
 * Lays out a bottom sheet with a header, scrolling content and one button below it that stays in
 * view. The parent owns whether the sheet is shown, and the sheet asks for a change through
 * `setShowModal`. Whether `onBuyNow` is given decides both the button's title and where it leads.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { GenericButton } from '@/components/buttons/GenericButton';
import { BottomSheet } from '@/components/windows';
import { useGo } from '@/navigation/go';
import { PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { GUTTER } from '../looks';

export type SheetState = { showModal: boolean; setShowModal: (isShown: boolean) => void };

type DealSheetProps = SheetState & {
  header: ReactNode;
  /** If missing, the button opens the wallet to recharge it. */
  onBuyNow?: () => void;
  children: ReactNode;
};

const CASH_WALLET = 0;

/** The sheet that explains a "Get It For" price, with a button to get it. */
export function DealSheet({ showModal, setShowModal, header, onBuyNow, children }: DealSheetProps) {
  const go = useGo();
  // The sheet closes first on both paths, so it is not left open over the checkout or the wallet.
  // Title and action test the same `onBuyNow` and must be changed together.
  const proceed = () => {
    setShowModal(false);
    if (onBuyNow) onBuyNow();
    else go.to('Wallet', { data: { mode: CASH_WALLET } });
  };
  return (
    <BottomSheet visible={showModal} label="Get It For" onClose={() => setShowModal(false)}>
      {header}
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      <GenericButton
        title={onBuyNow ? 'Checkout Now' : 'Recharge Now'}
        onPress={proceed}
        backgroundColor={PINK}
        textColor="white"
        borderRadius={6}
        customStyles={styles.button}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: getDynamicWidth(12), padding: GUTTER },
  button: { paddingHorizontal: GUTTER, paddingBottom: GUTTER },
});
