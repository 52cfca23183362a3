/*
 * A round button that shows whether a film is muted and names the opposite action for screen
 * readers. The caller owns the muted state and changes it in `onPress`. The icon scales with the
 * disc: a `side` of 50 gives an icon of 29.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { SoundIcon } from '@/icons/features/film';

type SoundButtonProps = { isMuted: boolean; side: number; onPress: () => void; style: StyleProp<ViewStyle> };

/** Mutes a film. `style` places it in a corner. */
export const SoundButton = ({ isMuted, side, onPress, style }: SoundButtonProps) => (
  <HeaderButton label={isMuted ? 'Unmute' : 'Mute'} hitSlop={10} onPress={onPress} style={[styles.disc, { width: side, height: side }, style]}>
    <SoundIcon isMuted={isMuted} size={0.58 * side} />
  </HeaderButton>
);

const styles = StyleSheet.create({
  disc: { position: 'absolute', alignItems: 'center', justifyContent: 'center', borderRadius: 99, backgroundColor: '#000000CC' },
});
