/*
 * Runs the dialog for dropping a hint, from the introduction through the choice of products and
 * the recipient's form to the confirmation. WishListShareModal holds the current step and the
 * chosen products, and renders one step at a time in a shared window. Each step reports forward
 * through a callback, and each can close the window. The last step is reached only when the
 * request to schedule the hint has succeeded.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { useAction } from '@/components/async';
import { GenericButton } from '@/components/buttons';
import { ModalWindow } from '@/components/windows';
import { AboveKeyboard } from '@/platform/keyboard';
import type { ProductMini } from '@/records';
import { PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { CornerClose, GiftPicture, Hearts } from '../pictures';
import { AddReciepientMode } from './AddReciepientMode';
import { scheduleHint, type Recipient } from './hint';
import { SelectProductsMode } from './SelectProductsMode';

/**
 * Frame of the first and the last step. The hearts come first so that the title and the children
 * are drawn over them.
 */
const PinkCard = ({ title, onClose, children }: { title: string; onClose: () => void; children: ReactNode }) => (
  <View style={styles.pink}>
    <Hearts opacity={0.14} />
    <CornerClose color="white" onPress={onClose} />
    <AppText role="heading" font="demi" size={24} line={31} color="white" align="center">
      {title}
    </AppText>
    {children}
  </View>
);

/**
 * Its button only moves on to the products; nothing is sent at this point.
 */
const InfoModeWishlist = ({ handleOnPress, onClose }: { handleOnPress: () => void; onClose: () => void }) => (
  <PinkCard title="Drop a Hint for the Perfect Surprise!" onClose={onClose}>
    <AppText size={15} color="white" align="center">
      Make Gifting Simple: Show Them What You Love!
    </AppText>
    <GiftPicture name="letter" size={160} />
    <GenericButton title="Share" onPress={handleOnPress} width={responsiveWidth(80)} textColor={PINK} backgroundColor="white" borderRadius={6} />
  </PinkCard>
);

const WishListFinalMode = ({ onClose }: { onClose: () => void }) => (
  <PinkCard title={'Your wishlist is now scheduled\n with your partner !'} onClose={onClose}>
    <GiftPicture name="calendar" size={160} />
  </PinkCard>
);

type WishListShareModalProps = {
  visible: boolean;
  onClose: () => void;
  /** The result of `wishesToHint`. */
  wishListProducts: ProductMini[];
};

/** Lets the shopper choose wishlist products, which the shop sends to her partner on a chosen day. */
export function WishListShareModal({ visible, onClose, wishListProducts }: WishListShareModalProps) {
  // The steps go in one direction: info, products, recipient, done.
  const [step, setStep] = useState<'info' | 'products' | 'recipient' | 'done'>('info');
  // Kept here because SelectProductsMode, with its own selection, is unmounted as soon as the
  // recipient's form appears, and the request needs both.
  const [chosen, setChosen] = useState<ProductMini[]>([]);
  // Both updates happen in one handler, so the form appears with the products already stored for
  // the request.
  const choose = (products: ProductMini[]) => {
    setChosen(products);
    setStep('recipient');
  };
  // Combines the form's values with the stored products. The step changes only after the promise
  // resolves; on a failure the form stays mounted with what was typed, and the shopper can press
  // Schedule again. While a request runs, isBusy disables that button, which prevents a second
  // hint.
  const schedule = useAction(
    (recipient: Recipient) => scheduleHint(recipient, chosen).then(() => setStep('done')),
    () => showNativeAlert('Error in scheduling wishlist share'),
  );

  // These two steps sit at the bottom edge of the screen with the upper corners rounded, so they
  // need the bottom safe area. The other two are centred cards and need none. On the info step the
  // container is pink as well, or the safe area below the pink card would show as a white strip.
  const isSheet = step === 'info' || step === 'recipient';
  return (
    <ModalWindow visible={visible} label="Drop a hint" onClose={onClose} animationType="slide" backdropColor="#00000080">
      <AboveKeyboard style={isSheet ? styles.bottom : styles.middle}>
        <SafeAreaView
          edges={isSheet ? ['bottom'] : []}
          style={[styles.step, isSheet ? styles.sheet : styles.card, step === 'info' && styles.pinkEdge]}>
          {step === 'info' && <InfoModeWishlist handleOnPress={() => setStep('products')} onClose={onClose} />}
          {step === 'products' && <SelectProductsMode wishListProducts={wishListProducts} handleOnPress={choose} onClose={onClose} />}
          {step === 'recipient' && <AddReciepientMode handleOnPress={schedule.run} loading={schedule.isBusy} onClose={onClose} />}
          {step === 'done' && <WishListFinalMode onClose={onClose} />}
        </SafeAreaView>
      </AboveKeyboard>
    </ModalWindow>
  );
}

/**
 * A step takes up to 80% of the height and may shrink, which leaves the longer ones to scroll
 * inside. The hidden overflow clips the content to the rounded corners.
 */
const styles = StyleSheet.create({
  bottom: { flex: 1, justifyContent: 'flex-end' },
  middle: { flex: 1, justifyContent: 'center' },
  step: { flexShrink: 1, maxHeight: '80%', overflow: 'hidden', backgroundColor: 'white' },
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  card: { marginHorizontal: responsiveWidth(3), borderRadius: 20 },
  pinkEdge: { backgroundColor: PINK },
  pink: { alignItems: 'center', gap: 12, paddingTop: 48, paddingBottom: 24, paddingHorizontal: 16, backgroundColor: PINK },
});
