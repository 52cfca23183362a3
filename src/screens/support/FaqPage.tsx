import { useEffect, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { NewHeader } from '@/components/headers';
import { settings } from '@/config/settings';
import { useGo } from '@/navigation/go';
import { SupportActionComp } from './SupportActionComp';

type FaqPageProps = { page: 'FaqCategory' | 'FaqDetail'; title?: string; children: ReactNode };

/** What a list of questions and an answer share: the header above, and the ways to a person below. */
export function FaqPage({ page, title, children }: FaqPageProps) {
  const go = useGo();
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
