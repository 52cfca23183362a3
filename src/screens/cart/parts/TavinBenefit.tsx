/*
 * Shows a benefit banner whose picture and explanation both come from the home statics. The info
 * button sets `isOpen`, which opens a window with the formatted text, and each way of closing that
 * window goes through the same `onClose`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { CachedImage } from '@/components/pictures';
import { InfoIcon } from '@/components/tooltip/InfoIcon';
import { ModalWindow } from '@/components/windows';
import { useStatics } from '@/config/homeStatics';
import { MIST } from '@/utils/colors';
import { getFormatedText } from '@/utils/format';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';

/**
 * Labels the window and, after "About the", the button that opens it, so a screen reader announces
 * both alike.
 */
const NAME = 'RUVO Tavin Benefit';

/**
 * The overlay fills the window, so a press beside the card closes it. The card is a plain view
 * that doesn't claim touches, so a press on its text closes it too. The overlay is kept out of the
 * focus order, which leaves the "Close" button for keyboards and screen readers.
 */
const TavinBenefitModal = ({ visible, onClose, data }: { visible: boolean; onClose: () => void; data: string }) => (
  <ModalWindow visible={visible} label={NAME} onClose={onClose} animationType="none" backdropColor="rgba(0, 0, 0, 0.5)">
    <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.overlay}>
      <View style={styles.card}>
        <HeaderButton label="Close" onPress={onClose} hitSlop={12} style={styles.close}>
          <AppText font="demi">X</AppText>
        </HeaderButton>
        <AppText line={20} align="center">
          {getFormatedText(data)}
        </AppText>
      </View>
    </Pressable>
  </ModalWindow>
);

/** The banner of the loyalty benefit, with a button that explains it. */
export function TavinBenefit() {
  const { ruvo_tavin_benefit_image: picture, ruvo_tavin_benefit_content: text } = useStatics();
  const [isOpen, setOpen] = useState(false);
  // Both are required: without the text the info button would have nothing to explain. The hooks
  // stay above this return, so that their order is the same once the statics arrive.
  if (!picture || !text) return null;
  return (
    <View style={styles.banner}>
      <CachedImage uri={picture} contentFit="contain" style={styles.picture} />
      <HeaderButton label={`About the ${NAME}`} onPress={() => setOpen(true)} hitSlop={10}>
        <InfoIcon width={25} height={25} color="black" style={styles.upsideDown} />
      </HeaderButton>
      <TavinBenefitModal visible={isOpen} data={text} onClose={() => setOpen(false)} />
    </View>
  );
}

/**
 * `upsideDown` turns the info icon by half a circle.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 6,
    paddingHorizontal: responsiveWidth(5),
    borderTopWidth: 1,
    borderTopColor: MIST,
  },
  picture: { flex: 1, height: responsiveHeight(10) },
  upsideDown: { transform: [{ rotate: '180deg' }] },
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { width: responsiveWidth(60), gap: 6, padding: 16, borderRadius: 10, backgroundColor: 'white' },
  close: { alignSelf: 'flex-end' },
});
