/*
 * Presents a letter's offer as a scratch card in a modal window, with headings above the card and
 * a celebration after scratching. Scratching moves the stage on, which swaps the headings to their
 * second texts and plays the animation; the end of the animation moves it to the last stage.
 * Texts, sizes, colours and pictures come from the offer, and absent ones are left out or replaced
 * by defaults. Closing and claiming are passed to the parent, which has to unmount the modal,
 * since it is always visible while mounted.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { CopyCodeComp } from '@/components/display';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { CachedImage } from '@/components/pictures';
import { ModalWindow } from '@/components/windows';
import { ScratchCardComponent } from '@/features/rewards/ScratchCardComponent';
import { CelebrationAnimation } from '@/icons/animations';
import { CloseIcon } from '@/icons/CloseIcon';
import { Animation } from '@/platform/Animation';
import { clipboard } from '@/platform/clipboard';
import { SOFT_PINK } from '@/utils/colors';
import { getFormatedText } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { showAlert, showNativeAlert } from '@/utils/toast';
import { report, splitAtAmount, type LoveLetterOffer } from './letter';

/**
 * Both outcomes are handled in one then, so a failed write to the clipboard ends in an alert and
 * not in an unhandled rejection.
 */
const handleCopy = (code: string) =>
  clipboard.set(code).then(
    () => showNativeAlert('Coupon copied successfully'),
    () => showAlert('The code could not be copied'),
  );

function OfferTitle({ title }: { title: string }) {
  // 'Get flat ₹1,000 off' becomes 'Get flat' on its own line, then a large '₹1,000' followed by
  // 'off' on the next. A title that names no amount gives null and is shown whole in one size.
  const parts = splitAtAmount(title);
  if (!parts)
    return (
      <AppText font="demi" size={24} align="center">
        {title}
      </AppText>
    );
  return (
    <View>
      {!!parts.before && (
        <AppText font="demi" size={20} align="center">
          {parts.before}
        </AppText>
      )}
      <AppText font="demi" size={20} align="center">
        <AppText font="bold" size={40}>
          {parts.amount}
        </AppText>{' '}
        {parts.after}
      </AppText>
    </View>
  );
}

/**
 * Each part is optional. The !! turns an empty string into false, because React Native does not
 * accept a bare string directly inside a View.
 */
function Offer({ data: { offer_heading, offer_title, offer_description, coupon_code } }: { data: LoveLetterOffer }) {
  return (
    <View style={styles.offer}>
      {!!offer_heading && (
        <AppText size={16} align="center">
          {getFormatedText(offer_heading)}
        </AppText>
      )}
      {!!offer_title && <OfferTitle title={offer_title} />}
      {!!offer_description && <AppText align="center">{getFormatedText(offer_description)}</AppText>}
      {!!coupon_code && <CopyCodeComp couponCode={coupon_code} onPress={() => handleCopy(coupon_code)} />}
    </View>
  );
}

function Heading({ data, part, isScratched }: { data: LoveLetterOffer; part: 'title' | 'subtitle'; isScratched: boolean }) {
  // The const assertion keeps the literal type, 'scratch_card_title' or 'scratch_card_subtitle',
  // so the suffixed lookups below are checked against the offer's fields. A plain string would not
  // index them.
  const key = `scratch_card_${part}` as const;
  // There is no fallback from one text to the other: if the offer has no text for after the
  // scratch, the heading disappears once the card is scratched.
  const text = isScratched ? data[`${key}_after_scratched`] : data[key];
  if (!text) return null;
  // A size that is missing, zero or not a number is falsy after Number, so the title falls back to
  // 30 and the subtitle to 22.
  const size = Number(data[`${key}_font_size`]) || (part === 'title' ? 30 : 22);
  const fontFamily = data[`${key}_font_family`] || 'demi';
  return (
    <AppText size={size} line={part === 'title' ? 38 : size + 4} color={data[`${key}_font_color`] || 'white'} align="center" style={{ fontFamily }}>
      {text}
    </AppText>
  );
}

type LoveLetterScratchCardModalProps = { data: LoveLetterOffer; onClaim: () => void; onClose: () => void };

/** The offer that comes with a letter, on a scratch card. */
export function LoveLetterScratchCardModal({ data, onClaim, onClose }: LoveLetterScratchCardModalProps) {
  // The stage goes from 'covered' to 'celebrating' to 'open'. The last two look the same except
  // for the animation, which is unmounted when it ends.
  const [stage, setStage] = useState<'covered' | 'celebrating' | 'open'>('covered');
  const isScratched = stage !== 'covered';
  const handleScratched = () => {
    setStage('celebrating');
    report('LoveLetterScratchCardScratched', 'scratchCardScratched');
  };
  return (
    <ModalWindow visible label="Scratch card" onClose={onClose}>
      {!!data.aftersell_bg && <CachedImage uri={data.aftersell_bg} style={StyleSheet.absoluteFill} />}
      <SafeAreaView style={styles.veil}>
        <HeaderButton label="Close" onPress={onClose} style={styles.close}>
          <CloseIcon clr={SOFT_PINK} size={24} />
        </HeaderButton>
        <View style={styles.top}>
          <Heading data={data} part="title" isScratched={isScratched} />
          <Heading data={data} part="subtitle" isScratched={isScratched} />
        </View>
        <View style={styles.middle}>
          <ScratchCardComponent
            imageSource={data.scratch_card_image}
            scratchedBg={data.scratch_card_scratched_image}
            claimText={data.claim_text || 'Tap to Claim'}
            claimTextBgColor={data.claim_text_bg_color}
            onClaim={onClaim}
            handleScratched={handleScratched}>
            <Offer data={data} />
          </ScratchCardComponent>
        </View>
        {stage === 'celebrating' && <Animation source={CelebrationAnimation} autoPlay onEnd={() => setStage('open')} style={styles.celebration} />}
      </SafeAreaView>
    </ModalWindow>
  );
}

/**
 * The celebration lies over the top of the window, and pointerEvents 'none' lets taps through to
 * the close button and the card while it plays.
 */
const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  close: { alignSelf: 'flex-end', margin: 8, padding: 12 },
  top: { flex: 1, justifyContent: 'flex-end', gap: 6, padding: 24 },
  middle: { flex: 4, alignItems: 'center' },
  offer: { alignItems: 'center', gap: 10 },
  celebration: { position: 'absolute', top: 0, width: '100%', height: responsiveWidth(120), pointerEvents: 'none' },
});
