/*
 * Shows a love letter on a framed page, either from the note kept for the cart or from one fetched
 * by the name in the route. A fetched letter may bring an offer, and then the first attempt to
 * leave opens a scratch card over the page. The card state moves from waiting to shown to over and
 * never back, so the offer appears at most once for each mounted letter. Closing the card ends it,
 * and claiming also opens the offer's target.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { ScreenNotice, useLoaded } from '@/components/async';
import { NewHeader } from '@/components/headers';
import { Spinner } from '@/components/spinners/Spinner';
import { useLeaveGuard } from '@/components/useLeaveGuard';
import { noteOf } from '@/features/gifts/notes';
import { GiftPicture, Hearts } from '@/features/gifts/pictures';
import { openTarget } from '@/navigation/openTarget';
import type { ScreenProps } from '@/navigation/routes';
import { CHARCOAL, LIGHT_PINK, PINK, SOFT_PINK, WINE } from '@/utils/colors';
import { loadLetter, report } from './letter';
import { LoveLetterScratchCardModal } from './LoveLetterScratchCardModal';

function Letter({ name, isFromCart }: { name: string; isFromCart: boolean }) {
  const isAsked = !isFromCart && !!name;
  // A cart letter or an empty name passes null as the key, since there is nothing to ask the
  // server for. The status is then ignored further down, where isPending is false whatever the
  // hook reports.
  const loaded = useLoaded(isAsked ? name : null, () => loadLetter(name));
  const note = isFromCart ? noteOf(name) : loaded.data?.note;
  const offer = loaded.data?.offer;

  // The first attempt to leave shows the offer instead; the next one leaves.
  const [card, setCard] = useState<'waiting' | 'shown' | 'over'>('waiting');
  // The guard holds only while an offer exists and the card still waits. Setting 'shown' in the
  // callback is what releases it, and without that change each further attempt to leave would be
  // caught again.
  useLeaveGuard(!!offer && card === 'waiting', () => {
    report('ScratchCardVisible', 'scratcCardRecieved');
    setCard('shown');
  });
  // The card is taken down before the target opens, so it does not stay over the letter when the
  // shopper returns.
  const onClaim = () => {
    setCard('over');
    openTarget(offer?.navigation);
  };

  // A failed load also counts as pending, which keeps the title at 'Digital letter' beside the
  // notice. With an empty name nothing is pending, so the page shows dashes in place of the names
  // and the text rather than a spinner.
  const isPending = isAsked && loaded.status !== 'ready';
  return (
    <SafeAreaView style={styles.page}>
      <NewHeader page="Wishlist" showBack titleText={isPending ? 'Digital letter' : `Digital letter from ${note?.from || '-'}`} />
      {loaded.status === 'failed' ? (
        <ScreenNotice {...loaded} />
      ) : (
        <View style={styles.table}>
          <Hearts />
          <View style={styles.paper}>
            {isPending ? (
              <Spinner size="large" color={PINK} style={styles.spinner} />
            ) : (
              <ScrollView tabIndex={0} style={styles.frame} contentContainerStyle={styles.words}>
                <GiftPicture name="letter" size={96} />
                <AppText
                  role="heading"
                  font="demiItalic"
                  size={28}
                  line={38}
                  color={WINE}
                  align="center"
                  numberOfLines={2}>{`Dear ${note?.to || '-'}`}</AppText>
                <AppText font="italic" size={19} line={31} color={CHARCOAL} align="center" style={styles.body}>
                  {note?.body || '-'}
                </AppText>
              </ScrollView>
            )}
          </View>
        </View>
      )}
      {card === 'shown' && offer && <LoveLetterScratchCardModal data={offer} onClaim={onClaim} onClose={() => setCard('over')} />}
    </SafeAreaView>
  );
}

/** A love letter: the one being written in the cart, or the one that a link names. The key resets the page for another link. */
export default function LoveLetterPreviewScreen({ route }: ScreenProps<'LoveLetterPreviw'>) {
  // Missing route parameters become an empty name. The cart flag must be the boolean true, so a
  // string such as 'true' selects the fetched letter.
  const name = route.params?.data?.name ?? '';
  return <Letter key={name} name={name} isFromCart={route.params?.data?.isFromCart === true} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  table: { flex: 1, justifyContent: 'center', paddingVertical: 40, paddingHorizontal: 28, backgroundColor: SOFT_PINK },
  paper: {
    flexShrink: 1,
    minHeight: '70%',
    padding: 10,
    borderRadius: 6,
    backgroundColor: '#FFFCF7',
    boxShadow: '0 6px 20px rgba(137, 0, 37, 0.18)',
  },
  frame: { borderWidth: 1, borderColor: LIGHT_PINK, borderRadius: 3 },
  words: { alignItems: 'center', gap: 14, padding: 22 },
  body: { alignSelf: 'stretch' },
  spinner: { flexGrow: 1 },
});
