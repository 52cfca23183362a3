/*
 * Draws two tabs, Wallet and Promo, and reports the index of the one pressed: 0 or 1. It keeps no
 * state, so the mark moves only when the parent passes a new activeIndex.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { INK, LIGHT_PINK } from '@/utils/colors';

/** Not in use. */
export const TabBar = ({ activeIndex = 0, onPress }: { activeIndex?: number; onPress: (index: number) => void }) => (
  <View role="tablist" style={styles.bar}>
    {['Wallet', 'Promo'].map((title, index) => (
      <Pressable
        key={title}
        role="tab"
        aria-selected={index === activeIndex}
        onPress={() => onPress(index)}
        style={[styles.tab, index === activeIndex && styles.active]}>
        <AppText font="demi" size={16} color={index === activeIndex ? LIGHT_PINK : INK}>
          {title}
        </AppText>
      </Pressable>
    ))}
  </View>
);

/**
 * Each tab has a transparent border of the same thickness, so marking one changes a colour and
 * doesn't shift the text.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', paddingVertical: 12, borderBottomWidth: 4, borderBottomColor: 'transparent' },
  active: { borderBottomColor: LIGHT_PINK },
});
