import { useNavigationState } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ErrorBoundary } from '@/components/alerts/ErrorBoundary';
import { ScreenNotice } from '@/components/async/ScreenNotice';
import { EmptyBlock } from '@/components/display/EmptyBlock';
import { emptyPictures } from '@/components/display/emptyPictures';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { BackArrowIcon } from '@/icons/features/navigation';
import { useGo } from '@/navigation/go';
import { INK } from '@/utils/colors';

/** Shown instead of a whole screen, header included. It needs a Back button, as iOS has none and some routes can't be left by a swipe. */
function ReplacementScreen({ children }: { children: ReactNode }) {
  const go = useGo();
  const hasWayBack = useNavigationState(({ index }) => index > 0);
  return (
    <SafeAreaView style={styles.page}>
      {hasWayBack && (
        <HeaderButton label="Back" onPress={go.back} style={styles.back}>
          <BackArrowIcon clr={INK} />
        </HeaderButton>
      )}
      {children}
    </SafeAreaView>
  );
}

export const FailedScreen = ({ error, retry }: { error?: unknown; retry: () => void }) => (
  <ReplacementScreen>
    <ScreenNotice status="failed" error={error} retry={retry} />
  </ReplacementScreen>
);

/** Shown if a route was opened without the data that its screen needs. */
export function NothingToShow() {
  const go = useGo();
  return (
    <ReplacementScreen>
      <View style={styles.middle}>
        <EmptyBlock
          src={emptyPictures.search}
          title="Nothing to show here"
          subtitle="The link that led here is incomplete."
          buttonText="Go Back"
          onPress={go.back}
        />
      </View>
    </ReplacementScreen>
  );
}

/** Without a message, as the text of the real error is for the crash report, not for the shopper. */
const RENDERING_FAILED = new Error();

/** If a screen fails to render, the others aren't affected. */
export function ScreenGuard({ children }: { children: ReactNode }) {
  return <ErrorBoundary fallback={(retry) => <FailedScreen error={RENDERING_FAILED} retry={retry} />}>{children}</ErrorBoundary>;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  middle: { flex: 1, justifyContent: 'center', paddingHorizontal: 24, paddingBottom: 40 },
  back: { width: 44, height: 44, margin: 8, alignItems: 'center', justifyContent: 'center' },
});
