/*
 * Draws the store locator's search area: a text field, a link to search by position and a button
 * to start the search. It keeps no search state of its own; text, busy flag and suggestions come
 * from the locator, and each press or keystroke goes back to it. The only local state is where the
 * field ends, which places the suggestions directly beneath it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { PressableFace } from '@/components/buttons/PressableFace';
import { InputBox } from '@/components/inputs';
import { Spinner } from '@/components/spinners';
import { SvgImage } from '@/components/SvgImage';
import { useCtaStyle } from '@/config/ctaStatics';
import { PlaceSuggestions } from '@/features/addresses/PlaceSuggestions';
import { getLocate } from '@/icons/library/deliveryAndStores';
import { Picture } from '@/platform/Picture';
import { PALE_PINK, PINK } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import type { StoreLocator } from './useStoreLocator';

/**
 * Also the height of the banner block in the opening skeleton, so changing it here keeps both in
 * step. The banner treats it as a minimum and may grow.
 */
export const BANNER_HEIGHT = 178;
/**
 * Common width of the field, the button and the suggestions, and of matching parts on the store
 * list's screen.
 */
export const FIELD_WIDTH = '72%';

/**
 * Look and label come from the configured 'store_locator' style. Without one the empty object lets
 * every fallback apply: 'Check' in white at size 12 on pink. The fallbacks use ||, so an empty
 * title or a size of 0 is replaced as well.
 */
function CheckButton({ onPress }: { onPress: () => void }) {
  const { title, fontSize, fontColor, linearGradient, start, end, ctaImage } = useCtaStyle('store_locator') ?? {};
  return (
    <PressableFace {...{ start, end, ctaImage, onPress }} gradientColors={getGradientColors(linearGradient, PINK)} style={styles.check}>
      <AppText font="demi" size={fontSize || 12} color={fontColor || 'white'}>
        {title || 'Check'}
      </AppText>
    </PressableFace>
  );
}

/** The search box for a place. Its suggestions cover the banner and the list. */
export function SearchBanner({ locator }: { locator: StoreLocator }) {
  // Distance from the banner's top to the field's lower edge: a field at y 50 with height 44 gives
  // 94. The suggestions are positioned against the banner's parent, so this fits only while the
  // banner is the first thing in that parent.
  const [boxEnd, setBoxEnd] = useState(0);
  return (
    <>
      <View style={styles.banner}>
        <View aria-hidden style={styles.backdrop}>
          <Picture bare source={require('@/assets/logo.png')} contentFit="contain" style={styles.mark} />
        </View>
        <AppText role="heading" font="demi" size={18}>
          Find a RUVO Store
        </AppText>
        <View style={styles.column} onLayout={({ nativeEvent: { layout } }) => setBoxEnd(layout.y + layout.height)}>
          <InputBox
            placeholder="Enter city/pincode/locality"
            maxLength={75}
            value={locator.text}
            textChange={locator.type}
            inputProps={{ returnKeyType: 'search', onSubmitEditing: locator.check }}
          />
        </View>
        <Pressable role="button" hitSlop={6} onPress={locator.handleLocateMePress} style={styles.locate}>
          <SvgImage svg={getLocate()} width={14} height={14} />
          <AppText size={13} style={styles.link}>
            Locate me
          </AppText>
        </Pressable>
        <View style={styles.column}>{locator.isBusy ? <Spinner color={PINK} style={styles.check} /> : <CheckButton onPress={locator.check} />}</View>
      </View>
      {locator.suggestions.length > 0 && (
        <View style={[styles.column, styles.dropDown, { top: boxEnd }]}>
          <PlaceSuggestions list={locator.suggestions} onPick={locator.handlePress} onClose={locator.closeSuggestions} />
        </View>
      )}
    </>
  );
}

/**
 * The check style serves the button and the spinner alike, so swapping them does not move the
 * layout. The drop-down's zIndex is needed because the store list is a later sibling and would
 * otherwise be painted over it.
 */
const styles = StyleSheet.create({
  banner: { minHeight: BANNER_HEIGHT, alignItems: 'center', justifyContent: 'center', gap: 7, paddingVertical: 12, backgroundColor: PALE_PINK },
  backdrop: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  mark: { width: '100%', height: '100%', opacity: 0.06, transform: [{ rotate: '-14deg' }] },
  column: { width: FIELD_WIDTH },
  locate: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 26 },
  link: { textDecorationLine: 'underline' },
  check: { height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 5 },
  dropDown: { position: 'absolute', zIndex: 1, alignSelf: 'center' },
});
