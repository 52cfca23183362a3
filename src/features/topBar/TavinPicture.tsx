/*
 * Draws a small gradient badge with two lines of text that acts as a link. It decides nothing
 * itself: the bar chooses when to show it and where a press leads.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

/** Invites a signed-in shopper to the member programme. */
export function TavinPicture({ onPress }: { onPress: () => void }) {
  // The label replaces the two texts, so a screen reader reads one phrase. The texts ignore the
  // system's font scale because the badge has a fixed size and larger letters wouldn't fit.
  return (
    <Pressable role="link" accessibilityLabel="Explore RUVO Tavin" onPress={onPress} hitSlop={4} style={({ pressed }) => pressed && styles.pressed}>
      <BackgroundWrapper gradientColors={['#5B3A78', '#8A5CB4']} style={styles.badge}>
        <Text maxFontSizeMultiplier={1} style={styles.small}>
          Explore
        </Text>
        <Text maxFontSizeMultiplier={1} style={styles.name}>
          RUVO Tavin
        </Text>
      </BackgroundWrapper>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: responsiveWidth(24),
    height: responsiveWidth(10),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
  },
  pressed: { opacity: 0.7 },
  small: { fontFamily: 'reg', fontSize: getDynamicWidth(9), lineHeight: getDynamicWidth(12), color: '#E9D9F7' },
  name: { fontFamily: 'demi', fontSize: getDynamicWidth(13), lineHeight: getDynamicWidth(16), color: 'white' },
});
