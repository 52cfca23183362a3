/*
 * Renders two closing pages of claims, each with a button that goes back. Both put their content
 * into Result, which reports the opened page, centres the content and adds the button.
 * WarrantySuccess takes its texts from the route, where showSuccess puts them, while the texts of
 * ReturnInitiated are fixed.
 */
import { useEffect, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { GUTTER, OutlinedButton } from '@/features/claims/parts';
import { ReturnSuccessComp } from '@/features/claims/ReturnSuccessComp';
import { getGreenTickXml } from '@/icons/library/statusMarks';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { GREY } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

function Result({ page, buttonId, children }: { page: string; buttonId: string; children: ReactNode }) {
  const go = useGo();
  // Depends on the page name alone, so a re-render with the same name doesn't report the page
  // again.
  useEffect(() => addPageOpenAnalytics(page), [page]);
  return (
    <SafeAreaView style={styles.page}>
      {children}
      <OutlinedButton testID={buttonId} title="Continue Shopping" width={responsiveWidth(60)} marginTop={GUTTER} onPress={go.back} />
    </SafeAreaView>
  );
}

/**
 * Each step of the path to the texts is optional: without params the page still renders, and
 * passes undefined for both.
 */
export function WarrantySuccess({ route }: ScreenProps<'WarrantySuccess'>) {
  return (
    <Result page="WarrantySuccess" buttonId="success_page_continue_button">
      <ReturnSuccessComp title={route.params?.data?.title} subText={route.params?.data?.subText} />
    </Result>
  );
}

/**
 * Used for both width and height, which keeps the tick's box square.
 */
const TICK = getDynamicWidth(100);

export function ReturnInitiated() {
  return (
    <Result page="ReturnInitiated" buttonId="return_initiated_continue_button">
      <SvgImage svg={getGreenTickXml()} width={TICK} height={TICK} />
      <AppText role="heading" aria-level={1} font="demi" size={22} style={styles.heading}>
        Replacement Initiated
      </AppText>
      <AppText size={16} color={GREY}>
        Your order has been placed successfully!
      </AppText>
      <AppText size={16} color={GREY}>
        Thank you for buying from RUVO!
      </AppText>
    </Result>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 6, backgroundColor: 'white' },
  heading: { marginTop: GUTTER, marginBottom: 6 },
});
