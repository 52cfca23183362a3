/*
 * Shows a strip about the disabled notifications, with a button that leads to the device's
 * settings. It neither checks the permission nor hides itself; the parent decides when it is
 * rendered.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { links } from '@/platform/links';
import { INK, PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

/**
 * The event is sent first, so the press is reported even if the settings don't open. Such a
 * failure is swallowed, and the strip stays where it is for another press.
 */
function openSettings() {
  sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'specialBanner', { bannerType: 'notificationBanner' });
  links.openSettings().catch(() => undefined);
}

/** Shown if the app's notifications are turned off. Its button opens the device's settings, where they can be turned on. */
export function NotificationStrip() {
  return (
    <View style={styles.strip}>
      <Text style={styles.text}>Hey! Your notification is turned off! Switch on Now to get latest updates from RUVO</Text>
      <Pressable role="button" onPress={openSettings} hitSlop={6} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
        <Text style={styles.buttonText}>Open Settings</Text>
      </Pressable>
    </View>
  );
}

/**
 * `flex: 1` on the text makes it wrap in the space beside the button instead of pushing the button
 * out of the strip.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: getDynamicWidth(16),
    backgroundColor: PALE_PINK,
  },
  text: { flex: 1, fontFamily: 'reg', fontSize: getDynamicWidth(13), lineHeight: getDynamicWidth(18), color: INK },
  button: { paddingVertical: 9, paddingHorizontal: 14, borderRadius: 6, backgroundColor: PINK },
  pressed: { opacity: 0.7 },
  buttonText: { fontFamily: 'demi', fontSize: getDynamicWidth(13), color: 'white' },
});
