import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { SuccessAnimation } from '@/icons/animations';
import { getRepairSuccessIcon } from '@/icons/library/statusMarks';
import { Animation } from '@/platform/Animation';
import { GREY } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

type ReturnSuccessProps = {
  title?: string;
  subText?: string;
  /** "Repair" shows a clock, as the request has yet to be reviewed. */
  returnMode?: string;
  /** Hides the picture, which would look like a success. */
  isRefused?: boolean;
};

const CLOCK = responsiveWidth(20);

function Mark({ returnMode }: ReturnSuccessProps) {
  if (returnMode === 'Repair') return <SvgImage svg={getRepairSuccessIcon()} width={CLOCK} height={CLOCK} />;
  return (
    <View testID="claim_success_animation" style={styles.stage}>
      <Animation source={SuccessAnimation} autoPlay loop={false} style={styles.animation} />
    </View>
  );
}

/** The last page of every claim. */
export function ReturnSuccessComp({ title = '', subText = '', returnMode, isRefused }: ReturnSuccessProps) {
  return (
    <View style={styles.block}>
      {!isRefused && <Mark returnMode={returnMode} />}
      <AppText role="heading" font="bold" size={20} align="center" style={styles.title}>
        {title}
      </AppText>
      <AppText line={20} color={GREY} align="center" style={styles.subText}>
        {subText}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: responsiveWidth(3), paddingBottom: responsiveWidth(5) },
  // The animation has wide empty margins, so it may overlap what is around it.
  stage: { marginVertical: -responsiveWidth(30), pointerEvents: 'none' },
  animation: { width: responsiveWidth(100), height: responsiveWidth(100) },
  title: { marginHorizontal: responsiveWidth(5), letterSpacing: 1.2 },
  subText: { marginHorizontal: responsiveWidth(8) },
});
