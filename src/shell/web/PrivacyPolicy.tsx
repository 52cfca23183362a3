/*
 * Shows one of two built-in legal texts in a scrolling screen, with the route's title in the
 * header. The title also selects the text, so callers choose the document by the title they pass.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { NewHeader } from '@/components/headers';
import { privacyPolicy, termsNConditions, termsNConditions2 } from '@/config/legalTexts';
import type { ScreenProps } from '@/navigation/routes';
import { INK } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';

/**
 * Both the default title and the value compared below. A title that differs even in case, such as
 * 'Privacy policy', brings up the terms.
 */
const PRIVACY = 'Privacy Policy';

/** The privacy policy, or under any other title the terms of service. */
export function PrivacyPolicy({ route }: ScreenProps<'PrivacyPolicy'>) {
  // `||` makes an empty title count as missing too, so it shows the privacy policy.
  const title = route.params?.displayTitle || PRIVACY;
  // The empty dependency list reports one opening per mount, not one per render.
  useEffect(() => addPageOpenAnalytics('PrivacyPolicy'), []);
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader titleText={title} showBack page="PrivacyPolicy" />
      <ScrollView>
        <Text style={styles.text}>{title === PRIVACY ? privacyPolicy : `${termsNConditions}\n${termsNConditions2}`}</Text>
      </ScrollView>
    </SafeAreaView>
  );
}

export default PrivacyPolicy;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  text: {
    marginHorizontal: getDynamicWidth(22),
    marginVertical: getDynamicHeight(16),
    fontFamily: 'reg',
    fontSize: getDynamicHeight(14),
    lineHeight: getDynamicHeight(18),
    color: INK,
    textAlign: 'justify',
  },
});
