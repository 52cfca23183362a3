/*
 * Draws a controlled search bar: the typed text lives in the parent, and each edit goes up through
 * onChangeText and comes back down as text. The bar itself keeps only a ref to the native field,
 * which the clear button uses to put the focus back. Whether there is a text also decides what
 * stands at the right end: a clear button, or else a plain magnifier that can't be pressed. Back,
 * voice and submit go straight to the parent's callbacks.
 */
import { useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { HeaderButton } from '@/components/headers';
import { SvgImage } from '@/components/SvgImage';
import { BackArrowIcon } from '@/icons/features/navigation';
import { getCloseXml } from '@/icons/library/controls';
import { getMicXml, getSearchBoldXml } from '@/icons/library/searchAndVoice';
import { LINE, MIST, MUTED } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';

type SearchInputProps = {
  text: string;
  onChangeText: (text: string) => void;
  /**
   * Gets no text, so the parent has to submit the one it already holds.
   */
  onSubmitEditing: () => void;
  onBack: () => void;
  onOpenVoice: () => void;
  showBack?: boolean;
  showMic?: boolean;
  /** Opens the keyboard when the bar is shown. */
  autoFocus?: boolean;
};

export function SearchInput(props: SearchInputProps) {
  // These switches are on unless the caller passes false; leaving one out, or passing undefined,
  // counts as true.
  const { text, onChangeText, showBack = true, showMic = true, autoFocus = true } = props;
  const field = useRef<TextInput>(null);
  const clear = () => {
    // The field shows the parent's text, so the clearing has to happen there; the ref serves only
    // for the focus.
    onChangeText('');
    // The shopper clears the field to type something else.
    field.current?.focus();
    // Reported for the button only: deleting the letters by hand goes through onChangeText and
    // sends no event.
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'SearchInputCleared');
  };
  return (
    <View style={styles.bar}>
      {showBack && (
        <HeaderButton label="Back" onPress={props.onBack} testID="search_back" hitSlop={4} style={styles.back}>
          <BackArrowIcon clr="black" />
        </HeaderButton>
      )}
      <View style={styles.frame}>
        {showMic && (
          <HeaderButton label="Search by voice" onPress={props.onOpenVoice} style={styles.microphone}>
            <SvgImage svg={getMicXml()} width={22} height={22} />
          </HeaderButton>
        )}
        <TextInput
          ref={field}
          value={text}
          onChangeText={onChangeText}
          onSubmitEditing={props.onSubmitEditing}
          placeholder="Search your products here"
          placeholderTextColor={MUTED}
          autoFocus={autoFocus}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          inputMode="search"
          enterKeyHint="search"
          style={[styles.field, !showMic && styles.atEdge]}
          {...testProps('search_input')}
          accessibilityLabel="Search"
        />
        {text ? (
          <HeaderButton label="Clear" onPress={clear} testID="search_clear" style={styles.end}>
            <SvgImage svg={getCloseXml()} width={28} height={28} />
          </HeaderButton>
        ) : (
          <View style={styles.end}>
            <SvgImage svg={getSearchBoldXml()} width={16} height={16} />
          </View>
        )}
      </View>
    </View>
  );
}

const SIDE = getDynamicWidth(20);
const BACK = getDynamicWidth(42);

/**
 * Both kinds of end box are 44 wide, so the text keeps its room when the clear button replaces the
 * magnifier. The minWidth of 0 lets the field shrink in its row on the web, where a long text
 * could otherwise push the end box out of the frame. The padding of atEdge replaces the space that
 * the microphone's box gives when it is shown.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getDynamicWidth(12),
    paddingHorizontal: SIDE,
    paddingVertical: getDynamicWidth(8),
    backgroundColor: 'white',
  },
  back: { width: BACK, height: BACK, alignItems: 'center', justifyContent: 'center', borderRadius: 10, backgroundColor: MIST },
  frame: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: responsiveWidth(12),
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 10,
    overflow: 'hidden',
  },
  microphone: { width: 44, height: '100%', alignItems: 'center', justifyContent: 'center' },
  field: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingVertical: 0,
    fontFamily: 'reg',
    // Browsers on iPhones zoom in on fields with smaller letters.
    fontSize: 16,
    color: 'black',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  atEdge: { paddingLeft: getDynamicWidth(14) },
  end: { width: 44, height: '100%', alignItems: 'center', justifyContent: 'center' },
});
