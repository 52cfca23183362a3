/*
 * Draws a check box with a sentence that links to the policy text. Whether it is ticked is decided
 * by the parent: a press reports the opposite of `isAccepted`, and the box changes once the parent
 * passes the new value back.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { settings } from '@/config/settings';
import { CheckedBoxIcon, UncheckedBoxIcon } from '@/icons/features/checkBoxes';
import { useGo } from '@/navigation/go';
import { capitalizeWords } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';

type PolicyCheckProps = { policy: string; isAccepted: boolean; onChange: (isAccepted: boolean) => void; linkId?: string };

export function PolicyCheck({ policy, isAccepted, onChange, linkId = 'warranty_terms_link' }: PolicyCheckProps) {
  const go = useGo();
  // Capitalised because JSX treats a lower-case tag as a built-in element and not as a variable.
  const Box = isAccepted ? CheckedBoxIcon : UncheckedBoxIcon;
  // The path is appended without a slash, so `supportUrl` has to end with one. `policy` affects
  // the title of the page, not its address.
  const read = () =>
    go.push('SimpleWebPage', { data: { url: `${settings.supportUrl}pages/terms-and-conditions.html`, title: capitalizeWords(policy) } });
  return (
    <View style={styles.row}>
      <Pressable
        testID="warranty_terms_checkbox"
        role="checkbox"
        aria-checked={isAccepted}
        aria-label={`I agree to the ${policy}`}
        hitSlop={12}
        onPress={() => onChange(!isAccepted)}>
        <Box width={24} height={24} />
      </Pressable>
      <AppText size={12} line={18} style={styles.words}>
        By clicking this check box you agree to our{' '}
        <Span testID={linkId} role="link" font="demi" onPress={read} style={styles.link}>
          {policy}
        </Span>
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(2), marginBottom: responsiveWidth(3) },
  words: { flex: 1 },
  link: { textDecorationLine: 'underline' },
});
