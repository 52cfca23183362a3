/*
 * Lists the found places as pressable rows, followed by the credit line, with a close button over
 * the top right corner. It keeps no state and hides nothing itself: an empty list still draws the
 * credit and the button, so the parent decides when to show it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { PlaceSuggestion } from '@/api/orders';
import { AppText, Span } from '@/components/AppText';
import { CloseIcon } from '@/icons/CloseIcon';
import { GREY, LINE, MIST, MUTED } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

/**
 * One colour for each letter of the word below, matched by index, so both need the same length.
 */
const LOGO_COLOURS = ['#4285F4', '#EA4335', '#FBBC05', '#4285F4', '#34A853', '#EA4335'];

type SuggestionsProps = { list: PlaceSuggestion[]; onPick: (place: PlaceSuggestion) => void; onClose: () => void };

/** The places that `usePlaceSuggestions` found, shown below the text field. */
export function PlaceSuggestions({ list, onPick, onClose }: SuggestionsProps) {
  // The close button is the last child so that it lies above the first row and gets the presses in
  // that corner.
  return (
    <View style={styles.box}>
      {list.map((place) => (
        <Pressable key={place.place_id} role="button" onPress={() => onPick(place)} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
          <AppText line={19}>{place.description}</AppText>
        </Pressable>
      ))}
      <AppText size={12} color={MUTED} align="right" style={styles.credit}>
        {'Powered by '}
        {[...'Google'].map((letter, index) => (
          <Span key={index} font="demi" color={LOGO_COLOURS[index]}>
            {letter}
          </Span>
        ))}
      </AppText>
      <Pressable role="button" aria-label="Close suggestions" onPress={onClose} style={styles.close}>
        <CloseIcon clr={GREY} />
      </Pressable>
    </View>
  );
}

const SIDE = getDynamicWidth(12);
/**
 * Height of a row, size of the close button and right padding of the rows. As the button floats
 * over the first row, the equal padding keeps text from running beneath it.
 */
const TOUCH = 44;

const styles = StyleSheet.create({
  box: { marginTop: 6, overflow: 'hidden', borderWidth: 1, borderColor: LINE, borderRadius: 6, backgroundColor: 'white' },
  row: { justifyContent: 'center', minHeight: TOUCH, padding: SIDE, paddingRight: TOUCH, borderBottomWidth: 1, borderBottomColor: MIST },
  pressed: { backgroundColor: MIST },
  credit: { paddingHorizontal: SIDE, paddingVertical: 8 },
  close: { position: 'absolute', top: 0, right: 0, width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
