/*
 * Frames the FAQ screens: it reports the opening, draws the header, and scrolls the given children
 * together with the contact buttons. A ticket started here opens the help desk's web page.
 */
import { useEffect, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { NewHeader } from '@/components/headers';
import { settings } from '@/config/settings';
import { useGo } from '@/navigation/go';
import { SupportActionComp } from './SupportActionComp';

type FaqPageProps = { page: 'FaqCategory' | 'FaqDetail'; title?: string; children: ReactNode };

/** The frame of the FAQ lists and of an FAQ answer: the header above, the contact buttons below. */
export function FaqPage({ page, title, children }: FaqPageProps) {
  const go = useGo();
  // Keyed on the page alone, so a title that changes later doesn't report a second opening.
  useEffect(() => addPageOpenAnalytics(page), [page]);
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader showBack titleText={title} page={page} />
      <ScrollView>
        {children}
        <SupportActionComp goToTicket={() => go.push('GenericWebView', { data: { url: settings.helpDeskUrl } })} />
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: 'white' } });
