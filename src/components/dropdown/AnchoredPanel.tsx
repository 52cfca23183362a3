import { useRef, useState, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { responsiveWidth } from '@/utils/sizing';
import { measure, type Box } from '../measure';
import { ModalWindow } from '../windows';

/** Where the panel opens: below its anchor, on top of it, or above it. */
export type Placement = 'below' | 'over' | 'above';

const EDGE = 8;

/** The panel's top, chosen so that the panel stays inside the window. */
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

/** A panel at its anchor. It is in a modal, so that nothing else on the screen can cover it. */
export function AnchoredPanel({ anchor, placement, onClose, style, children }: AnchoredPanelProps) {
  const root = useRef<View>(null);
  const [area, setArea] = useState<Box | null>(null);
  const [panelHeight, setPanelHeight] = useState(responsiveWidth(40));

  const place = (): ViewStyle => {
    if (!anchor || !area) return { opacity: 0 };
    // Both are measured from the corner of the window, and in a browser the app may fill only a part of that.
    const anchorHere = { ...anchor, x: anchor.x - area.x, y: anchor.y - area.y };
    return { left: anchorHere.x, width: anchor.width, top: panelTop(placement, anchorHere, panelHeight, area.height) };
  };
  return (
    <ModalWindow visible label="Options" animationType="none" onClose={onClose}>
      <View ref={root} style={styles.root} onLayout={() => measure(root.current, setArea)}>
        <Pressable style={StyleSheet.absoluteFill} onPress={onClose} accessibilityLabel="Close" />
        <View style={[styles.panel, style, place()]} onLayout={({ nativeEvent }: LayoutChangeEvent) => setPanelHeight(nativeEvent.layout.height)}>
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
