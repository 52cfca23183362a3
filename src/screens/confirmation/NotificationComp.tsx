/*
 * Renders a banner with a bell that leads to the notification settings. The hook useNotifications
 * supplies both the condition for showing it and the action for a press, so the component keeps no
 * state of its own.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useNotifications } from '@/features/profile/useNotifications';
import { svgText } from '@/icons/picture';
import { disc, solid } from '@/icons/shapes';
import { SvgText } from '@/platform/SvgText';
import { LIGHT_VIOLET, PALE_VIOLET, PINK, VIOLET } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { PinkFrame } from './PinkFrame';

/**
 * Built once, when the module loads. SVG paints in order, so the bell covers the pale disc and
 * part of the clapper, and the pink dot lies on top.
 */
const BELL = svgText({
  width: 80,
  height: 80,
  body: [
    disc([40, 40], 36, PALE_VIOLET),
    disc([40, 55], 6, LIGHT_VIOLET),
    solid('M40 20a14 14 0 0 0-14 14v9l-4 8q-1 3 2 3h32q3 0 2-3l-4-8v-9a14 14 0 0 0-14-14z', VIOLET),
    disc([52, 25], 6, PINK),
  ].join(''),
});

/** Asks the shopper to turn on notifications, if they are off. */
export function NotificationComp() {
  // As soon as the hook reports mayNotify, the next render removes the whole banner, frame
  // included.
  const { mayNotify, openNotificationSettings } = useNotifications();
  if (mayNotify) return null;
  return (
    <PinkFrame>
      <Pressable role="button" onPress={openNotificationSettings} style={styles.row}>
        <SvgText xml={BELL} width={responsiveWidth(20)} height={responsiveWidth(20)} />
        <View style={styles.words}>
          <AppText font="demi" line={20}>
            Get live updates about exclusive offers and discounts
          </AppText>
          <AppText color={PINK} style={styles.link}>
            Turn on notifications
          </AppText>
        </View>
      </Pressable>
    </PinkFrame>
  );
}

/**
 * The words take the width that the bell leaves, so the long sentence wraps beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 6 },
  link: { textDecorationLine: 'underline' },
});
