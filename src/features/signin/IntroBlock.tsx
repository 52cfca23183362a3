/*
 * Lays out the actions at the bottom edge of the launcher and passes each press straight to a
 * callback from the parent. The block keeps no state: isLast alone decides whether the login and
 * sign-up buttons exist. The guest button is there on each page and calls goToSkip.
 */
import { StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { PressableFace } from '@/components/buttons/PressableFace';
import { TransButton } from '@/components/buttons/TransButton';
import { INK } from '@/utils/colors';
import { exactWidth, getDynamicHeight } from '@/utils/sizing';
import { TEST_IDS } from '@/utils/testProps';

const IDS = TEST_IDS.LAUNCHER;

type WhiteButtonProps = { title: string; onPress: () => void; testID?: string; marginBottom?: number };

/**
 * A marginBottom of 0, which is also the default, becomes 16, while any other number is used as it
 * is. The title is also the label of the pressable.
 */
export const WhiteButton = ({ title, onPress, testID, marginBottom = 0 }: WhiteButtonProps) => (
  <PressableFace onPress={onPress} testID={testID} label={title} style={[styles.white, { marginBottom: marginBottom || 16 }]}>
    <Text style={styles.whiteTitle}>{title}</Text>
  </PressableFace>
);

type IntroBlockProps = { isLast?: boolean; goToSkip: () => void; goToLogin: () => void; goToSignup: () => void };

/** The buttons at the bottom of the launcher. */
export const IntroBlock = ({ isLast = false, goToSkip, goToLogin, goToSignup }: IntroBlockProps) => (
  <SafeAreaView edges={['bottom']} style={styles.block}>
    <TransButton title={isLast ? 'Continue as guest' : ''} onPress={goToSkip} testID={IDS.continue_as_guest} />
    {isLast && <TransButton title="Login" isBorder onPress={goToLogin} testID={IDS.login} />}
    {isLast && <WhiteButton title="Create Account" onPress={goToSignup} testID={IDS.create_account} />}
  </SafeAreaView>
);

/**
 * The block is positioned absolutely, so it takes no room in the parent's layout, and content
 * behind it needs its own space at the bottom.
 */
const styles = StyleSheet.create({
  block: { position: 'absolute', bottom: 0, left: exactWidth(6.4), right: exactWidth(6.4) },
  white: { alignItems: 'center', borderRadius: 2, backgroundColor: '#ffffff' },
  whiteTitle: {
    marginVertical: getDynamicHeight(10),
    fontFamily: 'demi',
    fontSize: getDynamicHeight(16),
    lineHeight: getDynamicHeight(18),
    color: INK,
  },
});
