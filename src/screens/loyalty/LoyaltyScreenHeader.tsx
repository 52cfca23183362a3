/*
 * Draws the black bar at the top of the loyalty screen, with a back button, the programme's name
 * and a spinner while data is loading again. `BlackHeader` supplies the band and the button, and
 * `LoyaltyScreenHeader` fills the rest of the row through `children`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { Spinner } from '@/components/spinners/Spinner';
import { getNewBackSvgXml } from '@/icons/library/controls';
import { useGo } from '@/navigation/go';
import { GradientText } from '@/platform/GradientText';
import { SvgText } from '@/platform/SvgText';
import { GOLD, LIGHT_GOLD } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

type BlackHeaderProps = { onBackPress?: () => void; title?: string; children?: ReactNode };

/**
 * A non-empty `title` takes the place of `children`; the two are never shown together. The top
 * safe area belongs to the band, so its black reaches behind the status bar, and the screen itself
 * leaves that edge out.
 */
function BlackHeader({ onBackPress, title, children }: BlackHeaderProps) {
  return (
    <SafeAreaView edges={['top']} style={styles.band}>
      <View style={styles.row}>
        <HeaderButton label="Back" onPress={onBackPress} hitSlop={8}>
          <SvgText xml={getNewBackSvgXml()} width={BACK} height={BACK} />
        </HeaderButton>
        {title ? (
          <AppText role="heading" aria-level={1} font="demi" size={18} color="white">
            {title}
          </AppText>
        ) : (
          children
        )}
      </View>
    </SafeAreaView>
  );
}

export function LoyaltyScreenHeader({ isBusy }: { isBusy: boolean }) {
  const go = useGo();
  // No `title` is passed, as the name needs two styles and the spinner has to share its row.
  return (
    <BlackHeader onBackPress={() => go.back()}>
      <AppText role="heading" aria-level={1} size={20} color="white" style={styles.name}>
        RUVO{' '}
        <GradientText colors={[LIGHT_GOLD, GOLD]} style={styles.tavin}>
          Tavin
        </GradientText>
      </AppText>
      {isBusy && <Spinner size="small" color={LIGHT_GOLD} />}
    </BlackHeader>
  );
}

/**
 * Used only during rendering, when the module has finished loading, so it may stand below the
 * components.
 */
const BACK = responsiveWidth(9);

/**
 * `flex: 1` on `name` takes up the free width, which pushes the spinner to the right end of the
 * row.
 */
const styles = StyleSheet.create({
  band: { backgroundColor: 'black' },
  row: { flexDirection: 'row', alignItems: 'center', gap: getDynamicWidth(8), padding: getDynamicWidth(10), paddingRight: getDynamicWidth(18) },
  name: { flex: 1, letterSpacing: 1.5 },
  tavin: { fontFamily: 'demiItalic' },
});
