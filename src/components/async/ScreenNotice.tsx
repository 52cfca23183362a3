import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isUnanswered, messageOf } from '@/api/answers';
import { EmptyBlock } from '../display/EmptyBlock';
import { emptyPictures } from '../display/emptyPictures';
import { MinLoader } from '../spinners/MinLoader';

type ScreenNoticeProps = {
  status: 'loading' | 'failed';
  /** Without one, the line is taken to be at fault. */
  error?: unknown;
  retry: () => void;
  /** Shown while loading in place of the dots: a skeleton of the page. */
  children?: ReactNode;
};

const noticeOf = (error: unknown) =>
  error === undefined || isUnanswered(error)
    ? { src: emptyPictures.connection, title: 'The shop isn’t answering', subtitle: 'Please check your connection.' }
    : { src: emptyPictures.trouble, title: 'Oops! Something went wrong', subtitle: messageOf(error, 'We couldn’t load this just now.') };

/** Stands where a screen's content will be, below its header: it fills the room that is left and lies over nothing. */
export function ScreenNotice({ status, error, retry, children }: ScreenNoticeProps) {
  if (status === 'loading') return children ?? <View style={styles.room}><MinLoader /></View>;
  return (
    <View role="alert" style={styles.room}>
      <EmptyBlock {...noticeOf(error)} buttonText="Try Again" onPress={() => retry()} />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flexGrow: 1, minHeight: 160, justifyContent: 'center', paddingHorizontal: 24, paddingBottom: 40, backgroundColor: 'white' },
});
