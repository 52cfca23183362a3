/*
 * Renders one FAQ answer inside the shared FAQ frame, taking its heading and HTML from the route's
 * data.
 */
import { StyleSheet, View } from 'react-native';
import { HtmlBox } from '@/components/html/HtmlBox';
import type { ScreenProps } from '@/navigation/routes';
import { responsiveWidth } from '@/utils/sizing';
import { FaqPage } from './FaqPage';

export function FaqDetail({ route }: ScreenProps<'FaqDetail'>) {
  // Without route data both values are undefined, so the frame opens with no article box.
  const { title, detail } = route.params?.data ?? {};
  return (
    <FaqPage page="FaqDetail" title={title}>
      {!!detail && (
        <View style={styles.article}>
          <HtmlBox fragment={detail} title={title ?? 'Article'} />
        </View>
      )}
    </FaqPage>
  );
}

const styles = StyleSheet.create({ article: { padding: responsiveWidth(1) } });
