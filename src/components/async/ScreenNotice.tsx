import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isUnanswered, messageOf } from '@/api/answers';
import { EmptyBlock } from '../display/EmptyBlock';
import { emptyPictures } from '../display/emptyPictures';
import { MinLoader } from '../spinners/MinLoader';

type ScreenNoticeProps = {
  status: 'loading' | 'failed';
  /** Without one, the notice blames the connection. */
  error?: unknown;
  retry: () => void;
  /** Shown while loading instead of the three dots: a skeleton of the page. */
  children?: ReactNode;
};

const noticeOf = (error: unknown) =>
  error === undefined || isUnanswered(error)
    ? { src: emptyPictures.connection, title: 'The shop isn’t answering', subtitle: 'Please check your connection.' }
    : { src: emptyPictures.trouble, title: 'Oops! Something went wrong', subtitle: messageOf(error, 'We couldn’t load this just now.') };

/** Shown instead of a screen's content, below its header, while that loads or after it failed. */
export function ScreenNotice({ status, error, retry, children }: ScreenNoticeProps) {
  if (status === 'loading')
    return (
      children ?? (
        <View style={styles.space}>
          <MinLoader />
        </View>
      )
    );
  return (
    <View role="alert" style={styles.space}>
      <EmptyBlock {...noticeOf(error)} buttonText="Try Again" onPress={() => retry()} />
    </View>
  );
}

const styles = StyleSheet.create({
  space: { flexGrow: 1, minHeight: 160, justifyContent: 'center', paddingHorizontal: 24, paddingBottom: 40, backgroundColor: 'white' },
});
