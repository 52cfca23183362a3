/*
 * Shows a certificate for one ordered item: a number, the purchase date, the product, a
 * description and two drawn signatures. The data comes entirely from the route's parameters, and
 * nothing is fetched here. Missing parts leave gaps in the card instead of stopping the page. The
 * silver frame is a gradient that lies behind the white content and shows only around its edge.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { AppText } from '@/components/AppText';
import { NewHeader } from '@/components/headers';
import { SvgImage } from '@/components/SvgImage';
import { CertificateMedalIcon } from '@/icons/features/orderStatus';
import { svgText } from '@/icons/picture';
import { line } from '@/icons/shapes';
import type { ScreenProps } from '@/navigation/routes';
import { LinearGradient } from '@/platform/LinearGradient';
import { Picture } from '@/platform/Picture';
import { EDGE, FAINT, INK, LINE, MIST, PAPER } from '@/utils/colors';
import { humanReadbleDate } from '@/utils/format';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { texts } from '@/utils/texts';

/**
 * Colours and locations belong together by index, so both lists need the same length. Up to 0.34
 * the first colour is plain. The last three stops share 0.87, which makes a hard edge there
 * instead of a blend: FAINT ends and the darker grey begins at the same point.
 */
const SILVER = {
  colors: [EDGE, MIST, PAPER, MIST, LINE, FAINT, FAINT, '#B6B6B6'],
  locations: [0.34, 0.42, 0.45, 0.55, 0.64, 0.87, 0.87, 0.87],
  // An angle of 63 degrees.
  start: { x: 0.05, y: 0.73 },
  end: { x: 0.95, y: 0.27 },
} as const;

/**
 * Draws one pen stroke on a canvas of 60 by 40, the same size at which `Signature` shows it, so
 * the strokes keep their proportions. Both signatures are made once, when the module loads.
 */
const penned = (stroke: string) => svgText({ width: 60, height: 40, body: line(stroke, 1.1, INK) });
const DESIGNER = penned(
  'M4 30C10 20 15 4 18 6S17 26 19 29M8 21l16-3c-3 4-2 9 1 7s3-7 4-6-1 7 2 6 5-16 6-15-3 15 0 15 3-6 5-5 0 5 3 4l11-6M12 35c14-4 28-5 42-4',
);
const INSPECTOR = penned('M13 8L8 30M6 12c14-12 24 2 6 8 6 1 6 10 11 7s3-8 5-7-2 7 2 6 4-7 6-6-1 6 2 5 8-19 7-19-5 27-2 27 5-12 13-14M20 33l30-3');

/**
 * Label and value each take half of the row. A missing value leaves its half empty, and the label
 * stays where it is.
 */
const Fact = ({ label, value }: { label: string; value?: string }) => (
  <View style={styles.fact}>
    <AppText font="demi" style={styles.half}>
      {label}
    </AppText>
    <AppText font="demi" size={12} align="right" style={styles.half}>
      {value}
    </AppText>
  </View>
);

const Signature = ({ svg, title }: { svg: string; title: string }) => (
  <View style={styles.signature}>
    <SvgImage svg={svg} width={60} height={40} />
    <AppText font="demi" size={10}>
      {title}
    </AppText>
  </View>
);

export default function Authenticity({ route }: ScreenProps<'Authenticity'>) {
  // The page can open without parameters: the empty object makes all three values undefined, and
  // the code below allows for that.
  const { orderMini, item, description } = route.params?.data ?? {};
  // The first character of the order's name is dropped and the SKU is added: "#1042" and "AB7"
  // give "1042AB7". `join` treats a missing part as empty text, so one part alone also works; with
  // neither, the badge shows "0".
  const number = [orderMini?.name?.slice(1), item?.sku].join('');

  // The empty dependency list reports the page once per mounting, not on each render.
  useEffect(() => addPageOpenAnalytics('Authenticity'), []);

  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack page="Authenticity" titleText="Authenticity Certificate" />
      <ScrollView contentContainerStyle={styles.desk}>
        <View style={styles.card}>
          <LinearGradient {...SILVER} style={styles.rim}>
            <View style={styles.content}>
              <View style={styles.badge}>
                <CertificateMedalIcon />
                <AppText size={10}>{number || '0'}</AppText>
              </View>
              <Picture source={require('@/assets/logo.png')} bare contentFit="contain" accessibilityLabel="RUVO" style={styles.logo} />
              <AppText role="heading" size={48} line={50} align="center" style={styles.title}>
                {texts.authenticity_certificate_of_authenticity}
              </AppText>
              <Fact label={texts.authenticity_date_of_purchase} value={humanReadbleDate(orderMini?.created_at)} />
              <Fact label={texts.authenticity_product} value={item?.title} />
              <AppText size={18} line={25} align="center" style={styles.description}>
                {description}
              </AppText>
              <View style={styles.signatures}>
                <Signature svg={DESIGNER} title={texts.authenticity_head_of_design} />
                <Signature svg={INSPECTOR} title={texts.authenticity_chief_quality_officer} />
              </View>
            </View>
          </LinearGradient>
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * From `desk` down to `content`, and on to `signatures`, each level has `flexGrow: 1`. A short
 * certificate therefore fills the screen with the signatures at its foot, while a long one grows
 * and scrolls. Taking it away from one level would break the chain for those inside it. The
 * padding of 3 on `rim` is the visible width of the silver frame.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: PAPER },
  desk: { flexGrow: 1, padding: 16 },
  card: { flexGrow: 1, padding: getDynamicWidth(8), backgroundColor: 'white' },
  rim: { flexGrow: 1, padding: 3 },
  content: { flexGrow: 1, padding: getDynamicWidth(20), backgroundColor: 'white' },
  badge: { alignSelf: 'flex-end', alignItems: 'center', gap: 4 },
  logo: { alignSelf: 'center', width: responsiveWidth(20), height: responsiveWidth(20) },
  // The letters of this handwriting font reach beyond the line height.
  title: { marginBottom: 28, paddingVertical: 12, fontFamily: 'PictorialSignature' },
  fact: { flexDirection: 'row', alignItems: 'baseline', paddingVertical: 10 },
  half: { flex: 1 },
  description: { marginVertical: 36 },
  signatures: { flexGrow: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  signature: { alignItems: 'center', gap: 4 },
});
