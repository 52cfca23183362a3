/*
 * Draws a box with a microphone button on the left and a field-like link on the right. It holds no
 * text and no state: both presses go to the caller, and the moving hints come from
 * SeachScrollComponent.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { SvgImage } from '@/components/SvgImage';
import { getMicXml, getSearchBoldXml } from '@/icons/library/searchAndVoice';
import { LINE } from '@/utils/colors';
import type { SearchHeaderConfig } from '@/utils/pageContent';
import { getDynamicWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { ROW_HEIGHT, SeachScrollComponent } from './SeachScrollComponent';

/**
 * A colour that look leaves out or sets to null falls back to the default border or to no
 * background.
 */
type SearchBoxProps = { pageName: string; look?: SearchHeaderConfig | null; onPress: () => void; onSpeak: () => void };

/** Looks like a text field and opens the search page. The microphone opens the voice search. */
export function SearchBox({ pageName, look, onPress, onSpeak }: SearchBoxProps) {
  // The label "Search" stands after the spread test props, so it wins over a label among them. It
  // also gives the link a name, since the moving hints are hidden from screen readers.
  return (
    <View style={[styles.box, { borderColor: look?.searchBorderColor ?? LINE, backgroundColor: look?.searchBackgroundColor ?? undefined }]}>
      <Pressable
        role="button"
        accessibilityLabel="Search by voice"
        onPress={onSpeak}
        style={({ pressed }) => [styles.microphone, pressed && styles.pressed]}>
        <SvgImage svg={getMicXml()} width={22} height={22} />
      </Pressable>
      <Pressable
        role="link"
        onPress={onPress}
        style={({ pressed }) => [styles.field, pressed && styles.pressed]}
        {...testProps(`search_input_${pageName}`)}
        accessibilityLabel="Search">
        <SeachScrollComponent />
        <SvgImage svg={getSearchBoldXml()} width={16} height={16} />
      </Pressable>
    </View>
  );
}

/**
 * The field has the height of one hint row, so the hint window fills it exactly. The microphone
 * has no height of its own and is stretched to that of the field.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', borderWidth: 1, borderRadius: 6, overflow: 'hidden' },
  microphone: { width: 44, alignItems: 'center', justifyContent: 'center' },
  field: { flex: 1, height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: getDynamicWidth(14) },
  pressed: { opacity: 0.5 },
});
