/*
 * Turns a list of titles into tabs, either sharing one row or in a horizontal list. The parent
 * owns the selection: a press only reports the index, and the underline moves once a new
 * `activeIndex` comes in. Titles double as React keys and as part of the test ids, so they must be
 * unique.
 */
import type { RefObject } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { LIGHT_PINK } from '@/utils/colors';
import { exactHeight, exactWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';

type TopTabBarProps = {
  data?: string[] | null;
  activeIndex?: number;
  onPress?: (index: number) => void;
  /** All tabs share the width of the screen; otherwise the strip scrolls. */
  fixed?: boolean;
  /** For scrolling the strip, for instance to the tapped tab. */
  customRef?: RefObject<FlatList<string> | null>;
};

/**
 * Sets both the width of a scrolling tab and the offsets in `getItemLayout`. The two must agree,
 * or scrolling to an index would stop at the wrong place.
 */
const TAB_WIDTH = exactWidth(35);

/** A strip of text tabs, the active one underlined. */
export function TopTabBar({ data, activeIndex = 0, onPress, fixed = false, customRef }: TopTabBarProps) {
  // Null, undefined or anything else that isn't an array gives an empty strip.
  const tabs = Array.isArray(data) ? data : [];
  // Used by both layouts. The label follows the spread, so a screen reader hears the title and not
  // the test id.
  const renderTab = (title: string, index: number) => {
    const active = index === activeIndex;
    return (
      <Pressable
        key={title}
        role="tab"
        aria-selected={active}
        onPress={() => onPress?.(index)}
        style={({ pressed }) => [styles.tab, fixed ? styles.share : styles.wide, active && styles.active, pressed && styles.pressed]}
        {...testProps(`tab_bar${title}`)}
        accessibilityLabel={title}>
        <Text style={[styles.text, active && styles.activeText]}>{title}</Text>
      </Pressable>
    );
  };

  // There is no list in this layout, so `customRef` stays unattached.
  if (fixed) {
    return (
      <View role="tablist" style={[styles.strip, styles.row]}>
        {tabs.map(renderTab)}
      </View>
    );
  }
  // `extraData` makes the list redraw its rows when only the selection changes. With tabs 140
  // wide, index 3 starts at 420, so the list can scroll to a tab not yet rendered.
  return (
    <View role="tablist" style={styles.strip}>
      <FlatList
        ref={customRef}
        horizontal
        data={tabs}
        extraData={activeIndex}
        keyExtractor={(title) => title}
        renderItem={({ item, index }) => renderTab(item, index)}
        getItemLayout={(_, index) => ({ length: TAB_WIDTH, offset: TAB_WIDTH * index, index })}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      />
    </View>
  );
}

/**
 * Inactive tabs have a transparent border of the same 4 points, so the text doesn't jump when the
 * underline appears.
 */
const styles = StyleSheet.create({
  strip: { height: exactHeight(8), backgroundColor: 'white' },
  row: { flexDirection: 'row' },
  tab: { alignItems: 'center', justifyContent: 'center', padding: exactWidth(2.5), borderBottomWidth: 4, borderBottomColor: 'transparent' },
  share: { flex: 1 },
  wide: { width: TAB_WIDTH },
  active: { borderBottomColor: LIGHT_PINK },
  pressed: { opacity: 0.5 },
  text: { fontFamily: 'demi', fontSize: 14, lineHeight: 18, color: '#000', textAlign: 'center' },
  activeText: { color: LIGHT_PINK },
});
