import { useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { svgText } from '@/icons/picture';
import { box, solid } from '@/icons/shapes';
import { ScratchLayer } from '@/platform/ScratchLayer';
import { SvgText } from '@/platform/SvgText';
import { LIGHT_PINK, PALE_PINK, PINK } from '@/utils/colors';
import { getFormatedText } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { SCRATCHED_PERCENT, sparkles } from './scratchCards';

export const CARD_WIDTH = Math.round(responsiveWidth(72));
const HEIGHT = Math.round(responsiveWidth(80));
const SPARKLES = sparkles(CARD_WIDTH, HEIGHT);
const COVER = ['#F7A8B8', '#D95781'] as const;
const PAPER = svgText({
  width: CARD_WIDTH,
  height: HEIGHT,
  body: box([0, 0, CARD_WIDTH, HEIGHT, 0], PALE_PINK) + solid(SPARKLES, LIGHT_PINK, 'opacity=".16"'),
});

export type ScratchCardComponentProps = {
  /** The address of the cover's picture. */
  imageSource?: string;
  offerText?: string;
  /** An offer with its own layout, shown in place of `offerText`. */
  children?: ReactNode;
  claimText?: string;
  claimTextBgColor?: string;
  /** The address of the picture behind the offer. */
  scratchedBg?: string;
  /** The address of a picture that fills the whole card under the cover. */
  fullImage?: string;
  /** A tap anywhere on the card claims the offer, not only one on the strip below it. */
  claimsAnywhere?: boolean;
  onClaim?: () => void;
  /** Called once. */
  handleScratched?: () => void;
};

/** An offer under a cover that can be scratched off. It sends no requests. */
export function ScratchCardComponent(props: ScratchCardComponentProps) {
  const { imageSource, offerText, claimText, claimTextBgColor, scratchedBg, fullImage, claimsAnywhere, onClaim, handleScratched } = props;
  const [isScratched, setScratched] = useState(false);
  // The cover may report its progress several times before it is removed.
  const isReported = useRef(false);
  const scratch = (percent: number) => {
    if (percent < SCRATCHED_PERCENT || isReported.current) return;
    isReported.current = true;
    setScratched(true);
    handleScratched?.();
  };

  const paper = <SvgText xml={PAPER} width={CARD_WIDTH} height={HEIGHT} style={StyleSheet.absoluteFill} />;
  // A button inside a disabled one couldn't be pressed.
  const Face = claimsAnywhere ? Pressable : View;
  const claim = { role: 'button', disabled: !isScratched, onPress: onClaim } as const;
  return (
    <View style={styles.card}>
      <View style={styles.fill} aria-hidden={!isScratched}>
        {fullImage ? (
          <Pressable {...claim} aria-label={claimText} style={styles.fill}>
            <CachedImage uri={fullImage} style={styles.fill} />
          </Pressable>
        ) : (
          <>
            <Face {...(claimsAnywhere && { accessible: false, tabIndex: -1, disabled: !isScratched, onPress: onClaim })} style={styles.face}>
              <CachedImage uri={scratchedBg} fallback={paper} style={StyleSheet.absoluteFill} />
              {props.children ?? (
                <AppText size={22} line={30} color="black" align="center">
                  {getFormatedText(offerText)}
                </AppText>
              )}
            </Face>
            <Pressable {...claim} style={[styles.strip, { backgroundColor: claimTextBgColor || PINK }]}>
              <AppText font="demi" size={18} color="white">
                {claimText}
              </AppText>
            </Pressable>
          </>
        )}
      </View>
      {!isScratched && (
        <ScratchLayer
          width={CARD_WIDTH}
          height={HEIGHT}
          colors={COVER}
          ink={SPARKLES}
          inkColor="rgba(255, 255, 255, 0.45)"
          picture={imageSource}
          label="Scratch the card"
          onScratch={scratch}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: CARD_WIDTH, height: HEIGHT, overflow: 'hidden', borderRadius: 16, backgroundColor: 'white' },
  fill: { flex: 1 },
  face: { height: '80%', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20, overflow: 'hidden', opacity: 0.8 },
  strip: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
