import { useNavigationState } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ErrorBoundary } from '@/components/alerts';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { ScreenNotice } from '@/components/loading/ScreenNotice';
import { BackArrowIcon } from '@/icons/features/navigation';
import { useGo } from '@/navigation/go';
import { INK } from '@/utils/colors';

/** Stands in for a whole screen, header and all. iOS has no back key, and some routes have no swipe: the way back is drawn. */
export function FailedScreen({ error, retry }: { error?: unknown; retry: () => void }) {
  const go = useGo();
  const hasWayBack = useNavigationState(({ index }) => index > 0);
  return (
    <SafeAreaView style={styles.page}>
      {hasWayBack && (
        <HeaderButton label="Back" onPress={go.back} style={styles.back}>
          <BackArrowIcon clr={INK} />
        </HeaderButton>
      )}
      <ScreenNotice status="failed" error={error} retry={retry} />
    </SafeAreaView>
  );
}

/** What was thrown is for the crash report, not for the shopper. */
const DRAWING_FAILED = new Error();

/** A screen that fails while drawing leaves the others as they are. */
export function ScreenGuard({ children }: { children: ReactNode }) {
  return <ErrorBoundary fallback={(retry) => <FailedScreen error={DRAWING_FAILED} retry={retry} />}>{children}</ErrorBoundary>;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  back: { width: 44, height: 44, margin: 8, alignItems: 'center', justifyContent: 'center' },
});
