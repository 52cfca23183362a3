/*
 * Draws two centred lines of consent text in which the names of the policies are links. A press
 * opens the policy's page of the support site in the `SimpleWebPage` screen. Words and links share
 * one text style, so they read as one sentence.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { settings } from '@/config/settings';
import { go } from '@/navigation/go';
import { MUTED, PINK } from '@/utils/colors';
import { getDynamicHeight } from '@/utils/sizing';
import { textSize } from './textSize';

type PolicyProps = { name: string; page: string; title?: string };

/**
 * `title` goes to the opened screen and is the link's own text unless given.
 */
function Policy({ name, page, title = name }: PolicyProps) {
  // No slash is added after `supportUrl`, so the setting must end with one.
  const open = () => go.to('SimpleWebPage', { data: { url: `${settings.supportUrl}pages/${page}.html`, title } });
  return (
    <Pressable role="link" onPress={open} hitSlop={{ top: 8, bottom: 8 }} style={({ pressed }) => pressed && styles.pressed}>
      <Text style={[styles.text, styles.link]}>{name}</Text>
    </Pressable>
  );
}

/**
 * Each piece is a flex item of its own, so the spaces around the links must stand inside these
 * strings.
 */
const Words = ({ children }: { children: string }) => <Text style={styles.text}>{children}</Text>;

export const TermsAndConditions = () => (
  <View>
    <View style={styles.line}>
      <Words>By using the RUVO app you agree to our </Words>
      <Policy name="Terms of Service" page="terms-and-conditions" title="Terms & Conditions" />
      <Words>,</Words>
    </View>
    <View style={styles.line}>
      <Policy name="Privacy Policy" page="privacy-policy" />
      <Words>, </Words>
      <Policy name="Wallet Policy" page="wallet-policy" />
      <Words> and </Words>
      <Policy name="Data Policy" page="privacy-policy" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  text: { fontFamily: 'reg', fontSize: textSize(11), lineHeight: Math.max(getDynamicHeight(20), 18), color: MUTED },
  link: { color: PINK, textDecorationLine: 'underline' },
  pressed: { opacity: 0.6 },
});
