import { createContext, Suspense, use, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context';
import { ModalHost } from '@/platform/ModalHost';
import { LEAVING_MS, PAUSE_MS } from '@/platform/modalTraits';
import { height, width } from '@/utils/sizing';
import { ToastLayer } from '../alerts/ToastLayer';
import { useScreenFocus } from '../useScreenFocus';
import { createTurns, type Stage, type Turns } from './turns';

export type ModalWindowProps = {
  visible: boolean;
  /** Its name for a screen reader: as a rule its title. */
  label: string;
  /** Asked for by the system's back action. */
  onClose: () => void;
  /** Lies over the modal that is open instead of waiting for it: for an alert, and for what a service raises at the root. */
  isUrgent?: boolean;
  animationType?: 'fade' | 'slide' | 'none';
  /** Behind the content, over the whole window. */
  backdropColor?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** What a modal is drawn in: the app itself, or another modal. */
const Around = createContext({ turns: createTurns(PAUSE_MS), isOpen: true, isModal: false });

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

function useTurn(turns: Turns, isWanted: boolean, isUrgent: boolean, leavingMs: number): Stage {
  const [stage, tell] = useState<Stage>('away');
  // A modal that its owner no longer draws is gone at once. Clean-ups run in this order, so the next one knows.
  const fadeMs = useRef(0);
  useLayoutEffect(() => {
    fadeMs.current = leavingMs;
    return () => void (fadeMs.current = 0);
  }, [leavingMs]);
  useLayoutEffect(() => {
    if (!isWanted) return;
    const leave = turns.join({ isUrgent, tell });
    const end = () => leave(fadeMs.current);
    return end;
  }, [turns, isWanted, isUrgent]);
  return stage;
}

/** What is in a modal. Its safe area is measured apart from the screen's, and toasts show in it too. */
function Inside({ visible, backdropColor = 'transparent', style, children }: ModalWindowProps) {
  const [turns] = useState(() => createTurns(0));
  const insets = use(SafeAreaInsetsContext) ?? NO_INSETS;
  return (
    <Around value={{ turns, isOpen: visible, isModal: true }}>
      <SafeAreaProvider initialMetrics={{ insets, frame: { x: 0, y: 0, width, height } }}>
        <View style={[{ flex: 1, backgroundColor: backdropColor }, style]}>
          {/* Content that is still being fetched must not cost the modal its turn. */}
          <Suspense>{children}</Suspense>
          <ToastLayer active={visible} />
        </View>
      </SafeAreaProvider>
    </Around>
  );
}

/**
 * A modal above the screens. Modals side by side take turns; one that must lie over another is drawn inside it.
 * It is away while another screen covers its own, so what must outlast that is its owner's state.
 */
export function ModalWindow(props: ModalWindowProps) {
  const { visible, label, onClose, isUrgent = false, animationType = 'fade' } = props;
  const around = use(Around);
  const isSeen = useScreenFocus();
  const stage = useTurn(around.turns, visible && isSeen && around.isOpen, isUrgent, animationType === 'none' ? 0 : LEAVING_MS);
  if (stage === 'away') return null;

  const isShown = stage === 'shown';
  return (
    <ModalHost visible={isShown} label={label} animationType={animationType} liesOver={isUrgent || around.isModal} onClose={() => isShown && onClose()}>
      <Inside {...props} visible={isShown} />
    </ModalHost>
  );
}
