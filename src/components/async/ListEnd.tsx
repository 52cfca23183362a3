import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GREY, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { AppText } from '../AppText';
import { Spinner } from '../spinners/Spinner';
import type { PagedListStatus } from './pagedList';

export type ListEndProps = { status: PagedListStatus; isLast: boolean; loadMore: () => void };

const STALLED_AFTER_MS = 1500;

const Button = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable role="button" onPress={() => onPress()} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
    <AppText font="demi" size={16} color={PINK}>
      {title}
    </AppText>
  </Pressable>
);

/**
 * Lists load more by themselves when their end comes near, but not again while the shopper stays there. After a page
 * without new items she would be stuck, so this button appears.
 */
function ShowMore({ onPress }: { onPress: () => void }) {
  const [isStalled, setIsStalled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsStalled(true), STALLED_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  return isStalled && <Button title="Show more" onPress={onPress} />;
}

/** Under the rows of a paged list, as long as there may be more. */
export function ListEnd({ status, isLast, loadMore }: ListEndProps) {
  if (isLast) return null;
  return (
    <View style={styles.end}>
      {status === 'ready' && <ShowMore onPress={loadMore} />}
      {status === 'loadingMore' && <Spinner size="small" color={PINK} />}
      {status === 'failedMore' && (
        <>
          <AppText color={GREY}>We couldn’t load the rest.</AppText>
          <Button title="Try Again" onPress={loadMore} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The same height in every state, so that the list's end doesn't jump.
  end: { minHeight: getDynamicWidth(120), alignItems: 'center', justifyContent: 'center', gap: getDynamicWidth(10) },
  button: { width: '60%', minHeight: 44, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: PINK, borderRadius: 6 },
  pressed: { opacity: 0.6 },
});
