import { useRef, useState, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { responsiveWidth } from '@/utils/sizing';
import { measure, type Box } from '../measure';
import { ModalWindow } from '../windows';

/** Where the panel stands to its anchor: under it, over it, or with its foot at the anchor's top. */
export type Placement = 'below' | 'over' | 'above';

const EDGE = 8;

/** The panel's top; it never leaves the window. */
function panelTop(placement: Placement, anchor: Box, panelHeight: number, windowHeight: number): number {
  const wanted = { below: anchor.y + anchor.height, over: anchor.y, above: anchor.y - panelHeight }[placement];
  return Math.max(EDGE, Math.min(wanted, windowHeight - panelHeight - EDGE));
}

type AnchoredPanelProps = {
  /** In window coordinates; null until it is measured. */
  anchor: Box | null;
  placement: Placement;
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Lies over whatever surrounds the anchor, in a window of its own, where no later piece of the screen can cover it. */
export function AnchoredPanel({ anchor, placement, onClose, style, children }: AnchoredPanelProps) {
  const root = useRef<View>(null);
  const [area, setArea] = useState<Box | null>(null);
  const [panelHeight, setPanelHeight] = useState(responsiveWidth(40));

  const place = (): ViewStyle => {
    if (!anchor || !area) return { opacity: 0 };
    // Both were measured in the same window, which the app need not fill.
    const anchorHere = { ...anchor, x: anchor.x - area.x, y: anchor.y - area.y };
    return { left: anchorHere.x, width: anchor.width, top: panelTop(placement, anchorHere, panelHeight, area.height) };
  };
  return (
    <ModalWindow visible label="Options" animationType="none" onClose={onClose}>
      <View ref={root} style={styles.root} onLayout={() => measure(root.current, setArea)}>
        <Pressable style={StyleSheet.absoluteFill} onPress={onClose} accessibilityLabel="Close" />
        <View
          style={[styles.panel, style, place()]}
          onLayout={({ nativeEvent }: LayoutChangeEvent) => setPanelHeight(nativeEvent.layout.height)}>
          <ScrollView bounces={false} keyboardShouldPersistTaps="handled">
            {children}
          </ScrollView>
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  panel: { position: 'absolute', maxHeight: '80%', overflow: 'hidden', backgroundColor: 'white' },
});
