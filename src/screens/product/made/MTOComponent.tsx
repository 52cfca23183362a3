/*
 * Shows a strip with the product's standard make, one column for each property, above a button
 * that opens the customise sheet. The values come from the product's `mto_customization` record
 * and the size from the page's current variant, so the strip follows a change of size on the page.
 * It holds no state of its own.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { convertObjectToArray } from '@/features/cards/madeToOrder';
import { shownTitle } from '@/features/cards/mtoValues';
import { LinearGradient } from '@/platform/LinearGradient';
import { LIGHT_PINK, LINE, MUTED, PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { usePage, usePageState } from '../page';
import { pageSize } from './choice';

/** The product's default size, metal and colour, with a button to order it in others. */
export function MTOComponent() {
  const page = usePage();
  const make = usePageState(({ info }) => info.mto_customization);
  // This is undefined unless the product is a ring with more than one variant, so other products
  // pass no size on to the list.
  const size = usePageState(pageSize);
  return (
    <View style={styles.strip}>
      <View style={styles.columns}>
        {convertObjectToArray(make, size).map(({ title, value }, index) => (
          <View key={title} style={[styles.column, index > 0 && styles.divided]}>
            <AppText size={12} color={MUTED} align="center">
              {shownTitle(title)}
            </AppText>
            <AppText font="demi" align="center">
              {String(value)}
            </AppText>
          </View>
        ))}
      </View>
      <Pressable role="button" onPress={() => page.open('customise')}>
        <LinearGradient colors={[PINK, LIGHT_PINK]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.button}>
          <AppText font="demi" size={15} color="white">
            Customize Now
          </AppText>
        </LinearGradient>
      </Pressable>
    </View>
  );
}

const GAP = responsiveWidth(2.5);

/**
 * The divider is a left border on every column but the first, so three columns get two lines. The
 * hidden overflow clips the square-cornered gradient button to the strip's rounded corners.
 */
const styles = StyleSheet.create({
  strip: {
    marginHorizontal: 1.6 * GAP,
    marginVertical: GAP,
    overflow: 'hidden',
    borderRadius: 15,
    backgroundColor: 'white',
    boxShadow: '0 1px 6px rgba(30, 31, 32, 0.14)',
  },
  columns: { flexDirection: 'row', paddingVertical: 1.2 * GAP },
  column: { flex: 1, gap: 4, paddingHorizontal: 4 },
  divided: { borderLeftWidth: 1, borderLeftColor: LINE },
  button: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
