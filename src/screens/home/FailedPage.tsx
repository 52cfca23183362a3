/*
 * Fills the page with a connection notice and a button to try again. While `isTrying` is true, the
 * button has another text and no handler, so a press can't start a second attempt.
 */
import { StyleSheet, View } from 'react-native';
import { EmptyBlock, emptyPictures } from '@/components/display';

type FailedPageProps = { isTrying: boolean; onRetry: () => void };

/** Shown if the page can't be loaded and no earlier one is stored. */
export function FailedPage({ isTrying, onRetry }: FailedPageProps) {
  return (
    <View style={styles.page}>
      <EmptyBlock
        src={emptyPictures.connection}
        title="The shop isn’t answering"
        subtitle="Please check your connection. We keep trying, and you can too."
        buttonText={isTrying ? 'Trying…' : 'Try Again'}
        onPress={isTrying ? undefined : onRetry}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', paddingHorizontal: 24, paddingBottom: 40, backgroundColor: 'white' } });
