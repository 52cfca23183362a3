/*
 * Puts the policy of a claim between the shopper and the form that she asked for. The mode in the
 * route's data decides the title, the policy's address, the test ids and the form that the button
 * opens. The data itself is handed on to that form unchanged.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { DarkButton, GUTTER } from '@/features/claims/parts';
import { policyUrl } from '@/features/claims/policies';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { WebPage } from '@/platform/WebPage';
import { PAPER } from '@/utils/colors';
import { Page } from './Page';

/**
 * The match is exact, and what isn't listed falls through: 'Replating' gives ReplateForm,
 * 'Warranty' gives RefreshForm, while 'Exchange' or an empty mode gives ReplaceAndExchange.
 */
const formOf = (mode: string) => (mode === 'Replating' ? 'ReplateForm' : mode === 'Warranty' ? 'RefreshForm' : 'ReplaceAndExchange');

/** Shows the policy of a claim before its form. The button works even if the page doesn't load. */
export function WarrantyWebViewScreen({ route }: ScreenProps<'WarrantyWebViewScreen'>) {
  const go = useGo();
  const data = route.params?.data ?? {};
  const mode = data.mode ?? '';
  const proceed = () => go.push(formOf(mode), { data });
  useEffect(() => addPageOpenAnalytics('WarrantyWebViewScreen'), []);
  return (
    <Page title={mode || 'Warranty'} page={`${mode}_confimation_webview`} background={PAPER}>
      <View style={styles.policy}>
        <WebPage testID={`${mode}_confimation_webview`} url={policyUrl(mode)} />
      </View>
      <DarkButton testID={`${mode}_confimation_action_button`} title="I Understand" onPress={proceed} customStyles={styles.button} />
    </Page>
  );
}

const styles = StyleSheet.create({ policy: { flex: 1 }, button: { marginHorizontal: GUTTER / 2, marginVertical: 20 } });
