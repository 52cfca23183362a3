/*
 * Wraps its children in a white band with a bordered gradient box, which NotificationComp and
 * UserForm share.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from '@/platform/LinearGradient';
import { PALE_PINK, SOFT_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

/** The frame around questions to the shopper on the confirmation page. */
export const PinkFrame = ({ children }: { children: ReactNode }) => (
  <View style={styles.band}>
    <LinearGradient colors={[PALE_PINK, 'white']} style={styles.frame}>
      {children}
    </LinearGradient>
  </View>
);

/**
 * The band's padding keeps the box off the screen's edges, and the frame's gap spaces the
 * children, so they need no margins between them.
 */
const styles = StyleSheet.create({
  band: { paddingHorizontal: responsiveWidth(5), paddingVertical: 10, backgroundColor: 'white' },
  frame: { gap: 12, padding: responsiveWidth(4), borderWidth: 1, borderColor: SOFT_PINK, borderRadius: 10 },
});
